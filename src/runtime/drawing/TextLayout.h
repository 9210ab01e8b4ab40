// Breaks a text into lines and draws it. Understands `<color=#RRGGBB>…</color>` and line breaks. Works without a
// window, so that the layout is the same everywhere.
//
//     TextLayout text;
//     text.Set("Workshop", {.size = 34, .weight = FontWeight::SemiBold}, Object().Size());
//     text.Draw(list, Object().World(), Object().LocalRect());
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/drawing/Font.h"

enum class TextAlign { Left, Center, Right };
ENUM_NAMES(TextAlign, Left, Center, Right)
enum class TextPlace { Top, Middle, Bottom };
ENUM_NAMES(TextPlace, Top, Middle, Bottom)
ENUM_NAMES(FontWeight, Medium, SemiBold, Bold)

struct TextStyle {
    float size = 24;  // in local units of the object
    FontWeight weight = FontWeight::Medium;
    Color color{0.376f, 0.227f, 0.110f, 1};
    TextAlign align = TextAlign::Center;
    TextPlace place = TextPlace::Middle;
    bool wrap = true;         // break lines at the width of the box
    float smallestSize = 0;   // a text that does not fit shrinks down to this size; 0 = it does not shrink
    float lineHeight = 1.2f;  // as a factor of the size
    float outline = 0;        // thickness, in local units
    Color outlineColor{0, 0, 0, 1};
    float shadow = 0;  // distance of the soft shadow below the text, in local units
    Color shadowColor{0, 0, 0, 0.35f};
    bool operator==(const TextStyle&) const = default;
};

class TextLayout {
public:
    // Lays the text out for a box of this size. Does nothing if nothing has changed.
    void Set(std::string_view text, const TextStyle& style, Vector2 box);

    Vector2 Size() const { return size; }        // of the text
    float FontSize() const { return fontSize; }  // after shrinking
    bool BreaksAWord() const { return breaksAWord; }
    int LineCount() const { return int(lines.size()); }

    // `box` is in local coordinates. `tint` multiplies all colours.
    void Draw(DrawList& list, const WorldPose& pose, const Rect& box, Color tint = {}) const;

    // For carets and for animated letters. Positions are relative to the upper left corner of the box.
    struct Letter {
        char32_t character = 0;
        Font::Letter shape;
        float kerning = 0;  // before the letter, at size 1
        Vector2 pen;        // on the base line
        Color color;
    };
    std::vector<Letter>& Letters() { return letters; }

    // Returns the size of a text whose lines have at most this width; 0 = any width.
    static Vector2 Measure(std::string_view text, const TextStyle& style, float width = 0);

private:
    struct Line {
        std::size_t first, end;
        float width;
    };
    void Read();
    void KeepColouredWordsTogether();
    void Arrange();
    void BreakParagraph(std::size_t first, std::size_t end);
    void BreakLines(std::size_t first, std::size_t last, float room);
    std::vector<std::size_t> BestBreaks(std::size_t first, std::size_t end, float room, std::size_t mostLines) const;
    float HeightOf(std::size_t lineCount) const;
    bool Fits() const;

    std::string text;
    TextStyle style;
    Vector2 box;
    Vector2 size;
    float fontSize = 0;
    bool breaksAWord = false;
    std::vector<Line> lines;
    std::vector<Letter> letters;
};
