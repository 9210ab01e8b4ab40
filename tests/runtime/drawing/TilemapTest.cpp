#include "runtime/drawing/Tilemap.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

namespace {
TEST(CellTest, CellsAndWorldPointsConvertBothWays) {
    struct Case {
        Vector2Int cell;
        Vector2 lowerCorner;
    };
    for (const auto& [cell, corner] :
         {Case{{0, 0}, {0, 0}}, Case{{1, 0}, {0.5f, 0.25f}}, Case{{0, 1}, {-0.5f, 0.25f}}, Case{{-6, -25}, {9.5f, -7.75f}}}) {
        EXPECT_EQ(CellToWorld(cell), corner);
        EXPECT_EQ(WorldToCell(CellCenterToWorld(cell)), cell);
        EXPECT_EQ(WorldToCell(corner + Vector2{0, 0.49f}), cell) << "the upper corner belongs to the cell";
        EXPECT_EQ(WorldToCell(corner - Vector2{0, 0.01f}), (cell - Vector2Int{1, 1}));
    }
}

struct TilemapTest : RunTest {
    Tilemap& ground = Scenes::Make("island").NewObject("Ground").Add<Tilemap>();
};

TEST_F(TilemapTest, TilesAreStoredByCellAndDefineBounds) {
    EXPECT_TRUE(ground.UsedBounds().IsEmpty());
    ground.Set({-6, -25}, Tile::Named("soil"));
    ground.Set({30, 4}, Tile::Named("plank"));
    ground.Set({2, 2}, Tile::Named("soil"));
    EXPECT_EQ(ground.Get({-6, -25}).Name(), "soil");
    EXPECT_EQ(ground.Get({-6, -25}), ground.Get({2, 2}));
    EXPECT_NE(ground.Get({30, 4}), ground.Get({2, 2}));
    EXPECT_FALSE(ground.Get({500, 500}));
    EXPECT_EQ(ground.UsedBounds().min, (Vector2Int{-6, -25}));
    EXPECT_EQ(ground.UsedBounds().max, (Vector2Int{30, 4}));

    ground.Set({30, 4}, {});
    EXPECT_EQ(ground.UsedBounds().max, (Vector2Int{2, 2})) << "removed tiles do not count";
    ground.Clear();
    EXPECT_TRUE(ground.UsedBounds().IsEmpty());
    EXPECT_FALSE(ground.Get({2, 2}));
}

TEST_F(TilemapTest, MapIsCachedWhileInUse) {
    auto held = Tilemap::MapNamed("island_1");
    EXPECT_EQ(Tilemap::MapNamed("island_1"), held);
    EXPECT_NE(Tilemap::MapNamed("island_2"), held);
    const std::weak_ptr<const TiledMap> map = held;
    held.reset();
    EXPECT_TRUE(map.expired()) << "the map is no longer in use";
    EXPECT_THROW(Tilemap::MapNamed("island_0"), ContentError);
}
}
