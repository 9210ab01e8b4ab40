#include "runtime/drawing/Tilemap.h"

#include "runtime/base/Content.h"
#include "runtime/base/Run.h"

REGISTER(Tilemap)

namespace {
struct Kinds {
    std::map<std::string, std::unique_ptr<Tile::Kind>, std::less<>> byName;
};
PerRun<Kinds> kinds;
PerRun<std::map<std::string, std::weak_ptr<const TiledMap>>> heldMaps;
PerRun<std::uint64_t> arrangements;
}

Tile Tile::Named(std::string_view name, int height) {
    Tile tile;
    auto found = kinds->byName.find(name);
    if (found == kinds->byName.end()) {
        const Sprite sprite = Sprite::Find("Tiles/" + std::string(name));
        found = kinds->byName.emplace(name, std::make_unique<Kind>(Kind{std::string(name), height, sprite})).first;
    }
    tile.kind = found->second.get();
    return tile;
}

const std::string& Tile::Name() const {
    static const std::string none;
    return kind ? kind->name : none;
}

std::shared_ptr<const TiledMap> Tilemap::MapNamed(const std::string& name) {
    std::weak_ptr<const TiledMap>& held = (*heldMaps)[name];
    if (auto map = held.lock()) return map;
    const auto file = Content::Find("islands/" + name + ".tmx");
    if (!file) throw ContentError("there is no map " + name);
    auto map = std::make_shared<const TiledMap>(*file);
    held = map;
    return map;
}

void Tilemap::OnCreated() {
    if (!map.empty()) Add(MapNamed(map)->GetLayer(mapLayer));
}

Tile Tilemap::Get(Vector2Int cell) const { return room.Contains(cell) ? tiles[IndexOf(cell)] : Tile(); }

void Tilemap::Set(Vector2Int cell, Tile tile) {
    if (!room.Contains(cell)) {
        if (!tile) return;
        Grow(cell);
    }
    Tile& there = tiles[IndexOf(cell)];
    if (there == tile) return;
    there = tile;
    arranged = false;
}

void Tilemap::Clear() {
    tiles.clear();
    room = {};
    arranged = false;
}

void Tilemap::Add(const TiledMap::Layer& layer) {
    for (const auto& [cell, tile] : layer.tiles) {
        const auto height = tile->properties.find("height");
        Set(cell, Tile::Named(tile->name, height == tile->properties.end() ? 0 : int(ParseInt(height->second).value_or(0))));
    }
}

std::size_t Tilemap::IndexOf(Vector2Int cell) const {
    return std::size_t(cell.y - room.min.y) * std::size_t(room.max.x - room.min.x + 1) + std::size_t(cell.x - room.min.x);
}

// Adds some extra space, so that maps which are built cell by cell are seldom copied.
void Tilemap::Grow(Vector2Int cell) {
    constexpr int space = 8;
    const CellBounds old = std::exchange(room, room.IsEmpty() ? CellBounds{cell, cell} : room);
    const std::vector<Tile> oldTiles = std::exchange(tiles, {});
    if (cell.x < room.min.x) room.min.x = cell.x - space;
    if (cell.y < room.min.y) room.min.y = cell.y - space;
    if (cell.x > room.max.x) room.max.x = cell.x + space;
    if (cell.y > room.max.y) room.max.y = cell.y + space;
    tiles.resize(std::size_t(room.max.x - room.min.x + 1) * std::size_t(room.max.y - room.min.y + 1));
    std::size_t index = 0;
    for (int y = old.min.y; y <= old.max.y; ++y)
        for (int x = old.min.x; x <= old.max.x; ++x) tiles[IndexOf({x, y})] = oldTiles[index++];
}

CellBounds Tilemap::UsedBounds() const {
    Arrange();
    return used;
}

void Tilemap::Arrange() const {
    if (std::exchange(arranged, true)) return;
    number = ++*arrangements;
    inOrder.clear();
    used = {};
    std::size_t index = 0;
    for (int y = room.min.y; y <= room.max.y; ++y)
        for (int x = room.min.x; x <= room.max.x; ++x) {
            const Tile::Kind* kind = tiles[index++].kind;
            if (!kind) continue;
            used = used.IsEmpty()
                       ? CellBounds{{x, y}, {x, y}}
                       : CellBounds{{std::min(used.min.x, x), std::min(used.min.y, y)}, {std::max(used.max.x, x), std::max(used.max.y, y)}};
            if (kind->sprite) inOrder.push_back({{x, y}, kind});
        }
    // Lower ground comes first, then from back to front.
    std::ranges::stable_sort(inOrder, [](const Placed& a, const Placed& b) {
        if (a.kind->height != b.kind->height) return a.kind->height < b.kind->height;
        return a.cell.x + a.cell.y > b.cell.x + b.cell.y;
    });
}

Rect Tilemap::Bounds() const {
    const CellBounds cells = UsedBounds();
    if (cells.IsEmpty()) return {};
    constexpr float edge = 1;  // sprites may be larger than their cells
    const float left = CellToWorld(Vector2Int{cells.min.x, cells.max.y + 1}).x,
                right = CellToWorld(Vector2Int{cells.max.x + 1, cells.min.y}).x;
    const float bottom = CellToWorld(cells.min).y, top = CellToWorld(cells.max + Vector2Int{1, 1}).y;
    const Vector3 at = Object().Position();
    return {at.x + left - edge, at.y + bottom - edge, right - left + 2 * edge, top - bottom + 2 * edge};
}

void Tilemap::Draw(DrawList& list) const {
    Arrange();
    const WorldPose& pose = Object().World();
    const std::size_t begin = list.Indices().size();
    for (const Placed& placed : inOrder) {
        const Vector2 center = CellCenterToWorld(placed.cell);
        Rect rect = placed.kind->sprite.WorldRect();
        rect.x += center.x;
        rect.y += center.y;
        list.AddSprite(*placed.kind->sprite, pose, rect, color);
    }
    list.MarkGround(begin, number, pose, color);
}
