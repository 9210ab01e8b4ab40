// Where helpers and animals can walk, and the shortest ways there, step by step over the sides of cells.
//
// Ways run from `target` back to `start`. For a helper's walk pass where he goes as the start and where he stands as the
// target: then the list begins at his feet.
#pragma once

#include "game/island/CellGrid.h"
#include "game/island/HandleSet.h"
#include "runtime/scene/Singleton.h"

class IsometricPathFinding : public Component, public Singleton<IsometricPathFinding> {
public:
    static constexpr int creationOrder = -20;

    // --- Ground and obstacles ---
    // Called once, after the grid's.
    void InitMap();
    // A bridge makes its deck walkable. Only for cells of the grid.
    void SubscribeMovableTiles(Vector2Int cell);
    void SubscribeObstacle(const std::vector<Vector2Int>& cells, SceneObject& object);
    void UnsubscribeObstacle(const std::vector<Vector2Int>& cells, const SceneObject& object);
    // What blocks a cell; null where nobody can walk anyway.
    const ObjectSet* TryGetObjectsAtTile(Vector2Int cell) const;
    // Free, or blocked by the one object that does not count, such as the tree that is to be felled.
    bool IsTileMoveable(Vector2Int cell, const SceneObject* forceThrough = nullptr) const;
    // Free, or blocked by resources alone: one could hack one's way through.
    bool IsTileBruteForceMovable(Vector2Int cell) const;

    // --- Ways. Empty where there is none ---
    std::vector<Vector2Int> FindIsometricPath(Vector2Int start, Vector2Int target, const SceneObject* forceThrough = nullptr);
    // Whether that way exists, without looking for it. Many such questions in one frame cost hardly more than one.
    bool CanReach(Vector2Int start, Vector2Int target, const SceneObject* forceThrough = nullptr);
    // The way with the fewest resources on it. Where the condition does not hold for an object, no way goes on.
    using Forceable = std::function<bool(const SceneObject&)>;
    std::vector<Vector2Int> FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target, const Forceable& forceableCondition = {});

    // --- Free places nearby: the lowest cell of an area, or `startPos` itself and false ---
    bool FindEmptyPosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const;     // to put something there
    bool FindMoveablePosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const;  // to stand there
    bool IsPositionEmpty(Vector2Int position, Vector2Int size) const;

    static int GetDistance(Vector2Int a, Vector2Int b) { return std::abs(a.x - b.x) + std::abs(a.y - b.y); }
    static int GetRadiusDistance(Vector2Int a, Vector2Int b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }
    // Ring by ring; within a ring the order stays.
    static std::vector<Vector2Int> SortBoundByCenterDistance(const std::vector<Vector2Int>& cells, Vector2Int center);

    void OnCreated() override { Register(this); }

private:
    struct Ground {
        bool walkable = false;
        ObjectSet obstacles;
    };
    // What the search that is under way knows of a cell.
    struct Node {
        std::uint32_t search = 0;  // the last one that came here
        bool closed = false;
        int cost = 0;  // from the start
        std::uint32_t parent = 0;
    };
    static constexpr int maximumLoopCount = 20000;
    static constexpr int nowhere = -1;

    template<class CanEnter, class StepCost>
    std::vector<Vector2Int> Search(Vector2Int start, Vector2Int target, CanEnter canEnter, StepCost stepCost);
    std::vector<Vector2Int> WayBackFrom(std::size_t index, std::size_t start) const;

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
    // Which free cells hang together. Found anew at the first question in a frame and after each change.
    CellGrid<int> regions;
    bool hasChanged = true;
    std::uint64_t regionsFrame = 0;
    std::vector<std::size_t> fillList;
    DESCRIBE(IsometricPathFinding, Component)
};
