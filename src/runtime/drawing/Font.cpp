#include "runtime/drawing/Font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "runtime/base/Content.h"
#include "runtime/base/Error.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/AtlasTexture.h"

namespace {
struct Library {
    FT_Library library = nullptr;
    FT_Stroker stroker = nullptr;
    Library() {
        if (FT_Init_FreeType(&library) || FT_Stroker_New(library, &stroker)) throw GameError("cannot initialize FreeType");
    }
    ~Library() {
        FT_Stroker_Done(stroker);
        FT_Done_FreeType(library);
    }
};

struct Fonts {
    Library library;  // destroyed after the fonts
    std::array<std::unique_ptr<Font>, 3> byWeight;
};
PerRun<Fonts> fonts;

// The files in which a letter is looked up, in this order. The last ones are for the names of players.
std::array<std::string, 5> FilesOf(FontWeight weight) {
    const std::string number = weight == FontWeight::Medium ? "500" : weight == FontWeight::SemiBold ? "600" : "700";
    return {"fredoka-latin-" + number, "fredoka-latin-ext-" + number, "nunito-latin-ext-700", "nunito-cyrillic-700",
            "nunito-vietnamese-700"};
}

// Softens the edges of a letter: a box blur, applied twice.
void Blur(std::vector<std::uint8_t>& pixels, int width, int height, int radius) {
    std::vector<std::uint8_t> from;
    const auto pass = [&](int length, int lines, int step, int lineStep) {
        from = pixels;
        for (int line = 0; line < lines; ++line) {
            int sum = 0;
            for (int i = -radius; i < length; ++i) {
                if (i + radius < length) sum += from[std::size_t(line * lineStep + (i + radius) * step)];
                if (i - radius - 1 >= 0) sum -= from[std::size_t(line * lineStep + (i - radius - 1) * step)];
                if (i >= 0) pixels[std::size_t(line * lineStep + i * step)] = std::uint8_t(sum / (2 * radius + 1));
            }
        }
    };
    for (int round = 0; round < 2; ++round) pass(width, height, 1, width), pass(height, width, width, 1);
}
}

struct Font::Face {
    std::string bytes;
    FT_Face face = nullptr;
    explicit Face(std::string file) : bytes(std::move(file)) {
        const auto size = FT_Long(bytes.size());
        if (FT_New_Memory_Face(fonts->library.library, reinterpret_cast<const FT_Byte*>(bytes.data()), size, 0, &face))
            throw GameError("invalid font file");
    }
    ~Face() { FT_Done_Face(face); }
    Face(const Face&) = delete;
    Face& operator=(const Face&) = delete;
    float PerUnit() const { return 1 / float(face->units_per_EM); }
};

Font& Font::Get(FontWeight weight) {
    auto& font = fonts->byWeight[std::size_t(weight)];
    if (!font) font = std::make_unique<Font>(weight);
    return *font;
}

Font::Font(FontWeight weight) {
    for (const std::string& name : FilesOf(weight))
        if (auto bytes = Content::Read("fonts/" + name + "-normal.woff")) faces.push_back(std::make_unique<Face>(std::move(*bytes)));
    if (faces.empty())
        throw GameError("no content folder contains fonts/" + FilesOf(weight)[0] + "-normal.woff; build the target `content`");
}

Font::~Font() = default;

const Font::Letter& Font::Find(char32_t character) {
    const auto [found, isNew] = letters.try_emplace(character);
    if (!isNew) return found->second;
    Letter& letter = found->second;
    for (std::size_t i = 0; i < faces.size() && !letter.glyph; ++i) {
        letter.face = std::uint16_t(i);
        letter.glyph = std::uint16_t(FT_Get_Char_Index(faces[i]->face, character));
    }
    if (!letter.glyph) letter.face = 0;
    const Face& face = *faces[letter.face];
    if (!FT_Load_Glyph(face.face, letter.glyph, FT_LOAD_NO_SCALE))
        letter.advance = float(face.face->glyph->metrics.horiAdvance) * face.PerUnit();
    return letter;
}

float Font::Kerning(const Letter& left, const Letter& right) const {
    const Face& face = *faces[left.face];
    FT_Vector distance{};
    if (left.face != right.face || !FT_HAS_KERNING(face.face)) return 0;
    FT_Get_Kerning(face.face, left.glyph, right.glyph, FT_KERNING_UNSCALED, &distance);
    return float(distance.x) * face.PerUnit();
}

float Font::Ascent() const { return float(faces[0]->face->ascender) * faces[0]->PerUnit(); }
float Font::Descent() const { return float(-faces[0]->face->descender) * faces[0]->PerUnit(); }

const LetterPicture& Font::Draw(const Letter& letter, int pixels, float rim, int blur) {
    if (pictures.empty()) AtlasTexture::Instance().onCleared.Add(this, &Font::Forget);
    const auto quarters = std::uint64_t(std::lround(rim * 4));
    const std::uint64_t key = std::uint64_t(letter.face) << 56 | std::uint64_t(letter.glyph) << 40 | std::uint64_t(pixels) << 24 |
                              quarters << 8 | std::uint64_t(blur);
    const auto [found, isNew] = pictures.try_emplace(key);
    if (isNew) found->second = MakePicture(*faces[letter.face], letter, pixels, float(quarters) / 4, blur);
    return found->second;
}

LetterPicture Font::MakePicture(const Face& face, const Letter& letter, int pixels, float rim, int blur) {
    LetterPicture picture;
    FT_Set_Pixel_Sizes(face.face, 0, FT_UInt(pixels));
    FT_Glyph glyph = nullptr;
    if (FT_Load_Glyph(face.face, letter.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) || FT_Get_Glyph(face.face->glyph, &glyph))
        return picture;
    if (rim > 0) {
        FT_Stroker_Set(fonts->library.stroker, FT_Fixed(rim * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&glyph, fonts->library.stroker, false, true);
    }
    if (!FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        const auto& drawn = *reinterpret_cast<FT_BitmapGlyph>(glyph);
        // The transparent edge allows drawing between pixels. The blur reaches as far as twice its radius.
        const int edge = 1 + 2 * blur, width = int(drawn.bitmap.width) + 2 * edge, height = int(drawn.bitmap.rows) + 2 * edge;
        if (drawn.bitmap.width > 0) {
            std::vector<std::uint8_t> alpha(std::size_t(width * height));
            for (int y = 0; y < int(drawn.bitmap.rows); ++y)
                std::copy_n(drawn.bitmap.buffer + y * drawn.bitmap.pitch, drawn.bitmap.width,
                            &alpha[std::size_t((y + edge) * width + edge)]);
            if (blur > 0) Blur(alpha, width, height, blur);
            std::vector<std::uint32_t> white(alpha.size());
            std::ranges::transform(alpha, white.begin(), [](std::uint32_t part) { return 0xFFFFFF | part << 24; });
            picture.area = AtlasTexture::Instance().Put({width, height}, white);
        }
        picture.left = float(drawn.left - edge);
        picture.top = float(drawn.top + edge);
    }
    FT_Done_Glyph(glyph);
    return picture;
}
