/*
 * Records which objects stand on which cells and decides where something can be placed. InitMap
 * must run first, because cells outside of the area it sets up count as not buildable and
 * registrations there are ignored. A cell is placeable if its tile is buildable and no object is
 * registered on it. DrawMoveTiles shows the result on a separate tilemap, so the map itself stays
 * unchanged.
 */
#include "game/island/GridBuildSystem.h"

#include "runtime/drawing/Camera.h"

REGISTER(GridBuildSystem)

Vector2Int GridBuildSystem::ScreenToCell(Vector2 screenPoint) {
    const Handle<Camera> camera = Camera::Main();
    return camera ? WorldToCell(camera->ScreenToWorld(screenPoint)) : Vector2Int();
}

// This starts with empty sets, so objects registered earlier must be registered again.
void GridBuildSystem::InitMap() { occupiedTiles = CellGrid<ObjectSet>(buildableTileMap->UsedBounds()); }

const ObjectSet& GridBuildSystem::GetAllObjectAtTile(Vector2Int cell) const {
    // The method returns a reference, so cells without a set need an empty one that outlives the
    // call.
    static const ObjectSet nothing;
    const ObjectSet* objects = TryGetObjectsAtTile(cell);
    return objects ? *objects : nothing;
}

bool GridBuildSystem::IsTileBuildable(Vector2Int cell) const {
    return occupiedTiles.Find(cell) && buildableTileMap->Get(cell) == TileBase(TileType::Buildable);
}

bool GridBuildSystem::IsTilePlaceable(Vector2Int cell) const { return IsTileBuildable(cell) && GetAllObjectAtTile(cell).IsEmpty(); }

bool GridBuildSystem::CanTakeArea(const GridBound& area) const {
    return std::ranges::all_of(area.AllPositionsWithin(), [this](Vector2Int cell) { return IsTilePlaceable(cell); });
}

void GridBuildSystem::SubscribeOccupiedTiles(const GridBound& area, SceneObject& object) {
    for (const Vector2Int cell : area.AllPositionsWithin())
        if (ObjectSet* objects = occupiedTiles.Find(cell)) objects->Add(object);
}

// Pass the same area as when subscribing. If the object has moved or changed its size in between,
// its old cells would stay occupied.
void GridBuildSystem::UnsubscribeOccupiedTiles(const GridBound& area, const SceneObject& object) {
    for (const Vector2Int cell : area.AllPositionsWithin())
        if (ObjectSet* objects = occupiedTiles.Find(cell)) objects->Remove(object);
}

void GridBuildSystem::DrawMoveTiles(const GridBound& area, bool forceAllRed) {
    // The preview of the previous position has to go first, or its tiles would remain beside the
    // new ones.
    ClearArea();
    bool allPlaceable = true;
    for (const Vector2Int cell : area.AllPositionsWithin()) {
        // An object that is still registered on these cells makes them red, even if it is the one
        // being moved.
        const bool placeable = !forceAllRed && IsTilePlaceable(cell);
        tempTileMap->Set(cell, TileBase(placeable ? TileType::Placeable : TileType::Unplaceable));
        allPlaceable &= placeable;
    }
    // Listeners hear after every drawing whether the whole area is free; a single red cell makes
    // this false.
    onDrawMoveTiles(allPlaceable);
}

void GridBuildSystem::ClearArea() { tempTileMap->Clear(); }

std::vector<Vector2Int> GridBuildSystem::GetCenterCells(const std::vector<Vector2Int>& cells) {
    if (cells.empty()) return {};
    const auto byX = [](Vector2Int a, Vector2Int b) { return a.x < b.x; };
    const auto byY = [](Vector2Int a, Vector2Int b) { return a.y < b.y; };
    const auto [left, right] = std::ranges::minmax(cells, byX);
    const auto [low, high] = std::ranges::minmax(cells, byY);
    std::vector<Vector2Int> inner;
    // Only cells strictly inside the bounding box of all cells are kept. A 3 × 3 block leaves its
    // middle cell, a 2 × 2 block leaves none.
    for (const Vector2Int cell : cells)
        if (cell.x > left.x && cell.x < right.x && cell.y > low.y && cell.y < high.y) inner.push_back(cell);
    return inner;
}

Tile GridBuildSystem::TileBase(TileType type) {
    switch (type) {
        case TileType::Buildable: return Tile::Named("buildable");
        case TileType::Placeable: return Tile::Named("green");
        case TileType::Unplaceable: return Tile::Named("red");
        // Any other type gives an empty tile.
        default: return {};
    }
}
