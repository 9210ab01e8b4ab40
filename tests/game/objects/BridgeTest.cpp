#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/bridges/Bridge.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "tests/game/objects/BuildingWorkTest.h"
#include "tests/support/Abroad.h"

class BridgeTest : public BuildingWorkTest {
protected:
    static bool IsOpen(std::string_view id) { return DataWrapperBridge::GetBridgeState(id)->isUnlocked; }
    static bool CanWalkOver(std::string_view id) {
        const BridgeConfig& bridge = *MapManager::Instance()->GetBridgeConfig(id);
        return IsometricPathFinding::Instance()->CanReach(MapManager::Instance()->GetZoneData(bridge.connectZones.back())->anchor,
                                                          bridge.anchorPositions.front());
    }
    void StartBeforeTheQuarry() { StartGameAt({.level = 9, .quests = {"q3_01"}, .bridges = {"br_1_1"}}); }
};

TEST_F(BridgeTest, PaidRowsSurviveRestartAndLastRowOpensBridge) {
    StartGameAt({.level = 9, .quests = {"q2_04"}, .items = {{"m_21", 9}, {"m_22", 6}, {"m_20", 5}}});
    Visit("br_1_1");
    Tap("Row3/Use");
    Tap("Row1/Use");
    Reopen();
    EXPECT_FALSE(CanWalkOver("br_1_1"));
    Visit("br_1_1");
    EXPECT_TRUE(Exists("Row1/Paid") && Exists("Row3/Paid"));
    Tap("Row2/Use");
    EXPECT_EQ(Owned("m_21") + Owned("m_22") + Owned("m_20"), 1);
    EXPECT_TRUE(Counted(AchievementType::BuildHouse, "br_1_1") == 1);
    EXPECT_TRUE(CanWalkOver("br_1_1"));

    Reopen();
    EXPECT_TRUE(Exists("br_1_1/Whole"));
    const Vector2Int onDeck = MapManager::Instance()->GetBridgeConfig("br_1_1")->bridgePositions.front();
    EXPECT_EQ(MapManager::Instance()->GetZone(onDeck), 1);
    EXPECT_FALSE(GridBuildSystem::Instance()->IsTilePlaceable(onDeck));
    Await("Box/Skip");  // the next quest's dialog
    Tap("Box/Skip");
    Play(3s);
    Visit("r_21 at -9,-13");
    Tap("HarvestBubble/Bubble");
    AwaitGone("r_21 at -9,-13");
}

TEST_F(BridgeTest, LockedBridgeShowsWhatItWaitsFor) {
    StartGameAt({});
    Visit("br_1_1");
    EXPECT_EQ(TextOf("Notify"), "Opens at level 2");
    DataController::Data().level = 2;
    Visit("br_1_1");
    EXPECT_EQ(TextOf("Notify"), "Not open yet");
    EXPECT_FALSE(Exists("UpgradeBridgeUI"));
}

TEST_F(BridgeTest, KillDuringRepairKeepsBridgeAndChargesOnce) {
    StartBeforeTheQuarry();
    Own("ss_000", 200);
    Visit("br_1_2");
    Tap("br_1_2");
    Tap("br_1_2");
    Play(1s);
    ASSERT_TRUE(Exists("br_1_2/Broken")) << "the repair animation is still running";
    DataController::CheckSaveData(false);  // the game does this every few seconds
    Kill();
    StartGame();
    AwaitGone("Curtain");
    const int reward = ConfigWrapperQuest::GetQuestData("q3_02")->rewards.front().count;
    EXPECT_EQ(Owned("ss_000") - (DataWrapperQuest::IsQuestCompleted("q3_02") ? reward : 0), 180);
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("q3_02") || DataWrapperQuest::GetQuestState("q3_02")->progress == 1);
    EXPECT_EQ(DataController::Data().totalSpendEnergy, 20);
    EXPECT_TRUE(CanWalkOver("br_1_2"));
    EXPECT_EQ(Counted(AchievementType::BuildHouse, "br_1_2"), 1);
    const Handle<Cloud> beyond = CloudManager::Instance()->GetCloudAtPosition({9, -28});
    EXPECT_FALSE(beyond && beyond->IsCovering());
}

TEST_F(BridgeTest, ResourceBridgeNeedsFullPriceAndThenReleasesTouches) {
    StartBeforeTheQuarry();
    Own("ss_000", 19);
    const auto bridge = MapManager::Instance()->Registry().GetById<Bridge>("br_1_2");
    bridge->OnClickHarvest();
    EXPECT_FALSE(IsOpen("br_1_2"));
    EXPECT_EQ(Owned("ss_000"), 19);
    Own("ss_000", 20);
    bridge->OnClickHarvest();
    Play(4s);
    EXPECT_TRUE(Exists("br_1_2/Whole"));
    EXPECT_TRUE(CanWalkOver("br_1_2"));
    for (const auto& blocker : TouchInputHelper::Instance()->TouchBlockers()) EXPECT_NE(blocker.object->name, "br_1_2");
}

TEST_F(BridgeTest, CompletedQuestRepairsItsBridgeForFree) {
    for (const char* tiles : {"islands/tiles.tsx", "islands/shore.tsx", "islands/home.tsx"})
        ChangeContent(tiles, "<tileset", "<tileset");  // copies the file, because a map looks for it in its own folder
    ChangeContent("islands/island_1.tmx", R"(value="0,1"/>)", R"(value="0,1"/><property name="questSpecial" value="q1_01"/>)");
    ChangeContent("islands/island_1.tmx", R"(value="0,5"/>)", R"(value="0,5"/><property name="questSpecial" value="q1_02"/>)");
    StartGameAt({.quests = {"q1_01"}});
    EXPECT_TRUE(IsOpen("br_1_1"));
    EXPECT_FALSE(IsOpen("br_1_5"));
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q1_02"});
    Play(2500ms);
    EXPECT_TRUE(Exists("br_1_5/Whole"));
}

TEST_F(BridgeTest, GardenBridgeOpensZoneWhereNothingCanBeBuilt) {
    StartGameAt({.level = 10, .quests = {"q10_03"}, .bridges = {"br_1_1", "br_1_2"}});
    EXPECT_FALSE(CanWalkOver("br_1_3"));
    MapManager::Instance()->Registry().GetById<Bridge>("br_1_3")->Repair();
    Play(4s);
    EXPECT_TRUE(CanWalkOver("br_1_3"));
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("qs_cau3"));
    EXPECT_FALSE(MapManager::Instance()->IsZoneBuildable(MapManager::Instance()->GetZoneData(3)->anchor));
}

class BridgeAbroadTest : public Abroad<BuildingWorkTest> {};

TEST_F(BridgeAbroadTest, CharacterAtSignDoesNotInterceptSecondTap) {
    StartOnIsland(4, {.level = 11, .quests = {"q_4_4"}, .items = {{"m_401", 16}}});
    const Vector2 sign = LookAt("br_4_1");
    TapAt(sign);
    Play(5s);  // by then the character stands in front of the sign
    TapAt(sign);
    EXPECT_TRUE(DataWrapperBridge::GetBridgeState("br_4_1")->isUnlocked);
}
