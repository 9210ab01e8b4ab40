// The game's letters. Widths are known without a window; pictures of letters are drawn into the free part of the atlas
// at the size in which they are shown.
#pragma once

#include "runtime/drawing/Atlas.h"

enum class FontWeight { Medium, SemiBold, Bold };

// A letter as it lies in the atlas, in pixels.
struct LetterPicture {
    AtlasArea area;
    float left = 0, top = 0;  // of its upper left corner, from the pen on the base line; up is positive
};

class Font {
public:
    // Of the current run.
    static Font& Get(FontWeight weight);

    struct Letter {
        std::uint32_t face = 0;   // which of the font's files has it
        std::uint32_t glyph = 0;
        float advance = 0;        // at size 1
    };
    // Falls back to the other files, at last to an empty box.
    Letter Find(char32_t character) const;
    float Kerning(const Letter& left, const Letter& right) const;
    // From the base line, at size 1.
    float Ascent() const;
    float Descent() const;

    // Drawn `pixels` high, its rim `rim` pixels thicker and its edge `blur` pixels softer.
    const LetterPicture& Draw(const Letter& letter, int pixels, int rim = 0, int blur = 0);

private:
    friend struct FontFiles;
    struct Face;
    FontWeight weight = FontWeight::Medium;
    std::vector<std::shared_ptr<Face>> faces;
};
