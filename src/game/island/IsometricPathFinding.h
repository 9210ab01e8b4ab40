// Path finding (A*) for helpers and animals. A step leads to one of the four neighbouring cells.
//
// Paths are returned from `target` back to `start`. So for a walk, pass the goal as `start` and the cell of the helper as `target`: the
// path then begins at the helper.
#pragma once

#include "game/island/CellGrid.h"
#include "game/island/HandleSet.h"
#include "runtime/scene/Singleton.h"

class IsometricPathFinding : public Component, public Singleton<IsometricPathFinding> {
public:
    static constexpr int creationOrder = -20;

    // --- Ground and obstacles ---
    // Called once, after GridBuildSystem::InitMap.
    void InitMap();
    // Makes a cell walkable, such as the deck of a repaired bridge, and removes its obstacles. Throws if the cell is not on the grid.
    void SubscribeMovableTiles(Vector2Int cell);
    void SubscribeObstacle(const std::vector<Vector2Int>& cells, SceneObject& object);
    void UnsubscribeObstacle(const std::vector<Vector2Int>& cells, const SceneObject& object);
    // The obstacles on a cell; null if it is not walkable ground.
    const ObjectSet* TryGetObjectsAtTile(Vector2Int cell) const;
    // Whether the cell is free, or contains `forceThrough`, such as the tree to be felled.
    bool IsTileMoveable(Vector2Int cell, const SceneObject* forceThrough = nullptr) const;
    // Whether the cell is free or blocked only by resources, which could be harvested.
    bool IsTileBruteForceMovable(Vector2Int cell) const;

    // --- Paths. Empty if there is none ---
    std::vector<Vector2Int> FindIsometricPath(Vector2Int start, Vector2Int target, const SceneObject* forceThrough = nullptr);
    // Whether there is such a path. Does not search for it, and is fast even for many calls per frame.
    bool CanReach(Vector2Int start, Vector2Int target, const SceneObject* forceThrough = nullptr);
    // The path may lead through resources, but each one counts as 50 steps. It does not lead through objects for which the condition is
    // false.
    using Forceable = std::function<bool(const SceneObject&)>;
    std::vector<Vector2Int> FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target, const Forceable& forceableCondition = {});

    // --- Free areas nearby ---
    // `emptyPos` is the area's cell with the smallest x and y. If there is no free area, it is `startPos`, and the result is false.
    bool FindEmptyPosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const;     // for placing an object
    bool FindMoveablePosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const;  // for standing there
    bool IsPositionEmpty(Vector2Int position, Vector2Int size) const;

    static int GetDistance(Vector2Int a, Vector2Int b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y); }
    static int GetRadiusDistance(Vector2Int a, Vector2Int b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }
    // Sorts by GetRadiusDistance; cells at the same distance keep their order.
    static std::vector<Vector2Int> SortBoundByCenterDistance(const std::vector<Vector2Int>& cells, Vector2Int center);

    void OnCreated() override { Register(this); }

private:
    struct Ground {
        bool walkable = false;
        ObjectSet obstacles;
    };
    // State of a cell in the current search.
    struct Node {
        std::uint32_t search = 0;  // number of the last search that has visited the cell
        bool closed = false;
        int cost = 0;  // from the start
        std::uint32_t parent = 0;
    };
    static constexpr int maximumLoopCount = 20000;
    static constexpr int nowhere = -1;

    template<class CanEnter, class StepCost>
    std::vector<Vector2Int> Search(Vector2Int start, Vector2Int target, CanEnter canEnter, StepCost stepCost);
    std::vector<Vector2Int> ReconstructPath(std::size_t index, std::size_t start) const;

    void UpdateRegions();
    void FillRegion(std::size_t from, int region);
    bool CanReachThrough(const SceneObject& object, std::size_t start, std::size_t target) const;
    std::array<std::size_t, 4> Neighbours(std::size_t index) const;

    template<class IsFree>
    static bool FindPosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos, IsFree isFree);

    CellGrid<Ground> ground;  // with a border of one cell around it, so that every walkable cell has four neighbours
    CellGrid<Node> nodes;
    std::uint32_t searches = 0;
    std::vector<std::uint64_t> openList;  // a heap of OpenCell keys
    // The connected region that each free cell belongs to. Recalculated on the first query of a frame and after each change.
    CellGrid<int> regions;
    bool hasChanged = true;
    std::uint64_t regionsFrame = 0;
    std::vector<std::size_t> fillList;
    DESCRIBE(IsometricPathFinding, Component)
};
