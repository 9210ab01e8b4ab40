#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapDataHolders.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/DataController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/ArrowFind.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/ui/Button.h"
#include "tests/game/objects/BuildingWorkTest.h"

using BuildingsTest = BuildingWorkTest;

TEST_F(BuildingsTest, NewGameHasHomeStoreAndTableWithBaseLimits) {
    StartNewGame();
    for (const std::string id : {"b_02", "b_03", "b_10"}) EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel(id), 1) << id;
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_04"), 0);
    EXPECT_EQ(DataWrapperInfo::MaxEnergy(), 80);
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 200);
    EXPECT_EQ(DataWrapperInfo::MaxFood(), 3);
}

TEST_F(BuildingsTest, LastPaidRowUpgradesHomeOnce) {
    StartGameAt({.items = {{"m_21", 12}, {"m_20", 1}, {"ss_001", 10}}});
    Visit("b_02");
    EXPECT_EQ(TextOf("Stat1/Next"), "100");
    Tap("Row1/Use");
    Tap("Row1/Paid");
    Reopen();
    Visit("b_02");
    EXPECT_EQ(LevelOf("b_02"), 1);
    const int price = std::stoi(TextOf("Row2/Buy/Price/Amount")), gems = Owned("ss_001");
    Button& buy = *FindByName("Row2/Buy")->Get<Button>();
    Tap("Row2/Buy");
    buy.Click();
    EXPECT_EQ(Owned("ss_001"), gems - price);
    EXPECT_EQ(Owned("m_21"), 6);
    EXPECT_EQ(Owned("m_20"), 0);
    EXPECT_EQ(DataWrapperInfo::MaxEnergy(), 100);
    EXPECT_EQ(FindByName("b_02")->GetInChildren<SpriteRenderer>()->GetSprite().Key(), "Gameplay/b_02x2.png");
    Restart();
    EXPECT_EQ(LevelOf("b_02"), 2);
    EXPECT_EQ(Counted(AchievementType::BuildHouse, "b_02"), 2);
    EXPECT_TRUE(DataWrapperBuilding::GetBuildingState("b_02")->upgradeCompleted.empty());
}

// The first tap opens the popup, and its gem button then lies under the finger.
TEST_F(BuildingsTest, QuickTapsOnHouseBuyNoMaterials) {
    StartGameAt({.items = {{"ss_001", 100}}});
    Visit("b_02");
    const Vector2 finger = PlaceToTap("Row2/Buy");
    Tap("UpgradeHouseUI/Panel/Close");
    AwaitGone("UpgradeHouseUI");
    const Camera& camera = *Camera::Main();
    const Vector3 house = camera.ScreenToWorld(LookAt("b_02")), below = camera.ScreenToWorld(finger);
    TouchInputHelper::Instance()->GetTouchCamera()->MoveTo((camera.Object().Position() + house - below).XY());
    Play(1s);
    for (int taps = 0; taps < 6; ++taps) TapAt(finger), Play(230ms);
    ASSERT_TRUE(Exists("Row2/Buy"));
    EXPECT_EQ(Owned("ss_001"), 100);
    Tap("Row2/Buy");
    EXPECT_LT(Owned("ss_001"), 100);
}

TEST_F(BuildingsTest, UpgradeNeedsFourthRowAndAcceptsRowsAlreadyPaid) {
    ChangeContent("texts/Map_1/Configs/ConfigBuildings.json", R"({"id": "m_20", "count": "4"}])",
                  R"({"id": "m_20", "count": "4"}, {"id": "m_22", "count": "1"}, {"id": "m_23", "count": "1"}])");
    StartGameAt({});
    std::vector<int>& paid = DataWrapperBuilding::GetBuildingState("b_02")->upgradeCompleted;
    paid = {0, 1, 2};
    Visit("b_02");
    EXPECT_EQ(LevelOf("b_02"), 1);
    Tap("UpgradeHouseUI/Panel/Close");
    AwaitGone("UpgradeHouseUI");
    paid.push_back(3);
    Visit("b_02");
    EXPECT_EQ(LevelOf("b_02"), 2);
}

