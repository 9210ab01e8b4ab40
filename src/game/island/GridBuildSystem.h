// The island's grid of cells: converts positions, knows which objects stand on a cell, and whether something can be placed there.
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

    // --- Cell and world positions ---
    // The middle of a cell, which is the position of an object on it.
    static Vector3 CellToWorld(Vector2Int cell) { return CellCenterToWorld(cell); }
    static Vector2Int WorldToCell(Vector3 point) { return ::WorldToCell(point.XY()); }
    static Vector2Int ScreenToCell(Vector2 screenPoint);  // (0, 0) without a camera

    // --- Objects on cells. Outside of the grid there are none, and none can be placed ---
    // Called once, after the ground has been created.
    void InitMap();
    // Null outside of the grid.
    const ObjectSet* TryGetObjectsAtTile(Vector2Int cell) const { return occupiedTiles.Find(cell); }
    const ObjectSet& GetAllObjectAtTile(Vector2Int cell) const;
    bool IsTileBuildable(Vector2Int cell) const;  // ground for building and walking
    bool IsTilePlaceable(Vector2Int cell) const;  // buildable, and not occupied
    bool CanTakeArea(const GridBound& area) const;
    void SubscribeOccupiedTiles(const GridBound& area, SceneObject& object);
    void UnsubscribeOccupiedTiles(const GridBound& area, const SceneObject& object);

    // --- Preview while the player moves an object: free cells are green, others red ---
    void DrawMoveTiles(const GridBound& area, bool forceAllRed = false);
    void ClearArea();
    // Raised after drawing, with true if all cells are green.
    Event<bool> onDrawMoveTiles;

    // Returns a rectangle of cells without its border. Helpers can walk on the border of a field.
    static std::vector<Vector2Int> GetCenterCells(const std::vector<Vector2Int>& cells);

    static Tile TileBase(TileType type);
    // Resources do not respawn on roads.
    bool IsRoad(Vector2Int cell) const { return roadTileMap && roadTileMap->Get(cell) == Tile::Named("path"); }

    // --- Layers of the map ---
    Handle<Tilemap> groundTileMap;
    Handle<Tilemap> roadTileMap;
    Handle<Tilemap> secondaryMineralTileMap;  // optional; cells on which resources use their second sprite
    Handle<Tilemap> buildableTileMap;
    Handle<Tilemap> tempTileMap;              // the preview of a move
    Handle<SceneObject> placedObjectTileMap;  // parent of all objects that the map places

    void OnCreated() override { Register(this); }

private:
    CellGrid<ObjectSet> occupiedTiles;
    DESCRIBE(GridBuildSystem, Component, groundTileMap, roadTileMap, secondaryMineralTileMap, buildableTileMap, tempTileMap,
             placedObjectTileMap)
};
