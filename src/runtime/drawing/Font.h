// The fonts of the game. Letter widths are known without a window. Letters are drawn into the texture (AtlasTexture) in
// the size in which they are shown.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/drawing/Atlas.h"

enum class FontWeight { Medium, SemiBold, Bold };

// A letter in the texture, measured in pixels.
struct LetterPicture {
    AtlasArea area;           // empty for a blank
    float left = 0, top = 0;  // upper left corner, relative to the pen on the base line; up is positive
};

class Font : public Referable {
public:
    // Returns the font of the current run.
    static Font& Get(FontWeight weight);
    explicit Font(FontWeight weight);
    ~Font() override;

    struct Letter {
        std::uint16_t face = 0;  // index of the font file that has the letter
        std::uint16_t glyph = 0;
        float advance = 0;  // at size 1
    };
    // Letters that the main file lacks are taken from the others. If none has the letter, it is an empty box.
    const Letter& Find(char32_t character);
    float Kerning(const Letter& left, const Letter& right) const;
    // Height above and depth below the base line, at size 1.
    float Ascent() const;
    float Descent() const;

    // Draws the letter `pixels` high, with `rim` pixels added on all sides and a blur of `blur` pixels.
    const LetterPicture& Draw(const Letter& letter, int pixels, float rim = 0, int blur = 0);

private:
    struct Face;
    void Forget() { pictures.clear(); }
    LetterPicture MakePicture(const Face& face, const Letter& letter, int pixels, float rim, int blur);

    std::vector<std::unique_ptr<Face>> faces;
    std::unordered_map<char32_t, Letter> letters;
    std::unordered_map<std::uint64_t, LetterPicture> pictures;
};
