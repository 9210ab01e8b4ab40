// The island's cells: where each lies, what stands on it, and whether something new can be put there.
#pragma once

#include "game/island/CellGrid.h"
#include "game/island/GridBound.h"
#include "game/island/HandleSet.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Singleton.h"

enum class TileType { None = 0, Buildable = 1, Placeable = 2, Unplaceable = 3 };

class GridBuildSystem : public Component, public Singleton<GridBuildSystem> {
public:
    static constexpr int creationOrder = -20;

    // --- Cells and the world ---
    // The middle of a cell: there stands what fills it.
    static Vector3 CellToWorld(Vector2Int cell) { return CellCenterToWorld(cell); }
    static Vector2Int WorldToCell(Vector3 point) { return ::WorldToCell(point.XY()); }
    static Vector2Int ScreenToCell(Vector2 screenPoint);  // (0, 0) without a camera

    // --- What stands where. Outside of the grid there is nothing, and nothing can be put there ---
    // Called once, when the ground lies.
    void InitMap();
    // Null outside of the grid.
    const ObjectSet* TryGetObjectsAtTile(Vector2Int cell) const { return occupiedTiles.Find(cell); }
    const ObjectSet& GetAllObjectAtTile(Vector2Int cell) const;
    bool IsTileBuildable(Vector2Int cell) const;  // ground of the kind one can build and walk on
    bool IsTilePlaceable(Vector2Int cell) const;  // and free
    bool CanTakeArea(const GridBound& area) const;
    void SubscribeOccupiedTiles(const GridBound& area, SceneObject& object);
    void UnsubscribeOccupiedTiles(const GridBound& area, const SceneObject& object);

    // --- The preview while the player moves something: green where it fits, red where not ---
    void DrawMoveTiles(const GridBound& area, bool forceAllRed = false);
    void ClearArea();
    // Whether the whole area is green.
    Event<bool> onDrawMoveTiles;

    // What is left of a rectangle of cells without its border. Helpers walk along the edge of a field.
    static std::vector<Vector2Int> GetCenterCells(const std::vector<Vector2Int>& cells);

    static Tile TileBase(TileType type);
    // Where a path runs, nothing grows again.
    bool IsRoad(Vector2Int cell) const { return roadTileMap && roadTileMap->Get(cell) == Tile::Named("path"); }

    // --- Layers, lying on each other ---
    Handle<Tilemap> groundTileMap;
    Handle<Tilemap> roadTileMap;
    Handle<Tilemap> secondaryMineralTileMap;  // an island may have one: resources look different there
    Handle<Tilemap> buildableTileMap;
    Handle<Tilemap> tempTileMap;              // the preview
    Handle<SceneObject> placedObjectTileMap;  // above all that stood on the island from the beginning

    void OnCreated() override { Register(this); }

private:
    CellGrid<ObjectSet> occupiedTiles;
    DESCRIBE(GridBuildSystem, Component, groundTileMap, roadTileMap, secondaryMineralTileMap, buildableTileMap, tempTileMap,
             placedObjectTileMap)
};
