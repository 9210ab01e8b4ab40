/*
 * Finds paths and free areas on a grid of walkable cells. InitMap creates the grids for ground,
 * search state and regions with the same bounds, so one index means the same cell in each. Changes
 * to ground or obstacles only set a flag, and the next CanReach renews the regions.
 * FindIsometricPath asks CanReach first and then runs the shared Search on those regions, while
 * the variant through obstacles skips them and weighs the objects on each cell. The search for
 * free areas uses neither regions nor paths.
 */
#include "game/island/IsometricPathFinding.h"

#include "game/island/GridBuildSystem.h"
#include "runtime/base/Clock.h"

REGISTER(IsometricPathFinding)

namespace {
// Entry of the open list, packed into one number; the smallest one is expanded next. Sorted by the estimated length of the path, then
// by the remaining distance, x and y.
struct OpenCell {
    // From the highest bits down, a key holds estimate, rest, x and y, so comparing two keys
    // compares these in turn. x and y count from the corner of the grid and must stay below 16384,
    // or they would spill into the next field. The rest is then at most 16383 + 16383 = 32766,
    // which fits its 15 bits. For x = 3 and y = 5 the lowest 28 bits are 3 * 16384 + 5 = 49157.
    int estimate, rest, x, y;

    static constexpr int placeBits = 14, restBits = 15;
    std::uint64_t Key() const {
        return std::uint64_t(estimate) << (restBits + 2 * placeBits) | std::uint64_t(rest) << 2 * placeBits |
               std::uint64_t(x) << placeBits | std::uint64_t(y);
    }
    static int XOf(std::uint64_t key) { return int(key >> placeBits) & ((1 << placeBits) - 1); }
    static int YOf(std::uint64_t key) { return int(key) & ((1 << placeBits) - 1); }
};
}

// --- Ground and obstacles ---

void IsometricPathFinding::InitMap() {
    const GridBuildSystem& grid = *GridBuildSystem::Instance();
    CellBounds bounds = grid.buildableTileMap->UsedBounds();
    // Widened before the grids are created, because Neighbours calculates indices without checking
    // for the edge.
    if (!bounds.IsEmpty()) bounds = {bounds.min - Vector2Int{1, 1}, bounds.max + Vector2Int{1, 1}};
    ground = CellGrid<Ground>(bounds);
    nodes = CellGrid<Node>(bounds);
    regions = CellGrid<int>(bounds);
    for (std::size_t i = 0; i < ground.Count(); ++i) ground[i].walkable = grid.IsTileBuildable(ground.CellAt(i));
    hasChanged = true;
}

void IsometricPathFinding::SubscribeMovableTiles(Vector2Int cell) {
    // Must come before the assignment below, which uses the found cell without a check.
    if (!GridBuildSystem::Instance()->TryGetObjectsAtTile(cell)) throw WrongValueError("a walkable cell must lie on the island's grid");
    *ground.Find(cell) = {true, {}};
    hasChanged = true;
}

void IsometricPathFinding::SubscribeObstacle(const std::vector<Vector2Int>& cells, SceneObject& object) {
    // Cells that are not walkable ignore the obstacle and do not remember it. If such a cell
    // becomes walkable later, the object has to be added again to block it.
    for (const Vector2Int cell : cells)
        if (Ground* place = ground.Find(cell); place && place->walkable) place->obstacles.Add(object);
    hasChanged = true;
}

void IsometricPathFinding::UnsubscribeObstacle(const std::vector<Vector2Int>& cells, const SceneObject& object) {
    for (const Vector2Int cell : cells)
        if (Ground* place = ground.Find(cell)) place->obstacles.Remove(object);
    hasChanged = true;
}

const ObjectSet* IsometricPathFinding::TryGetObjectsAtTile(Vector2Int cell) const {
    const Ground* place = ground.Find(cell);
    return place && place->walkable ? &place->obstacles : nullptr;
}

