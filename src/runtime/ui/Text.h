// Text on a canvas: either an entry of the string tables, which follows the language, or any text set by code.
#pragma once

#include "runtime/drawing/TextLayout.h"
#include "runtime/ui/Graphic.h"

class Text : public Graphic {
public:
    Text() { color = TextStyle().color; }

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    // Shows an entry of the string tables, and updates it when the language changes.
    void SetKey(std::string newKey, std::vector<std::string> newArguments = {});

    // True if all letters lie within the box and no word is broken.
    bool Fits() const;
    // Bounds of the letters in local coordinates, without the parts below the base line.
    Rect PlaceOfLetters() const;

    Vector2 PreferredSize() const override;
    void Draw(DrawPass& pass) const override;
    void OnCreated() override;

protected:
    // Moves letters from their usual places, for example to animate them. Called whenever the text is drawn, if hasShape is set.
    virtual void Shape([[maybe_unused]] std::vector<TextLayout::Letter>& letters) const {}
    bool hasShape = false;  // set by classes that override Shape

private:
    TextStyle Style() const;
    void Translate();

    std::string text;
    std::string key;
    std::vector<std::string> arguments;
    // The style; TextStyle explains its values.
    float size = 24;
    FontWeight weight = FontWeight::SemiBold;
    TextAlign align = TextAlign::Center;
    TextPlace place = TextPlace::Middle;
    bool wrap = true;
    float smallestSize = 0;
    float outline = 0;
    Color outlineColor{0, 0, 0, 1};
    float shadow = 0;
    mutable TextLayout layout;
    DESCRIBE(Text, Graphic, text, key, size, weight, align, place, wrap, smallestSize, outline, outlineColor, shadow, SetText)
};
