// All pictures of the game, by their keys. They lie in pages, one for each file of `content/art`. Only the pages' lists are
// kept in memory: a picture is read when it is first shown (see AtlasRoom).
#pragma once

#include "runtime/base/Math.h"

// A cell of an island is one world unit wide: this many pixels of the 1280 x 720 interface at the usual zoom.
constexpr float PixelsPerUnit = 96;

// A rectangle of the texture that everything is drawn from, in its own pixels.
struct AtlasArea {
    std::uint16_t x = 0, y = 0, width = 0, height = 0;
};

// Sizes and borders are in pixels of the interface; the picture may have more or fewer of its own for them.
struct SpriteShape {
    float width = 0, height = 0;
    float pivotX = 0.5f, pivotY = 0.5f;                                      // fractions of the size, from the lower left corner
    float borderLeft = 0, borderBottom = 0, borderRight = 0, borderTop = 0;  // keep their size when the rest is stretched
    std::array<Vector2Int, 3> levels;                                        // own pixels of the picture whole, halved and quartered

    float WorldWidth() const { return width / PixelsPerUnit; }
    float WorldHeight() const { return height / PixelsPerUnit; }
    // The smallest that is still sharp when drawn this many pixels wide.
    std::size_t LevelFor(float widthOnScreen) const;
};

class AtlasSprite : public SpriteShape {
public:
    // Row by row from the top; red is in the lowest byte.
    using ReadLevel = std::function<std::vector<std::uint32_t>(std::size_t level)>;
    AtlasSprite() = default;
    AtlasSprite(const SpriteShape& shape, ReadLevel read) : SpriteShape(shape), read(std::move(read)) {}

    std::vector<std::uint32_t> Pixels(std::size_t level) const { return read(level); }

private:
    friend class AtlasRoom;
    struct Place {
        AtlasArea area;
        std::uint32_t filling = 0;  // of the room, in which this holds
    };
    ReadLevel read;
    mutable std::array<Place, 3> places;
};

class Atlas {
public:
    // The current run's, with the pages of all content folders.
    static Atlas& Current();

    // Takes in the pages of content folders that were added since, such as a fetched island's.
    void AddNewPages();
    // Reads the list of a page, not its pixels. Throws when it cannot be read. A key that is known already stays as it is.
    void AddPage(const std::filesystem::path& file);

    // Nothing for an unknown key. A sprite stays where it is as long as the atlas lives.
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
