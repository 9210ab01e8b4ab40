#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/support/GameTest.h"

namespace {
struct DecorQuestTest : GameTest {
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    void StartInTheCave() {
        StartGameAt({.level = 15, .quests = {"q15_10"}, .bridges = {"br_1_5"}, .changeSave = [](GameData& data) {
                         data.dialogs.push_back("ds_nhanvatma");
                     }});
        Await("dc_01/Target/Find");
    }
    void OpenList() {
        Look("GraysonsList");
        Press("GraysonsList");
        Await("DecorQuestPanel/Panel/Close");
    }
    void ClearAndClaim(std::string_view obstacle, const std::string& quest) {
        MapManager::Instance()->GetBuildingById(obstacle)->RaiseLevel();
        DecorQuestPanel::Instance()->Show("b_121");
        Press(quest + "/Target/Claim");
    }
    static int BenchLevel() { return DataWrapperBuilding::GetBuildingLevel("b_121"); }
};

TEST_F(DecorQuestTest, TwoClaimedStepsBuildBenchAndGiveBoxOnce) {
    StartInTheCave();
    ClearAndClaim("b_131", "dc_01");
    PlayUntil([this] { return Exists("b_132/Notice"); });  // the next step has started
    Play(3s);
    EXPECT_EQ(TextOf("NextLevel/Progress"), "10/20") << "each step adds points only once";
    ClearAndClaim("b_132", "dc_02");
    Play(5s);
    EXPECT_TRUE(Exists("PopupGift"));
    EXPECT_EQ(BenchLevel(), 1);
    TapAt({640, 360});
    Play(1s);
    Press("DecorQuestPanel/Panel/Close");
    PlayUntil([] { return DataWrapperQuest::IsQuestCompleted("qs_nhanvatma"); });
    EXPECT_EQ(Owned("bs_01"), 3 + 2);

    Restart();
    Press("Box/Skip");  // a quest's dialog, which had waited until the list was closed
    OpenList();
    Play(3s);
    EXPECT_EQ(Owned("bs_01"), 3 + 2);
    EXPECT_EQ(TextOf("Levels/Level"), "Level 1");
    EXPECT_EQ(TextOf("NextLevel/Progress"), "0/20");
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, "bs_01", 1});
    EXPECT_EQ(DataWrapperQuest::GetDecorQuestState("dc_04")->progress, 1);
}

TEST_F(DecorQuestTest, MissedExperienceIsAddedLaterUpToLastLevel) {
    StartInTheCave();
    for (int round = 0; round < 4; ++round) {
        for (const auto& quest : DataWrapperQuest::GetAllDecorQuest()) DataWrapperQuest::CompleteDecorQuest(quest->id);
        DataWrapperQuest::SpawnNewQuest();
    }
    for (const auto& quest : DataWrapperQuest::GetAllDecorQuest()) quest->currentStep = 3, quest->claimedStep = true;
    DataController::SaveData(true);
    Restart();
    OpenList();
    Play(7s);
    EXPECT_EQ(BenchLevel(), 3);
    EXPECT_TRUE(Exists("Levels/Finished"));
}

TEST_F(DecorQuestTest, UnbuiltBenchOpensQuestListInsteadOfUpgrade) {
    StartGameAt({.level = 15, .quests = {"q12_03"}});
    const auto bench = MapManager::Instance()->GetBuildingById("b_121");
    bench->OpenFunctionPanel();
    EXPECT_EQ(TextOf("Notify"), "Not open yet");
    QuestPanel::Instance()->ForceCompleteQuest("q15_10");
    PlayUntil([this] { return Exists("DecorQuestPanel"); });
    DecorQuestPanel::Instance()->OnClickClose();
    Play(1s);
    bench->OpenFunctionPanel();
    EXPECT_TRUE(Exists("DecorQuestPanel"));
    EXPECT_FALSE(Exists("UpgradeHouseUI"));
}
}
