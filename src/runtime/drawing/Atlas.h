// All pictures of the game in one: every sprite is a rectangle of a single large texture, so that a whole island
// reaches the screen in a few draw calls. The lower part of the texture stays free for letters.
#pragma once

#include "runtime/base/Standard.h"

// A cell of an island is one world unit wide: this many pixels of the 1280 x 720 interface at the usual zoom.
constexpr float PixelsPerUnit = 96;

// A rectangle of the atlas, in its own pixels.
struct AtlasArea {
    std::uint16_t x = 0, y = 0, width = 0, height = 0;
};

// One picture as the atlas knows it. Sizes and borders are in pixels of the interface; the atlas may hold more or fewer
// of its own for them.
struct AtlasSprite {
    float width = 0, height = 0;
    float pivotX = 0.5f, pivotY = 0.5f;                                      // fractions of the size, from the lower left corner
    float borderLeft = 0, borderBottom = 0, borderRight = 0, borderTop = 0;  // keep their size when the rest is stretched
    std::array<AtlasArea, 3> areas;                                          // the same picture whole, halved and quartered

    float WorldWidth() const { return width / PixelsPerUnit; }
    float WorldHeight() const { return height / PixelsPerUnit; }
    // The smallest of the pictures that is still sharp when drawn this many pixels wide.
    const AtlasArea& AreaFor(float widthOnScreen) const;
};

class Atlas {
public:
    // The current run's, found in the content folders.
    static Atlas& Current();

    // Reads the list of sprites, not the pixels, from the folder that the build made. Throws when it cannot be read.
    explicit Atlas(const std::filesystem::path& folder);

    // Nothing for an unknown key. A sprite stays where it is as long as the atlas lives.
    const AtlasSprite* Find(std::string_view key) const;
    std::string_view KeyOf(const AtlasSprite& sprite) const;

    int Width() const { return width; }
    int Height() const { return height; }
    // The rows from here down are free.
    int FreeFrom() const { return freeFrom; }

    // The pixels of one area, row by row; red is in the lowest byte.
    std::vector<std::uint32_t> ReadArea(const AtlasArea& area) const;
    // Red, green, blue and alpha of Width() x FreeFrom() pixels, row by row from the top.
    std::vector<std::byte> ReadRows(int from, int to) const;

private:
    std::filesystem::path folder;
    int width = 0, height = 0, freeFrom = 0;
    std::vector<AtlasSprite> sprites;
    std::string keys;
    std::vector<std::string_view> names;  // of each sprite
    std::unordered_map<std::string_view, const AtlasSprite*> byKey;
};
