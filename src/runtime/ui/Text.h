// Words on a canvas: a text of the string tables that follows the language, or any text set by code.
#pragma once

#include "runtime/drawing/TextLayout.h"
#include "runtime/ui/Graphic.h"

class Text : public Graphic {
public:
    Text() { color = TextStyle().color; }

    const std::string& GetText() const { return text; }
    void SetText(std::string newText);
    // From the string tables; it changes with the language.
    void SetKey(std::string newKey, std::vector<std::string> newArguments = {});

    // No letter leaves its box, and no word is broken.
    bool Fits() const;
    // Where its letters stand, in the object's own space. What reaches below a line is not counted.
    Rect PlaceOfLetters() const;

    Vector2 PreferredSize() const override;
    void Draw(DrawPass& pass) const override;
    void OnCreated() override;

protected:
    // For letters that dance or stand on a curve: moves them from their usual places, anew for each picture.
    virtual void Shape([[maybe_unused]] std::vector<TextLayout::Letter>& letters) const {}
    bool hasShape = false;  // set by who overrides it

private:
    TextStyle Style() const;
    void Translate();

    std::string text;
    std::string key;
    std::vector<std::string> arguments;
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