bool IsometricPathFinding::IsTileMoveable(Vector2Int cell, const SceneObject* forceThrough) const {
    const ObjectSet* obstacles = TryGetObjectsAtTile(cell);
    // With `forceThrough` among its obstacles, a cell counts as open even if other objects stand
    // on it too.
    return obstacles && (obstacles->IsEmpty() || (forceThrough && obstacles->Contains(*forceThrough)));
}

bool IsometricPathFinding::IsTileBruteForceMovable(Vector2Int cell) const {
    const ObjectSet* obstacles = TryGetObjectsAtTile(cell);
    // Resources are recognised by the first letter of the object's name, which IslandBuilder takes
    // from the map. A cell without obstacles passes as well.
    return obstacles && std::ranges::all_of(obstacles->All(), [](const auto& object) { return object->name.starts_with('r'); });
}

// --- Paths ---

std::vector<Vector2Int> IsometricPathFinding::FindIsometricPath(Vector2Int start, Vector2Int target, const SceneObject* forceThrough) {
    // Also brings the regions up to date, which the condition below reads. Without this check, an
    // unreachable target would make the search visit everything around the start before it gives
    // up.
    if (!CanReach(start, target, forceThrough)) return {};
    return Search(
        start, target,
        [&](std::size_t index) { return regions[index] != nowhere || (forceThrough && ground[index].obstacles.Contains(*forceThrough)); },
        [](std::size_t) { return 1; });
}

std::vector<Vector2Int> IsometricPathFinding::FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target,
                                                                               const Forceable& forceableCondition) {
    // Guarantees that both cells lie on the grid before Search turns them into indices.
    if (!TryGetObjectsAtTile(start) || !TryGetObjectsAtTile(target)) return {};
    constexpr int never = 0, costOfObject = 50;
    return Search(
        start, target, [&](std::size_t index) { return IsTileBruteForceMovable(ground.CellAt(index)); },
        [&](std::size_t index) {
            const ObjectSet& obstacles = ground[index].obstacles;
            if (forceableCondition &&
                !std::ranges::all_of(obstacles.All(), [&](const auto& object) { return forceableCondition(*object); }))
                return never;
            // Charged when a path leaves the cell: with two resources on it that is 1 + 2 * 50 =
            // 101. The objects on the target are therefore never charged, and a target whose
            // objects fail the condition can still be reached as the last cell.
            return 1 + costOfObject * obstacles.Count();
        });
}

// `stepCost` is the cost of leaving a cell, or 0 if no path may continue from it.
template<class CanEnter, class StepCost>
std::vector<Vector2Int> IsometricPathFinding::Search(Vector2Int start, Vector2Int target, CanEnter canEnter, StepCost stepCost) {
    const Vector2Int goal = target - ground.Bounds().min;
    const int width = ground.Width();
    const std::size_t startIndex = ground.IndexOf(start), targetIndex = ground.IndexOf(target);
    // Makes the nodes of all earlier searches outdated at once, so the grid need not be cleared.
    ++searches;
    openList.clear();
    const auto open = [&](int x, int y, int cost, std::size_t parent) {
        const std::size_t index = std::size_t(y * width + x);
        Node& node = nodes[index];
        // Skips a cell that this search has finished or already reached at the same or a lower
        // cost.
        if (node.search == searches && (node.closed || node.cost <= cost)) return;
        if (!canEnter(index)) return;
        node = {searches, false, cost, std::uint32_t(parent)};
        // The distance without obstacles. As each step costs at least 1, it never exceeds the real
        // remaining cost, so the first path to be taken out at the target is a cheapest one. At
        // cost 4, with 3 cells to go in x and 2 in y, the estimate is 4 + 5 = 9.
        const int rest = std::abs(goal.x - x) + std::abs(goal.y - y);
        // A cheaper way to a cell adds a second entry and leaves the old one in the list, to be
        // skipped when it comes up.
        openList.push_back(OpenCell{cost + rest, rest, x, y}.Key());
        // With `greater` the smallest key is on top; the default order would give the largest.
        std::ranges::push_heap(openList, std::greater());
    };

    // The start does not have to pass `canEnter`, and it is its own parent.
    nodes[startIndex] = {searches, false, 0, std::uint32_t(startIndex)};
    openList.push_back(OpenCell{0, 0, start.x - ground.Bounds().min.x, start.y - ground.Bounds().min.y}.Key());
    // Counts finished cells, not outdated entries. Once the limit is reached the result is empty,
    // even if a longer search might have found a path.
    for (int taken = 0; taken < maximumLoopCount && !openList.empty();) {
        std::ranges::pop_heap(openList, std::greater());
        const std::uint64_t key = openList.back();
        openList.pop_back();
        const int x = OpenCell::XOf(key), y = OpenCell::YOf(key);
        const std::size_t index = std::size_t(y * width + x);
        Node& node = nodes[index];
        if (node.closed) continue;  // already reached on a shorter path
        // Checked when the cell is taken out, not when it is first reached, because a cheaper way
        // to it may turn up in between.
        if (index == targetIndex) return ReconstructPath(index, startIndex);
        node.closed = true;
        ++taken;
        const int cost = stepCost(index);
        if (!cost) continue;
        open(x, y + 1, node.cost + cost, index);
        open(x, y - 1, node.cost + cost, index);
        open(x - 1, y, node.cost + cost, index);
        open(x + 1, y, node.cost + cost, index);
    }
    return {};
}

