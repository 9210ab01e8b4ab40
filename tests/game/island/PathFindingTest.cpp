#include "runtime/base/Random.h"
#include "tests/game/island/Ground.h"

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

namespace {
// Returns the number of cells on the shortest path, including both ends, or 0 if there is no path.
std::size_t LengthByBreadthFirstSearch(const std::vector<std::string>& rows, Vector2Int from, Vector2Int to) {
    const auto isFree = [&](Vector2Int cell) {
        return cell.y >= 0 && cell.y < int(rows.size()) && cell.x >= 0 && cell.x < int(rows[0].size()) &&
               rows[rows.size() - 1 - std::size_t(cell.y)][std::size_t(cell.x)] == '.';
    };
    if (!isFree(from) || !isFree(to)) return 0;
    std::map<Vector2Int, std::size_t> length{{from, 1}};
    for (std::vector<Vector2Int> cells{from}; !cells.empty();) {
        std::vector<Vector2Int> next;
        for (const Vector2Int cell : cells)
            for (const Vector2Int step : {Vector2Int{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
                if (isFree(cell + step) && length.try_emplace(cell + step, length[cell] + 1).second) next.push_back(cell + step);
        cells = next;
    }
    return length[to];
}

class PathFindingTest : public GroundTest {
protected:
    std::vector<Vector2Int> Way(Vector2Int from, Vector2Int to) { return paths->FindIsometricPath(to, from); }
};
}

TEST_F(PathFindingTest, PathIsAsShortAsBreadthFirstSearch) {
    for (int island = 0; island < 200; ++island) {
        const int width = Random::Range(2, 30), height = Random::Range(2, 30), blocked = Random::Range(0, 45);
        std::vector<std::string> rows(std::size_t(height), std::string(std::size_t(width), '.'));
        for (std::string& row : rows)
            for (char& cell : row) cell = Random::Range(0, 100) < blocked ? '#' : '.';
        const Vector2Int from{Random::Range(0, width), Random::Range(0, height)}, to{Random::Range(0, width), Random::Range(0, height)};
        Lay(rows);
        const std::vector<Vector2Int> way = Way(from, to);
        ASSERT_EQ(way.size(), LengthByBreadthFirstSearch(rows, from, to)) << "island " << island;
        if (!way.empty()) {
            EXPECT_EQ(way.front(), from);
            EXPECT_EQ(way.back(), to);
        }
        for (std::size_t i = 1; i < way.size(); ++i) {
            EXPECT_EQ(IsometricPathFinding::GetDistance(way[i - 1], way[i]), 1);
            EXPECT_TRUE(paths->IsTileMoveable(way[i]));
        }
        Destroy(grid->Object());
        Step();
    }
}

TEST_F(PathFindingTest, EqualPathsPreferSmallerX) {
    Lay({"...", "...", "..."});
    EXPECT_THAT(paths->FindIsometricPath({0, 0}, {2, 1}),
                ElementsAre(Vector2Int{2, 1}, Vector2Int{1, 1}, Vector2Int{0, 1}, Vector2Int{0, 0}));
    EXPECT_THAT(Way({1, 1}, {1, 1}), ElementsAre(Vector2Int{1, 1}));
}

TEST_F(PathFindingTest, TargetTreeDoesNotBlockPathToItself) {
    Lay({".....", "#####", "....."});
    SceneObject& tree = Put("r_21", {{3, 2}, {1, 1}});
    Put("r_20", {{3, 2}, {1, 1}});
    EXPECT_THAT(Way({0, 2}, {3, 2}), IsEmpty());
    EXPECT_THAT(paths->FindIsometricPath({3, 2}, {0, 2}, &tree), SizeIs(4));
    EXPECT_TRUE(paths->CanReach({3, 2}, {4, 2}, &tree));
    EXPECT_FALSE(paths->CanReach({3, 2}, {0, 0}, &tree));
    EXPECT_THAT(paths->FindIsometricPath({3, 2}, {0, 0}, &tree), IsEmpty());
}

TEST_F(PathFindingTest, IgnoredObjectConnectsSeparatedAreas) {
    Lay({".....", ".....", "....."});
    SceneObject& wall = Put("b_04", {{1, 0}, {1, 3}});
    Put("b_05", {{3, 0}, {1, 3}});
    EXPECT_FALSE(paths->CanReach({0, 0}, {2, 2}));
    EXPECT_THAT(paths->FindIsometricPath({0, 0}, {2, 2}, &wall), SizeIs(5));
    EXPECT_FALSE(paths->CanReach({0, 0}, {4, 2}, &wall));
}

TEST_F(PathFindingTest, AddedAndRemovedObstaclesChangePath) {
    Lay({"...", ".#.", ".#."});
    SceneObject& rock = Put("r_23", {{1, 2}, {1, 1}});
    EXPECT_THAT(Way({0, 0}, {2, 0}), IsEmpty());
    paths->UnsubscribeObstacle({{1, 2}}, rock);
    EXPECT_THAT(Way({0, 0}, {2, 0}), SizeIs(7));
    paths->SubscribeMovableTiles({1, 0});  // a bridge opens
    EXPECT_THAT(Way({0, 0}, {2, 0}), SizeIs(3));
    EXPECT_THROW(paths->SubscribeMovableTiles({3, 0}), WrongValueError);

    SceneObject& bush = Put("r_20", {{1, 0}, {1, 1}});
    EXPECT_THAT(Way({0, 0}, {2, 0}), SizeIs(7));
    Destroy(bush);
    Step();
    EXPECT_THAT(Way({0, 0}, {2, 0}), SizeIs(3));
}

TEST_F(PathFindingTest, PathThroughObstaclesPassesFewestTrees) {
    Lay({".....", ".....", "....."});
    Put("r_21", {{1, 0}, {1, 3}});
    Put("r_20", {{1, 0}, {1, 2}});
    SceneObject& thicket = Put("r_22", {{3, 0}, {1, 3}});
    const std::vector<Vector2Int> way = paths->FindIsometricPathThroughObstacle({4, 0}, {0, 0});
    EXPECT_THAT(way, SizeIs(9));  // through the top row, which has the fewest trees
    EXPECT_THAT(way, testing::Contains(Vector2Int{1, 2}));
    EXPECT_THAT(paths->FindIsometricPathThroughObstacle({4, 0}, {0, 0}, [&](const SceneObject& object) { return &object != &thicket; }),
                IsEmpty());
    Put("b_02", {{2, 0}, {1, 3}});
    EXPECT_THAT(paths->FindIsometricPathThroughObstacle({4, 0}, {0, 0}), IsEmpty());
}

TEST_F(PathFindingTest, NearestFreePlaceIsFound) {
    Lay({".....", ".....", ".....", ".....", "....."});
    Vector2Int place;
    EXPECT_TRUE(paths->FindEmptyPosition({2, 2}, {1, 1}, 10, place));
    EXPECT_EQ(place, Vector2Int(2, 2));
    Put("b_02", {{1, 1}, {3, 3}});
    EXPECT_TRUE(paths->FindEmptyPosition({2, 2}, {1, 1}, 10, place));
    EXPECT_EQ(place, Vector2Int(0, 0));
    EXPECT_FALSE(paths->FindEmptyPosition({2, 2}, {2, 2}, 10, place));
    EXPECT_EQ(place, Vector2Int(2, 2));
    EXPECT_FALSE(paths->FindEmptyPosition({0, 0}, {2, 1}, 1, place));
    EXPECT_TRUE(paths->FindMoveablePosition({3, 3}, {1, 2}, 5, place));
    EXPECT_EQ(place, Vector2Int(4, 2));
    EXPECT_TRUE(paths->IsPositionEmpty({0, 0}, {5, 1}));
    EXPECT_FALSE(paths->IsPositionEmpty({0, 0}, {5, 2}));
}
