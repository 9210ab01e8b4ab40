// The game's letters. Widths are known without a window; pictures of letters are drawn into the texture (AtlasRoom)
// at the size in which they are shown.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/drawing/Atlas.h"

enum class FontWeight { Medium, SemiBold, Bold };

// A letter as it lies in the atlas; all in pixels.
struct LetterPicture {
    AtlasArea area;           // empty for a blank
    float left = 0, top = 0;  // its upper left corner, from the pen on the base line; up is positive
};

class Font : public Referable {
public:
    // Of the current run.
    static Font& Get(FontWeight weight);
    explicit Font(FontWeight weight);
    ~Font() override;

    struct Letter {
        std::uint16_t face = 0;  // which of the font's files has it
        std::uint16_t glyph = 0;
        float advance = 0;  // at size 1
    };
    // Letters that the font lacks come from its companions; an empty box stands for what none of them has.
    const Letter& Find(char32_t character);
    float Kerning(const Letter& left, const Letter& right) const;
    // How far letters reach above and below the base line, at size 1.
    float Ascent() const;
    float Descent() const;

    // Drawn `pixels` high, `rim` pixels thicker on all sides, `blur` pixels softer.
    const LetterPicture& Draw(const Letter& letter, int pixels, float rim = 0, int blur = 0);

private:
    struct Face;
    void Forget() { pictures.clear(); }
    LetterPicture MakePicture(const Face& face, const Letter& letter, int pixels, float rim, int blur);

    std::vector<std::unique_ptr<Face>> faces;
    std::unordered_map<char32_t, Letter> letters;
    std::unordered_map<std::uint64_t, LetterPicture> pictures;
};
