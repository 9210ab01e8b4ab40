// A text broken into lines and ready to be drawn. Understands `<color=#RRGGBB>…</color>` and line breaks. Works without
// a window, so that what fits where is the same everywhere.
//
//     TextLayout text;
//     text.Set("Workshop", {.size = 34, .weight = FontWeight::SemiBold}, Object().Size());
//     text.Draw(list, Object().World(), Object().LocalRect(), alpha);
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/drawing/Font.h"

enum class TextAlign { Left, Center, Right };
ENUM_NAMES(TextAlign, Left, Center, Right)
enum class TextPlace { Top, Middle, Bottom };
ENUM_NAMES(TextPlace, Top, Middle, Bottom)
ENUM_NAMES(FontWeight, Medium, SemiBold, Bold)

struct TextStyle {
    float size = 24;  // in units of the space it is drawn in
    FontWeight weight = FontWeight::Medium;
    Color color{0.376f, 0.227f, 0.110f, 1};
    TextAlign align = TextAlign::Center;
    TextPlace place = TextPlace::Middle;
    bool wrap = true;         // break lines at the width of the box
    float smallestSize = 0;   // shrinks down to this when it does not fit; 0 = never
    float lineHeight = 1.2f;  // of the size
    float outline = 0;        // thickness
    Color outlineColor{0, 0, 0, 1};
    float shadow = 0;  // how far it falls; soft
    Color shadowColor{0, 0, 0, 0.35f};
    bool operator==(const TextStyle&) const = default;
};

class TextLayout {
public:
    // Lays the text out for a box of that size. Does nothing when all is as before.
    void Set(std::string_view text, const TextStyle& style, Vector2 box);

    Vector2 Size() const { return size; }        // what the text takes
    float FontSize() const { return fontSize; }  // after shrinking
    bool BreaksAWord() const { return breaksAWord; }
    int LineCount() const { return int(lines.size()); }

    // `box` lies in the object's own space. The tint multiplies all colours.
    void Draw(DrawList& list, const WorldPose& pose, const Rect& box, Color tint = {}) const;

    // For carets and for letters that dance: places are relative to the box's upper left corner.
    struct Letter {
        char32_t character = 0;
        Font::Letter shape;
        float kerning = 0;  // before it, for a size of 1
        Vector2 pen;        // on the base line
        Color color;
    };
    std::vector<Letter>& Letters() { return letters; }

    // The size of a text in lines of at most that width; 0 = any.
    static Vector2 Measure(std::string_view text, const TextStyle& style, float width = 0);

private:
    struct Line {
        std::size_t first, end;
        float width;
    };
    void Read();
    void HoldColouredWords();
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
