#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/GameTest.h"

using BuildingsTest = GameTest;

TEST_F(BuildingsTest, HomeStoreAndTableStandFromTheBeginningAndGiveWhatOneNeeds) {
    StartNewGame();
    for (const std::string id : {"b_02", "b_03", "b_10"}) EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel(id), 1) << id;
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_04"), 0);
    EXPECT_EQ(DataWrapperInfo::MaxEnergy(), 80);
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 200);
    EXPECT_EQ(DataWrapperInfo::MaxFood(), 3);
}