TEST_F(BuildingsTest, EnergyRowCanBePaidButNotBought) {
    ChangeContent("texts/Map_1/Configs/ConfigBuildings.json", R"({"id": "m_20", "count": "4"}])", R"({"id": "ss_000", "count": "40"}])");
    StartGameAt({});
    Own("ss_000", 39);
    Visit("b_02");
    EXPECT_FALSE(Exists("Row2/Buy"));
    EXPECT_TRUE(Exists("Row2/CannotBuy"));
    Own("ss_000", 40);
    Play(1s);
    Tap("Row2/Use");
    EXPECT_EQ(Owned("ss_000"), 0);
    EXPECT_TRUE(Exists("Row2/Paid"));
}

TEST_F(BuildingsTest, RefusedUpgradeShowsReasonAndMaxLevelIsNotSoldAgain) {
    StartGameAt({.items = {{"t_04", 9}}, .buildings = {{"b_02", 4}}});
    Visit("b_03");
    EXPECT_EQ(TextOf("Notify"), "Can be upgraded at level 2");
    Visit("b_02");
    EXPECT_FALSE(Exists("UpgradeHouseUI"));
    UpgradeHouseUI::Instance()->Init("b_02");
    EXPECT_TRUE(Exists("UpgradeHouseUI/Panel/Complete"));
    EXPECT_FALSE(Exists("Row1"));
}

TEST_F(BuildingsTest, ArrowsCycleThroughUpgradableBuildings) {
    StartGameAt({.level = 2});
    Visit("b_02");
    std::vector<std::string> seen;
    for (const char* arrow : {"PreviousHouse", "NextHouse", "NextHouse", "NextHouse"}) {
        Tap(arrow);
        seen.push_back(UpgradeHouseUI::Instance()->House()->ID());
    }
    EXPECT_THAT(seen, testing::ElementsAre("b_09", "b_02", "b_03", "b_04"));
}

TEST_F(BuildingsTest, FindButtonHintShowsUntilButtonIsUsed) {
    StartGameAt({.level = 3});
    Visit("b_02");
    Play(3s);
    EXPECT_TRUE(Exists("Row1/Find/Hint"));
    Tap("Row1/Find");
    Play(3s);
    Visit("b_02");
    Play(3s);
    ASSERT_TRUE(Exists("Row1/Find"));
    EXPECT_FALSE(Exists("Row1/Find/Hint"));
}

TEST_F(BuildingsTest, SearchArrowDisappearsFiveSecondsAfterLastSearch) {
    StartGameAt({});
    for (const char* id : {"b_03", "b_09"}) {
        ArrowFind::Instance()->Show(&Building(id));
        Play(3s);
    }
    ASSERT_TRUE(ArrowFind::Instance()->IsActive());
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "b_09");
    EXPECT_TRUE(Camera::Main()->Sees(ArrowFind::Instance()->Object().Position()));
    Play(2100ms);
    EXPECT_FALSE(ArrowFind::Instance()->IsActive());

    ArrowFind::Instance()->Show(*FindByName("b_03"), 1);
    ArrowFind::Instance()->SetPosition(&FindByName("Island")->Add<Vector3Holder>());
    Play(1s);
    EXPECT_EQ(ArrowFind::Instance()->Object().Position().XY(), Vector2()) << "still follows the house";
}

TEST_F(BuildingsTest, CaveObstacleWaitsForItsTaskAndBlocksPathUntilCleared) {
    StartGameAt({.level = 15, .items = {{"t_05", 3}, {"t_02", 3}}, .bridges = {"br_1_5"}});
    Building("b_132").OpenFunctionPanel();
    EXPECT_EQ(TextOf("Notify"), "Grayson's list comes first");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "cell_(-14, -49)");
    EXPECT_FALSE(Exists("b_132/Notice"));

    const Vector2Int gate = Building("b_134").CurrentCellPos();
    EXPECT_FALSE(IsometricPathFinding::Instance()->IsTileMoveable(gate));
    EXPECT_TRUE(Exists("b_134/Notice"));
    Building("b_134").OpenFunctionPanel();
    Play(400ms);
    PayAllRows();
    EXPECT_EQ(Counted(AchievementType::MiningResource, "b_134"), 1);
    EXPECT_FALSE(Exists("b_134/Notice"));
    EXPECT_TRUE(IsometricPathFinding::Instance()->IsTileMoveable(gate));
    Restart();
    EXPECT_TRUE(IsometricPathFinding::Instance()->IsTileMoveable(gate));
}
