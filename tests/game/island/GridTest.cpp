#include "tests/game/island/Ground.h"

using testing::ElementsAre;

using GridTest = GroundTest;

TEST_F(GridTest, CellsConvertToWorldPositionsAndBack) {
    EXPECT_EQ(GridBuildSystem::CellToWorld({-14, -49}), Vector3(17.5f, -15.5f));
    for (const Vector2Int cell : {Vector2Int{0, 0}, {-3, 7}, {18, -38}})
        EXPECT_EQ(GridBuildSystem::WorldToCell(GridBuildSystem::CellToWorld(cell)), cell);
    EXPECT_EQ(GridBuildSystem::ScreenToCell({100, 100}), Vector2Int());  // there is no camera
}

TEST_F(GridTest, ObjectOccupiesItsCellsUntilDestroyed) {
    Lay({"...", "...", "..."}, {5, 5});
    SceneObject& house = Put("house", {{6, 6}, {3, 3}});  // reaches beyond the grid
    EXPECT_FALSE(grid->IsTilePlaceable({6, 6}));
    EXPECT_TRUE(grid->IsTilePlaceable({5, 6}));
    EXPECT_FALSE(grid->CanTakeArea({{5, 5}, {2, 2}}));
    EXPECT_TRUE(grid->CanTakeArea({{5, 5}, {3, 1}}));
    EXPECT_FALSE(grid->IsTilePlaceable({8, 6}));
    EXPECT_EQ(&grid->GetAllObjectAtTile({8, 6}), &grid->GetAllObjectAtTile({100, 100}));

    Destroy(house);  // without unsubscribing from the grid
    EXPECT_TRUE(grid->IsTilePlaceable({6, 6}));
}

TEST_F(GridTest, PreviewMarksPlaceableAndBlockedCells) {
    Lay({"...", "..."});
    Put("tree", {{1, 0}, {1, 1}});
    std::vector<bool> fits;
    grid->onDrawMoveTiles.Add(&grid->Object(), [&](bool all) { fits.push_back(all); });
    grid->DrawMoveTiles({{0, 0}, {2, 1}});
    EXPECT_EQ(grid->tempTileMap->Get({0, 0}), GridBuildSystem::TileBase(TileType::Placeable));
    EXPECT_EQ(grid->tempTileMap->Get({1, 0}), GridBuildSystem::TileBase(TileType::Unplaceable));
    grid->DrawMoveTiles({{2, 0}, {1, 2}});
    EXPECT_FALSE(grid->tempTileMap->Get({0, 0}));
    grid->DrawMoveTiles({{2, 1}, {1, 1}}, true);
    EXPECT_EQ(grid->tempTileMap->Get({2, 1}), GridBuildSystem::TileBase(TileType::Unplaceable));
    EXPECT_THAT(fits, ElementsAre(false, true, false));
}

TEST_F(GridTest, AreaListsInnerNeighbouringAndCentreCells) {
    EXPECT_THAT((GridBound{{5, 5}, {1, 1}}.AllPositionNextTo()),
                ElementsAre(Vector2Int{4, 5}, Vector2Int{6, 5}, Vector2Int{5, 4}, Vector2Int{5, 6}));
    EXPECT_THAT((GridBound{{0, 0}, {2, 2}}.AllPositionsWithin()),
                ElementsAre(Vector2Int{0, 0}, Vector2Int{0, 1}, Vector2Int{1, 0}, Vector2Int{1, 1}));
    EXPECT_THAT(GridBuildSystem::GetCenterCells(GridBound{{2, 3}, {4, 3}}.AllPositionsWithin()),
                ElementsAre(Vector2Int{3, 4}, Vector2Int{4, 4}));
    EXPECT_THAT(GridBuildSystem::GetCenterCells(GridBound{{2, 3}, {2, 5}}.AllPositionsWithin()), ElementsAre());
    EXPECT_THAT(GridBuildSystem::GetCenterCells({}), ElementsAre());
}
