#include "tests/support/SideQuests.h"

#include "debug/playthrough/Reader.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/quests/side/SideQuestElement.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/save/DataController.h"
#include "game/store/PurchaseHandler.h"
#include "game/store/shop/PopupFirstIAP.h"
#include "game/story/ArrowFind.h"
#include "game/story/DialogController.h"
#include "game/travel/Travel.h"
#include "tests/support/WithStore.h"

namespace {
struct SideQuestTest : WithStore<GameTest> {
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    void SailToTheReef(bool isQuiet = true) {
        StartGameAt({.level = 6, .quests = {"q_2_12", "qs_hoanthanhdao2"}, .changeSave = [](GameData& data) {
                         data.dialogs.push_back("d_island_3");
                     }});
        EXPECT_FALSE(Exists("SideQuest3"));
        if (isQuiet) KeepSideQuestsQuiet(3);
        SailTo(3);
    }
    void SailTo(int mapId) {
        Travel::GoToMap(mapId);
        PlayUntilScene("MAP_" + std::to_string(mapId));
        AwaitGone("Curtain");
    }
    static void CutBamboo(int times) {
        for (int i = 0; i < times; ++i) MessageManager::SendMessage({QenMessageType::OnMiningResource, "r_50", Vector2Int{1, 1}});
    }
    static SideQuestState& Saved() { return *SideQuestRun(3).state; }
};

TEST_F(SideQuestTest, MilestonePaysFreeRewardAndSecondOneWithPass) {
    SailToTheReef();
    CutBamboo(10);
    Press("sq_3_1/Reward/Claim");
    Await("Goal/Number", "3");
    Press("Tabs/RewardTab");
    Play(1s);
    const int tools = Owned("t_01");
    Tap("Milestone2/Free");
    Tap("Milestone2/Free");
    EXPECT_EQ(Owned("t_01"), tools + 2);
    Tap("Milestone3/Free");
    EXPECT_EQ(TextOf("Info/Board/Text"), "This one takes 20 points");
    Tap("Milestone1/Pass");
    EXPECT_EQ(TextOf("Info/Board/Text"), "Comes with the island pass");

    Buy("Offer/Buy");
    Play(1s);
    PopupFirstIAP::Instance()->OnClickClose();
    Play(1s);
    EXPECT_TRUE(Exists("Offer/Activated"));
    const int gems = Owned("ss_001");
    Press("Milestone1/Pass");
    EXPECT_EQ(Owned("ss_001"), gems + 20);
    Play(1s);
    SailTo(1);
    Restart();
    EXPECT_EQ(Saved().rewardReceived, (std::vector{1, 1000}));
    EXPECT_EQ(Saved().currentMilestone, 2);
}

TEST_F(SideQuestTest, RewardCollectedFromBuildingCounts) {
    ChangeContent("texts/SideQuest/side_quest_3.json", R"({"id": "r_50", "count": "10"})", R"({"id": "b_31", "count": "2"})");
    SailToTheReef();
    MessageManager::SendMessage({QenMessageType::OnMiningResource, "b_31"});
    EXPECT_EQ(Saved().quests.front()->progress, 1);
}

TEST_F(SideQuestTest, BuildingCountsWhenGameClosesBeforeAnnouncement) {
    SailToTheReef();
    Press("SideQuest3");
    Press("Tabs/RewardTab");
    Play(1s);
    Tap("Milestone1/Free");  // the welcome reward
    EXPECT_FALSE(Exists("SideQuest3/Badge"));
    MapManager::Instance()->GetBuildingById("b_31")->RaiseLevel();
    Restart();
    SailTo(3);
    EXPECT_TRUE(Exists("SideQuest3/Badge"));
    Press("SideQuest3");
    Press("sq_3_5/Reward/Claim");
}

TEST_F(SideQuestTest, RunEndedWhileClosedPaysReachedMilestonesOnce) {
    SailToTheReef();
    CutBamboo(10);
    SailTo(1);
    const int tools = Owned("t_01"), gems = Owned("ss_001");
    LetNewsAppear();
    Restart(73h);
    Press("SideQuestRewardPanel/Panel/Collect");
    Play(1s);
    EXPECT_FALSE(Exists("SideQuest3"));
    Restart();
    Play(2s);
    EXPECT_FALSE(Exists("SideQuestRewardPanel"));
    EXPECT_EQ(Owned("t_01"), tools + 2);
    EXPECT_EQ(Owned("ss_001"), gems);

    PurchaseHandler::RunAll("side_quest_pass_3");  // the store confirms the pass late
    EXPECT_EQ(Owned("ss_001"), gems + 20);
}

TEST_F(SideQuestTest, RunEndedByClockAheadResumesAndPaysNothingTwice) {
    SailToTheReef();
    CutBamboo(10);
    SailTo(1);
    const int tools = Owned("t_01");
    Restart(80h);
    Play(1s);
    EXPECT_EQ(Owned("t_01"), tools + 2);
    EXPECT_FALSE(Exists("SideQuest3"));
    Restart(-80h);
    Press("SideQuest3");
    Press("Tabs/RewardTab");
    Play(1s);
    Tap("Milestone2/Free");
    EXPECT_EQ(Owned("t_01"), tools + 2);
    Restart(73h);
    Play(1s);
    EXPECT_EQ(Owned("t_01"), tools + 2);
    EXPECT_FALSE(Exists("SideQuest3"));
}

TEST_F(SideQuestTest, ClockCorrectedDuringPauseDoesNotEndRun) {
    SailToTheReef();
    CutBamboo(10);
    SailTo(1);
    Restart(-75h);
    ASSERT_TRUE(Exists("SideQuest3"));
    const int tools = Owned("t_01");
    Away(76h);
    Play(2s);
    Await("SideQuest3");
    EXPECT_EQ(Owned("t_01"), tools) << "the run has not ended, so no rewards are given";
}

TEST_F(SideQuestTest, PassIsOfferedOnArrivalAndPanelAtHomeLeadsToIsland) {
    SailToTheReef(false);
    LetNewsAppear();
    Press("Box/Skip");
    Await("Milestone1/Free");
    SailTo(1);
    CutBamboo(3);
    Press("SideQuest3");
    Await("sq_3_1/Progress", "0/10");
    Press("sq_3_1/Find");
    EXPECT_EQ(TextOf("Notify"), "Go to Lantern Reef to finish this");
    Play(1s);
    Press("MapUIPopup/Panel/Close");
    Press("SideQuest3");
    Press("Panel/Sail");
    PlayUntilScene("MAP_3");
    Play(3s);
    EXPECT_FALSE(Exists("SideQuestPanel"));
}

TEST_F(SideQuestTest, ArrivalDialogComesBeforePassOffer) {
    StartGameAt({.level = 16, .quests = {"q16_04", "q_4_20"}});
    DataWrapperTutorialDialog::ForgetDialog("d_cove_arrival");
    LetNewsAppear();
    SailTo(5);
    const auto listenFor = [this](int seconds) {
        Reader player;
        for (; seconds > 0; --seconds, Play(1s)) player.ReadOn();
        return player.Story();
    };
    EXPECT_EQ(listenFor(60), "d_cove_arrival 3");
    EXPECT_EQ(listenFor(180), "d_side_quest_5 2, SideQuestPanel 'Doubloon Cove' 1");
}

TEST_F(SideQuestTest, PassOpenedByPlayerIsIntroducedThenAndNotAgain) {
    SailToTheReef(false);
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 20;
    Press("SideQuest3");
    Press("Box/Skip");
    Await("Offer/Buy");
    Press("SideQuestPanel/Panel/Close");
    Play(30s);
    EXPECT_FALSE(Exists("SideQuestPanel"));
    SailTo(1);
    SailTo(3);
    Play(3s);
    EXPECT_FALSE(Exists("SideQuestPanel"));
}

TEST_F(SideQuestTest, PassDoesNotOpenByItselfDuringVisit) {
    SailToTheReef(false);
    LetNewsAppear(true);
    Press("Box/Skip");
    Await("Offer/Buy");
    Press("SideQuestPanel/Panel/Close");
    *TimeManager::alterTime += 5000;
    Play(10s);
    EXPECT_FALSE(Exists("SideQuestPanel"));
}

// The player leaves the first island before its pass is introduced.
TEST_F(SideQuestTest, PassIsNotOfferedOnOtherIsland) {
    SailToTheReef(false);
    SailTo(1);
    MessageManager::SendMessage({QenMessageType::OnSideQuestReachRequirementFirstTime});
    Play(3s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking());
}

TEST_F(SideQuestTest, OwnedPassIsNotOffered) {
    SailToTheReef(false);
    LetNewsAppear();
    DataController::Data().iapPackBought.push_back("side_quest_pass_3");  // bought elsewhere
    Press("Box/Skip");
    Play(5s);
    EXPECT_FALSE(Exists("SideQuestPanel"));
}

TEST_F(SideQuestTest, FindForEnergyTaskPointsAtResource) {
    SailToTheReef();
    Press("SideQuest3");
    Await("sq_3_1/Find");
    FindByName("sq_3_8")->Get<SideQuestElement>()->OnClickFind();
    EXPECT_THAT(ArrowFind::Instance()->SearchId(), testing::StartsWith("r_"));
}

TEST_F(SideQuestTest, SurplusPointsStayAtLastMilestoneAndLastRewardEndsRun) {
    SailToTheReef();
    const SideQuestRun run(3);
    Saved().currentMilestone = 7;
    Saved().currentPoint = 500;
    for (int i = 0; i < run.MilestoneCount(); ++i) run.MarkReceived(i, true);
    for (int i = 1; i < run.MilestoneCount(); ++i) run.MarkReceived(i, false);
    for (int showing = 0; showing < 2; ++showing) {
        Press("SideQuest3");
        Play(2s);
        Press("SideQuestPanel/Panel/Close");
    }
    EXPECT_EQ(Saved().currentMilestone, 8);
    Press("SideQuest3");
    Press("Tabs/RewardTab");
    Press("Milestone1/Free");
    EXPECT_TRUE(Saved().completed);
    EXPECT_FALSE(Exists("SideQuest3"));
}
}
