#include "game/farm/animals/Animal.h"
#include "game/farm/decorations/Decoration.h"
#include "game/farm/plots/Farm.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/island/DataWrapperPlant.h"
#include "tests/support/GameTest.h"

namespace {
struct CleanBuildingZoneTest : GameTest {
    void StartWithWorkshopIn(int zone) {
        StartGameAt({.level = 10, .buildings = {{"b_04", 1}}, .changeSave = [zone](GameData&) {
                         DataWrapperBuilding::GetBuildingState("b_04")->position = FirstCellOf(zone);
                     }});
    }
    void CloseZone(int zone) {
        ChangeContent("scenes/MAP_1.xml", "<CleanBuildingZone/>", "<CleanBuildingZone lockZones=\"" + std::to_string(zone) + "\"/>");
    }
    static Vector2Int FirstCellOf(int zone) {
        const TiledMap map("content/islands/island_1.tmx");
        return std::ranges::find_if(map.Objects(), [&](const auto& it) { return it.type == "zone" && it.name == std::to_string(zone); })
            ->cell;
    }
    static const BuildingObject& Workshop() { return *MapManager::Instance()->GetBuildingById("b_04"); }
};

TEST_F(CleanBuildingZoneTest, BuildingInLockedZoneMovesToFreeGroundForGood) {
    CloseZone(1);
    StartWithWorkshopIn(1);
    const GridBound parked = Workshop().Area();
    for (const Vector2Int cell : parked.AllPositionsWithin()) {
        EXPECT_EQ(MapManager::Instance()->GetZone(cell), 0);
        EXPECT_TRUE(GridBuildSystem::Instance()->IsTileBuildable(cell));
        EXPECT_EQ(std::ranges::distance(GridBuildSystem::Instance()->GetAllObjectAtTile(cell).All()), 1);
    }
    EXPECT_EQ(Preferences::GetText("clean_up_version"), "1.0.0");
    Restart();
    EXPECT_EQ(Workshop().CurrentCellPos(), parked.position);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(CleanBuildingZoneTest, AllPlacedObjectsInLockedZoneMoveWithTheirRecords) {
    const Vector2Int first = FirstCellOf(1);
    CloseZone(1);
    StartGameAt({.level = 10, .changeSave = [&](GameData&) {
                     DataWrapperDecoration::CreateDecoration("d_01", first, false);
                     DataWrapperDecoration::CreateDecoration("d_02", first + Vector2Int{0, 3}, true);
                     DataWrapperAnimal::CreateAnimal("a_02", first + Vector2Int{3, 0});
                     DataWrapperPlant::CreateFarm(first + Vector2Int{3, 3});
                 }});
    const auto places = [] {
        std::vector<Vector2Int> cells;
        const auto add = [&](const auto& things) {
            for (const auto& thing : things) cells.push_back(thing->CurrentCellPos());
        };
        add(MapManager::Instance()->Registry().GetAll<Decoration>());
        add(MapManager::Instance()->Registry().GetAll<Animal>());
        add(MapManager::Instance()->Registry().GetAll<Farm>());
        return cells;
    };
    const std::vector<Vector2Int> parked = places();
    ASSERT_EQ(parked.size(), 4u);
    for (const Vector2Int cell : parked) EXPECT_EQ(MapManager::Instance()->GetZone(cell), 0);
    EXPECT_THAT(errors, testing::IsEmpty());
    Restart();
    EXPECT_THAT(places(), testing::UnorderedElementsAreArray(parked));
}

TEST_F(CleanBuildingZoneTest, BuildingStaysWhenNoGroundIsFree) {
    CloseZone(0);  // the only open zone
    StartWithWorkshopIn(0);
    EXPECT_EQ(Workshop().CurrentCellPos(), FirstCellOf(0));
    EXPECT_FALSE(GridBuildSystem::Instance()->IsTilePlaceable(FirstCellOf(0)));
}

TEST_F(CleanBuildingZoneTest, CleanUpRunsOncePerVersion) {
    CloseZone(1);
    Preferences::SetText("clean_up_version", "1.0.0");
    StartWithWorkshopIn(1);
    EXPECT_EQ(Workshop().CurrentCellPos(), FirstCellOf(1));
}

TEST_F(CleanBuildingZoneTest, EmptyLockedZoneMovesNothing) {
    CloseZone(2);
    StartWithWorkshopIn(1);
    EXPECT_EQ(Workshop().CurrentCellPos(), FirstCellOf(1));
    EXPECT_EQ(Preferences::GetText("clean_up_version"), "");
}
}