std::vector<Vector2Int> IsometricPathFinding::ReconstructPath(std::size_t index, std::size_t start) const {
    // Follows the parents backwards, so the target comes first. If start and target are the same,
    // the path is this one cell.
    std::vector<Vector2Int> way{ground.CellAt(index)};
    while (index != start) way.push_back(ground.CellAt(index = nodes[index].parent));
    return way;
}

// --- Connected regions ---

bool IsometricPathFinding::CanReach(Vector2Int start, Vector2Int target, const SceneObject* forceThrough) {
    if (!IsTileMoveable(start, forceThrough) || !IsTileMoveable(target, forceThrough)) return false;
    UpdateRegions();
    const std::size_t from = ground.IndexOf(start), to = ground.IndexOf(target);
    // The comparison with `nowhere` is needed because two blocked cells have the same value
    // without being connected.
    if (from == to || (regions[from] != nowhere && regions[from] == regions[to])) return true;
    return forceThrough && CanReachThrough(*forceThrough, from, to);
}

void IsometricPathFinding::UpdateRegions() {
    // Destroyed objects stop blocking without a call of UnsubscribeObstacle, so recalculate at least once per frame.
    if (!std::exchange(hasChanged, false) && regionsFrame == Clock::FrameNumber()) return;
    regionsFrame = Clock::FrameNumber();
    constexpr int unknown = -2;
    // Free cells are marked as not yet assigned. The mark must differ from `nowhere` and from the
    // region numbers, which start at 0.
    for (std::size_t i = 0; i < regions.Count(); ++i) regions[i] = ground[i].walkable && ground[i].obstacles.IsEmpty() ? unknown : nowhere;
    int count = 0;
    for (std::size_t i = 0; i < regions.Count(); ++i)
        if (regions[i] == unknown) FillRegion(i, count++);
}

void IsometricPathFinding::FillRegion(std::size_t from, int region) {
    // Read before the cell is overwritten, since the loop compares the neighbours with it.
    const int unknown = regions[from];
    regions[from] = region;
    fillList.assign(1, from);
    while (!fillList.empty()) {
        const std::size_t index = fillList.back();
        fillList.pop_back();
        for (const std::size_t next : Neighbours(index)) {
            if (regions[next] != unknown) continue;
            // Numbered when added, not when taken out, so that no cell gets into the list twice.
            regions[next] = region;
            fillList.push_back(next);
        }
    }
}

