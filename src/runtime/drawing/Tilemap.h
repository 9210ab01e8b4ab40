// Tiles on the cells of an island. Cell x grows towards the upper right of the screen, cell y towards the upper left. A cell is
// 1 unit wide and 0.5 units high. Several maps lie on top of each other: ground, roads, decoration, buildable cells.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"
#include "runtime/tiles/Cells.h"
#include "runtime/tiles/TiledMap.h"

// A kind of tile. Tiles with the same name are equal. The sprite is `Tiles/<name>`.
class Tile {
public:
    Tile() = default;  // no tile
    static Tile Named(std::string_view name, int height = 0);
    const std::string& Name() const;
    explicit operator bool() const { return kind != nullptr; }
    bool operator==(const Tile&) const = default;

    struct Kind {
        std::string name;
        int height = 0;  // higher ground covers the edge of lower ground
        Sprite sprite;
    };

private:
    friend class Tilemap;
    const Kind* kind = nullptr;
};

struct CellBounds {
    Vector2Int min, max{-1, -1};  // max is included
    bool IsEmpty() const { return max.x < min.x; }
    bool Contains(Vector2Int cell) const { return cell.x >= min.x && cell.x <= max.x && cell.y >= min.y && cell.y <= max.y; }
};

class Tilemap : public Drawable {
public:
    // Returns the whole map islands/<name>.tmx. It is read once and shared, as long as anyone holds the pointer.
    static std::shared_ptr<const TiledMap> MapNamed(const std::string& name);

    Tile Get(Vector2Int cell) const;  // empty if there is none
    void Set(Vector2Int cell, Tile tile);
    void Clear();
    // Adds the tiles of a map layer, and replaces those that are there.
    void Add(const TiledMap::Layer& layer);
    CellBounds UsedBounds() const;  // the smallest bounds that contain all tiles

    void SetColor(Color newColor) { color = newColor; }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;
    void OnCreated() override;

private:
    struct Placed {
        Vector2Int cell;
        const Tile::Kind* kind;
    };
    std::size_t IndexOf(Vector2Int cell) const;
    void Grow(Vector2Int cell);
    void Arrange() const;

    std::string map;  // if set, the map begins with a layer of islands/<map>.tmx
    std::string mapLayer;
    Color color;
    CellBounds room;
    std::vector<Tile> tiles;  // one for each cell of `room`, row by row
    mutable CellBounds used;
    mutable std::vector<Placed> inOrder;  // in drawing order
    mutable bool arranged = true;
    mutable std::uint64_t number = 0;  // changes whenever the tiles change
    DESCRIBE(Tilemap, Drawable, map, mapLayer, color, Clear)
};
