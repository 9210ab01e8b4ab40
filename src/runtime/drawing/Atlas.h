// All sprites of the game, by their keys. They are stored in pages, one for each file of `content/art`. Only the lists
// of the pages are kept in memory. The pixels of a sprite are read when it is first shown (see AtlasTexture).
#pragma once

#include "runtime/base/Math.h"

// Pixels of the 1280 × 720 UI per world unit, at the usual zoom. A cell of an island is one unit wide.
constexpr float PixelsPerUnit = 96;

// A rectangle of the texture from which everything is drawn, in its pixels.
struct AtlasArea {
    std::uint16_t x = 0, y = 0, width = 0, height = 0;
};

// Sizes and borders are in UI pixels. The image itself may have more pixels or fewer.
struct SpriteShape {
    float width = 0, height = 0;
    float pivotX = 0.5f, pivotY = 0.5f;                                      // fractions of the size, from the lower left corner
    float borderLeft = 0, borderBottom = 0, borderRight = 0, borderTop = 0;  // keep their size when the rest is stretched
    std::array<Vector2Int, 3> levels;                                        // pixels of the image in full, half and quarter size

    float WorldWidth() const { return width / PixelsPerUnit; }
    float WorldHeight() const { return height / PixelsPerUnit; }
    // Returns the smallest level that is still sharp at this width in screen pixels.
    std::size_t LevelFor(float widthOnScreen) const;
};

class AtlasSprite : public SpriteShape {
public:
    // Returns the pixels row by row from the top, with red in the lowest byte.
    using ReadLevel = std::function<std::vector<std::uint32_t>(std::size_t level)>;
    AtlasSprite() = default;
    AtlasSprite(const SpriteShape& shape, ReadLevel read) : SpriteShape(shape), read(std::move(read)) {}

    std::vector<std::uint32_t> Pixels(std::size_t level) const { return read(level); }

private:
    friend class AtlasTexture;
    struct Place {
        AtlasArea area;
        std::uint32_t generation = 0;  // the AtlasTexture's `generation` for which the area is valid
    };
    ReadLevel read;
    mutable std::array<Place, 3> places;
};

class Atlas {
public:
    // The atlas of the current run, with the pages of all content folders.
    static Atlas& Instance();

    // Adds the pages of new content folders, such as those of a downloaded island.
    void AddNewPages();
    // Reads the list of a page, but not its pixels. Throws if that fails. Known keys keep their sprite.
    void AddPage(const std::filesystem::path& file);

    // Returns null for an unknown key. The pointer is valid as long as the atlas exists.
    const AtlasSprite* Find(std::string_view key) const;
    std::string_view KeyOf(const AtlasSprite& sprite) const;

private:
    struct Entry {
        std::string key;
        AtlasSprite sprite;
    };
    std::set<std::string> pages;  // by their content path
    std::deque<Entry> entries;
    std::unordered_map<std::string_view, const AtlasSprite*> byKey;
    std::unordered_map<const AtlasSprite*, std::string_view> keys;
};