// Treats the object's cells as doors between regions, and opens one after the other, beginning at the start.
bool IsometricPathFinding::CanReachThrough(const SceneObject& object, std::size_t start, std::size_t target) const {
    std::vector<std::size_t> doors;
    for (std::size_t i = 0; i < ground.Count(); ++i)
        if (regions[i] == nowhere && ground[i].obstacles.Contains(object)) doors.push_back(i);
    // A door counts as a region of its own.
    const auto regionOf = [&](std::size_t index) {
        if (regions[index] != nowhere) return regions[index];
        const auto door = std::ranges::find(doors, index);
        // Lies above all numbers of real regions, as there cannot be more regions than cells. In a
        // grid of 100 cells, the door at index 42 becomes region 142.
        return door == doors.end() ? nowhere : int(regions.Count() + index);
    };
    std::vector<int> reached{regionOf(start)};
    const auto isReached = [&](int region) { return std::ranges::find(reached, region) != reached.end(); };
    // Repeats until a pass adds nothing. One pass is not enough, because a door may be checked
    // before the region next to it has been reached.
    for (std::size_t before = 0; before != reached.size();) {
        before = reached.size();
        for (const std::size_t door : doors) {
            const auto [up, down, left, right] = Neighbours(door);
            // If one of these is reached, the door connects all of them. With the start in region
            // 0 and door 142 between regions 0 and 1, `reached` grows from 0 to 0, 142 and 1.
            const std::array around{regionOf(door), regionOf(up), regionOf(down), regionOf(left), regionOf(right)};
            if (std::ranges::none_of(around, isReached)) continue;
            for (const int region : around)
                if (region != nowhere && !isReached(region)) reached.push_back(region);
        }
    }
    return isReached(regionOf(target));
}

std::array<std::size_t, 4> IsometricPathFinding::Neighbours(std::size_t index) const {
    const std::size_t width = std::size_t(ground.Width());
    // Cells are stored row by row, so a step in y changes the index by the width. The order is up,
    // down, left, right, as CanReachThrough expects. Must not be called for a cell on the border,
    // where an index could leave the grid.
    return {index + width, index - width, index - 1, index + 1};
}

// --- Free areas nearby ---

template<class IsFree>
bool IsometricPathFinding::FindPosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos, IsFree isFree) {
    emptyPos = startPos;
    if (size.x > range || size.y > range) return false;
    std::vector<Vector2Int> candidates;
    // Offsets of the area's corner from `startPos`. A width of 3 and a range of 5 give -4 to 4,
    // since half of 3 is rounded down to 1.
    for (int x = size.x / 2 - range; x <= range - size.x / 2; ++x)
        for (int y = size.y / 2 - range; y <= range - size.y / 2; ++y) candidates.push_back(startPos + Vector2Int{x, y});
    // Tries the nearest corners first, so the first area that fits is also the closest. Among
    // equally near ones, the smallest x wins, then the smallest y.
    for (const Vector2Int candidate : SortBoundByCenterDistance(candidates, startPos)) {
        if (!std::ranges::all_of(GridBound{candidate, size}.AllPositionsWithin(), isFree)) continue;
        emptyPos = candidate;
        return true;
    }
    return false;
}

bool IsometricPathFinding::FindEmptyPosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const {
    const GridBuildSystem& grid = *GridBuildSystem::Instance();
    return FindPosition(startPos, size, range, emptyPos, [&](Vector2Int cell) { return grid.IsTilePlaceable(cell); });
}

bool IsometricPathFinding::FindMoveablePosition(Vector2Int startPos, Vector2Int size, int range, Vector2Int& emptyPos) const {
    return FindPosition(startPos, size, range, emptyPos, [this](Vector2Int cell) { return IsTileMoveable(cell); });
}

bool IsometricPathFinding::IsPositionEmpty(Vector2Int position, Vector2Int size) const {
    return GridBuildSystem::Instance()->CanTakeArea({position, size});
}

std::vector<Vector2Int> IsometricPathFinding::SortBoundByCenterDistance(const std::vector<Vector2Int>& cells, Vector2Int center) {
    std::vector<Vector2Int> sorted = cells;
    // Only the larger of the two offsets counts, so (2, 2) and (2, 0) are equally far from (0, 0).
    std::ranges::stable_sort(sorted, {}, [center](Vector2Int cell) { return GetRadiusDistance(cell, center); });
    return sorted;
}
