// Tiles on the cells of an island. Cell x grows to the upper right of the screen, cell y to the upper left; a cell is
// 1 wide and 0.5 high. Several maps lie on each other: ground, roads, decoration, what can be built on.
#pragma once

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"
#include "runtime/tiles/Cells.h"
#include "runtime/tiles/TiledMap.h"

// A kind of tile. Two tiles of the same name are the same; the picture is `Tiles/<name>`.
class Tile {
public:
    Tile() = default;  // none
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
    Vector2Int min, max{-1, -1};  // the last cell belongs to it
    bool IsEmpty() const { return max.x < min.x; }
    bool Contains(Vector2Int cell) const { return cell.x >= min.x && cell.x <= max.x && cell.y >= min.y && cell.y <= max.y; }
};

class Tilemap : public Drawable {
public:
    // The whole of islands/<name>.tmx. As long as somebody holds it, all others get the same, and nobody reads it again.
    static std::shared_ptr<const TiledMap> MapNamed(const std::string& name);

    Tile Get(Vector2Int cell) const;  // none where nothing lies
    void Set(Vector2Int cell, Tile tile);
    void Clear();
    // Lays down a layer of an island's map, over what is there.
    void Add(const TiledMap::Layer& layer);
    CellBounds UsedBounds() const;  // the smallest that holds all tiles

    Color GetColor() const { return color; }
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

    std::string map;  // begins with a layer of islands/<map>.tmx
    std::string mapLayer;
    Color color;
    CellBounds room;
    std::vector<Tile> tiles;  // of the whole room, row by row
    mutable CellBounds used;
    mutable std::vector<Placed> inOrder;  // as they are painted
    mutable bool arranged = true;
    mutable std::uint64_t number = 0;  // of this arrangement
    DESCRIBE(Tilemap, Drawable, map, mapLayer, color, Clear)
};
