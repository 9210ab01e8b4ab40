// The garden event, played through its UI.
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/core/MessageManager.h"
#include "game/events/garden/GardenEventIcon.h"
#include "game/events/garden/GardenEventPanel.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/story/NewsQueue.h"
#include "tests/support/Abroad.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithGarden.h"

namespace {
class GardenTest : public WithGarden<Abroad<GameTest>> {
protected:
    // Index of the event that doubles garden points in the loop of mini events.
    static int TurnOfDoublePoints() {
        int turn = 0;
        while (ConfigWrapperMiniEvent::GetMiniEventLoop(turn)->id != "garden_noel_x2") ++turn;
        return turn;
    }
    static int FinishQuest() {
        const int before = Run().currentPoint;
        QuestPanel::Instance()->ForceCompleteQuest(QuestPanel::Instance()->FirstElement()->Id());
        return Run().currentPoint - before;
    }
    void Return(bool isKilled) {
        if (isKilled) Kill();
        else RunTest::Restart();
        Strings::Select("en");
        StartGame();
        PassIntroduction();
    }
    void PassTime(int minutes) {  // in steps of 5 minutes, because a long absence reloads the island
        for (; minutes > 0; minutes -= 5) Away(5min);
        Play(2s);
    }
    void BuyAllBut(int left) {
        const auto config = ConfigWrapperEventGarden::GetEventConfig(Run().id);
        for (int i = 0; i + left < int(config->garden.size()); ++i) GardenRun::Buy(config->garden[std::size_t(i)].id);
    }
    // Claims and places the centrepiece, and closes the last page.
    void Finish() {
        Press("FinalReward/Claim");
        Press("RewardPanel/Panel/Collect");
        Press("MoveObjectUI/Panel/Yes");
        Press("Box/Skip");
        Press("Pages/End/Ok");
        AwaitGone("GardenEventPanel");
    }
};

TEST_F(GardenTest, QuestPointsBuyObjectThatSurvivesRestartAndKill) {
    StartGarden(1, 80);
    EXPECT_TRUE(Exists("LowerStrip/Garden"));
    EXPECT_GE(FinishQuest(), 10);
    PassIntroduction();
    const int points = Run().currentPoint;
    OpenPanel();
    TryOut(0);
    EXPECT_TRUE(Stands("g_1_1"));
    Press("MoveObjectUI/Panel/No");
    Await("GardenEventPanel/Panel/Close");
    EXPECT_TRUE(Stands("g_1_0"));
    EXPECT_EQ(Run().currentPoint, points);
    Buy(0);
    EXPECT_FALSE(GardenRun::Buy("g_1")) << "the object is already there";
    EXPECT_EQ(Run().currentPoint, points - 40);
    Press("GardenEventPanel/Panel/Close");
    AwaitGone("GardenEventPanel");
    OpenPanel();
    for (const bool isKilled : {false, true}) {
        DataController::CheckSaveData(true);
        Return(isKilled);
        EXPECT_TRUE(Stands("g_1_1"));
        EXPECT_EQ(Run().currentPoint, points - 40);
        EXPECT_EQ(Run().pointSpent, 40);
    }
}

TEST_F(GardenTest, FirstGardenTutorialStartsOverAfterKill) {
    StartGameAt({.level = 12, .quests = {"qs_cau3"}, .bridges = {"br_1_1", "br_1_2", "br_1_3"}});
    EXPECT_FALSE(GardenRun::Active());
    DataController::Data().lastGardenEventEndTime = 0;
    std::erase(DataController::Data().tutorials, "tut_garden_1");
    PlayerPrefController::SkipTutorial = false;
    LetNewsAppear();
    GardenEventIcon::Instance()->CheckActivateEvent();
    Await("tut_garden_1/Icon/Content/Spot");
    DataController::CheckSaveData(true);
    Kill();  // the tutorial starts over
    PlayerPrefController::SkipTutorial = false;
    Strings::Select("en");
    StartGame();
    Press("tut_garden_1/Icon/Content/Spot");
    Press("tut_garden_1/Objects/Content");
    PlayUntil([&] { return Exists("tut_garden_1/Boxes/Content"); });
    TapAt(PlaceToTap("tut_garden_1/Boxes/Content"));  // counts at once, because a tap has brought this step
    AwaitGone("tut_garden_1");
    Press("GardenEventPanel/Panel/Close");
    PassIntroduction();
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed("tut_garden_1"));
    DataController::CheckSaveData(true);
    Return(true);
    EXPECT_EQ(Run().id, 1);
}

// The next garden has started before the result of the last one is shown.
TEST_F(GardenTest, ClosingResultOfOldGardenDoesNotEndNewOne) {
    StartGarden(2);
    GardenEventState last{.id = 1, .startTimeStamp = 1, .endTimeStamp = 2};
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "garden", .event = "garden", .nameKey = "name_garden_1", .details = ToJson(last)});
    Press("Pages/End/Ok");
    AwaitGone("GardenEventPanel");
    EXPECT_TRUE(GardenRun::HasTime(GardenRun::Active()));
}

TEST_F(GardenTest, PreviewShowsWholeGardenWithoutUI) {
    StartGarden();
    const auto isHudShown = [] { return CanvasGroup::EffectiveAlpha(*FindByName("UIPlay")) > 0; };
    OpenPanel();
    Press("Main/Preview");
    AwaitGone("GardenEventPanel");
    Play(1s);
    EXPECT_TRUE(Stands("g_12_1"));
    EXPECT_FALSE(isHudShown());
    EXPECT_TRUE(TouchInputHelper::Instance()->IsBlocked());
    Press("MoveObjectUI/Panel/No");
    Press("GardenEventPanel/Panel/Close");
    AwaitGone("GardenEventPanel");
    EXPECT_TRUE(Stands("g_12_0"));
    EXPECT_TRUE(isHudShown());
    EXPECT_FALSE(TouchInputHelper::Instance()->IsBlocked());
}

TEST_F(GardenTest, ObjectCannotBeBoughtWithoutEnoughPoints) {
    StartGarden(1, 39);
    OpenPanel();
    TryOut(0);
    Tap("MoveObjectUI/Panel/Yes");
    Play(1s);
    EXPECT_TRUE(Exists("MoveObjectUI/Panel/Yes"));
    EXPECT_EQ(VersionOf("g_1"), 0);
    EXPECT_EQ(GardenRun::Buy("g_1"), std::nullopt);
}

// The game is killed between the purchase and the popup that shows the reward.
TEST_F(GardenTest, MilestoneIsPaidOnceWhenKilledAfterPurchase) {
    StartGarden(1, 1000);
    BuyAllBut(8);  // 220 points spent, the milestone is at 240
    OpenPanel();
    const int energy = Owned("ss_000");
    TryOut(4);
    Press("MoveObjectUI/Panel/Yes");
    EXPECT_EQ(Pending("garden_event_1"), 1);
    EXPECT_EQ(VersionOf("g_0"), 0);
    DataController::CheckSaveData(true);
    Return(true);
    EXPECT_EQ(Pending("garden_event_1"), 0);
    EXPECT_GE(Owned("ss_000"), energy + 30);
    EXPECT_LT(Owned("ss_000"), energy + 60);
    EXPECT_TRUE(Stands("g_0_1"));
    OpenPanel();
    EXPECT_FALSE(Exists("RewardPanel"));
    EXPECT_TRUE(Exists("Box0/Open"));
}

TEST_F(GardenTest, MilestoneIsPaidWhenPanelClosesBeforeBarFills) {
    StartGarden(1, 1000);
    BuyAllBut(8);
    OpenPanel();
    TryOut(4);
    Press("MoveObjectUI/Panel/Yes");
    Press("Box/Skip");
    AwaitThat([] { return GardenEventPanel::IsShowing(); }, "the panel to open again");
    GardenEventPanel::Instance()->OnClickClose();
    Press("RewardPanel/Panel/Collect");
    EXPECT_TRUE(Stands("g_0_1"));
}

TEST_F(GardenTest, CompletedGardenGivesCentrepieceAndThenNextGarden) {
    StartGarden(1, 1300);
    BuyAllBut(1);
    PassIntroduction();
    OpenPanel();
    Buy(11);
    const int gems = Owned("ss_001");
    Finish();
    EXPECT_EQ(Owned("ss_001"), gems + 8);
    EXPECT_TRUE(Stands("g_13_1"));
    EXPECT_FALSE(Exists("LowerStrip/Garden"));
    EXPECT_THAT(DataController::Data().finishedGardenEvents, testing::ElementsAre(1));
    QuestPanel::Instance()->ForceCompleteQuest(QuestPanel::Instance()->FirstElement()->Id());
    PlayUntil([] { return GardenRun::Active() != nullptr; });
    EXPECT_EQ(Run().id, 2);
    EXPECT_TRUE(Exists("LowerStrip/Garden"));
}

TEST_F(GardenTest, CompletedGardenShowsLastPageOnceWhenKilledBeforeIt) {
    StartGarden(1, 1300);
    BuyAllBut(0);
    const int gems = Owned("ss_001");
    ASSERT_TRUE(GardenRun::ClaimFinalReward());
    EXPECT_FALSE(GardenRun::ClaimFinalReward());
    LetNewsAppear();
    const auto killAndReturn = [this] {
        DataController::CheckSaveData(true);
        Kill();
        Strings::Select("en");
        StartGame();
    };
    killAndReturn();
    Press("Pages/End/Ok");
    AwaitGone("GardenEventPanel");
    Play(1s);
    killAndReturn();
    Play(6s);
    EXPECT_FALSE(Exists("GardenEventPanel"));
    EXPECT_EQ(Owned("ss_001"), gems + 3 + 4 + 8);
    EXPECT_TRUE(Stands("g_13_1"));
    EXPECT_THAT(DataController::Data().finishedGardenEvents, testing::ElementsAre(1));
    EXPECT_EQ(Run().id, 2);
}

TEST_F(GardenTest, QuestCompletedBeforeLastPageDoesNotSkipIt) {
    StartGarden(1, 1300);
    BuyAllBut(0);
    PassIntroduction();
    OpenPanel();
    Press("FinalReward/Claim");
    Press("RewardPanel/Panel/Collect");
    Await("MoveObjectUI/Panel/Yes");
    QuestPanel::Instance()->ForceCompleteQuest(QuestPanel::Instance()->FirstElement()->Id());
    Play(1s);
    Press("MoveObjectUI/Panel/Yes");
    Press("Box/Skip");
    Await("Pages/End/Ok");
}

TEST_F(GardenTest, UnfinishedGardenCanBeResumedAtSignpost) {
    StartGarden(1, 1300, {.items = {{"ss_001", 100}}});
    BuyAllBut(1);
    Run().endTimeStamp = TimeManager::UnixTimeNow() - 90'000;  // more than a day ago: extra time is no longer on sale in the panel
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    LetNewsAppear();
    Restart();
    PassAllBut("GardenEventPanel");
    Press("Pages/End/Ok");
    PassIntroduction();
    EXPECT_FALSE(Exists("LowerStrip/Garden"));
    Return(false);
    EXPECT_FALSE(GardenRun::Active()) << "the next garden starts after two days";
    Look("GardenSignpost/Signpost");
    Press("GardenSignpost/Signpost");
    Press("GardenBuyTimePanel/Panel/Buy");
    AwaitGone("GardenBuyTimePanel");
    Play(1500ms);
    EXPECT_EQ(Owned("ss_001"), 40 + 3 + 4);
    EXPECT_FALSE(Exists("GardenSignpost/Signpost"));
    EXPECT_TRUE(DataController::Data().finishedGardenEvents.empty());
    OpenPanel();
    Buy(11);
    Finish();
    EXPECT_THAT(DataController::Data().finishedGardenEvents, testing::ElementsAre(1));
}

TEST_F(GardenTest, GardenWithGiftedObjectCanBeCompleted) {
    StartGarden(1, 1200);
    DataWrapperGarden::UnlockElementVersion("g_12", 1);
    BuyAllBut(0);
    OpenPanel();
    Finish();
}

TEST_F(GardenTest, EndTextMentionsSignpostOnlyWhileItStands) {
    StartGarden();
    const GardenRun::State run = GardenRun::Active();
    for (const int days : {1, 3}) {
        DataController::Data().activeGardenEvent = run;
        run->endTimeStamp = int(TimeManager::UnixTimeNow()) - days * 86'400 - 60;
        GardenEventPanel::Instance()->Show();
        Play(1s);
        EXPECT_EQ(TextOf("End/Words").find("signpost") != std::string::npos, days == 1) << TextOf("End/Words");
    }
}

TEST_F(GardenTest, ExtraTimeIsSoldOnceRightAfterEnd) {
    StartGarden(1, 5, {.items = {{"ss_001", 25}}});
    Run().endTimeStamp = TimeManager::UnixTimeNow() + 2;
    PassAllBut("GardenEventPanel");
    Play(1s);
    EXPECT_FALSE(QuestElement::eventRewardsData->Contains("garden_1"));
    Press("BuyTime/Buy");
    Await("Main/Points/Amount", "5");
    Press("GardenEventPanel/Panel/Close");
    EXPECT_EQ(Owned("ss_001"), 5);
    Play(1s);
    EXPECT_TRUE(QuestElement::eventRewardsData->Contains("garden_1"));
    EXPECT_GT(FinishQuest(), 0);
    Run().endTimeStamp = TimeManager::UnixTimeNow() - 1;
    EXPECT_EQ(GardenRun::PageOf(Run()), GardenRun::Page::End);
}

TEST_F(GardenTest, EndSeenInOpenPanelIsNotShownAgain) {
    StartGarden();
    Run().endTimeStamp = TimeManager::UnixTimeNow() + 5;
    Run().hasBoughtTime = true;
    LetNewsAppear();
    OpenPanel();
    Press("Pages/End/Ok");
    AwaitGone("GardenEventPanel");
    Play(6s);
    EXPECT_FALSE(Exists("GardenEventPanel"));
}

TEST_F(GardenTest, EndWhileTryingOutObjectIsShownOnce) {
    StartGarden();
    Run().endTimeStamp = TimeManager::UnixTimeNow() + 10;
    Run().hasBoughtTime = true;
    LetNewsAppear(true);
    OpenPanel();
    TryOut(0);
    Play(10s);
    Press("MoveObjectUI/Panel/No");
    Press("Pages/End/Ok");
    AwaitGone("GardenEventPanel");
    Play(6s);
    EXPECT_FALSE(Exists("GardenEventPanel"));
}

TEST_F(GardenTest, HoldingObjectSwitchesItsVersion) {
    StartGarden(3, 0, {.changeSave = [](GameData& data) {
                    data.gardenObjectStates = {std::make_shared<GardenObjectState>(GardenObjectState{"g_7", 2, {2, 1}})};
                }});
    EXPECT_TRUE(Stands("g_7_2"));
    Look("g_7/g_7_2");
    Play(1s);
    Hold("g_7_2/Piece", 1200ms);
    Await("GardenChangeUI/Panel/Yes");
    Press("Choices/Choice");
    EXPECT_TRUE(Stands("g_7_1"));
    Press("GardenChangeUI/Panel/No");
    AwaitGone("GardenChangeUI");
    EXPECT_TRUE(Stands("g_7_2"));
    Hold("g_7_2/Piece", 1200ms);
    Press("Choices/Choice");
    Press("GardenChangeUI/Panel/Yes");
    AwaitGone("GardenChangeUI");
    EXPECT_EQ(VersionOf("g_7"), 1);
    Return(false);
    EXPECT_TRUE(Stands("g_7_1"));
    Look("g_1/g_1_0");
    Play(1s);
    Hold("g_1_0/Piece", 1200ms);
    EXPECT_FALSE(Exists("GardenChangeUI")) << "there is only one version yet";
}

TEST_F(GardenTest, MiniEventDoublesQuestPointsOfThirdGarden) {
    StartGarden(3, 0, {.items = {{"ss_001", 100}}});
    DataController::Data().miniEventData = {.currentIndex = TurnOfDoublePoints()};
    DataController::SaveData(true);
    Return(false);  // the loop is checked at each arrival on the island
    ASSERT_TRUE(Exists("RightColumn/GardenPoints"));
    const auto plain = [](const std::string& quest) { return GardenRun::PointsOf(Run(), quest); };
    const auto expectFactor = [&](int times) {
        const std::string quest = QuestPanel::Instance()->FirstElement()->Id();
        const int usual = plain(quest);
        EXPECT_EQ(FinishQuest(), times * usual);
        PassIntroduction();
        EXPECT_EQ(QuestElement::eventRewardsData->Contains("garden_3_bonus"), times == 2);
    };
    expectFactor(2);
    PassTime(245);
    expectFactor(1);
    SailTo(2);
    SailTo(1);
    PassIntroduction();
    Press("RightColumn/GardenPoints");
    Press("Restart/Buy");
    Press("MiniEventUI/Panel/Body/Ok");
    Play(1s);
    expectFactor(2);
    PassTime(125);
    expectFactor(1);
    EXPECT_FALSE(Exists("RightColumn/GardenPoints"));
}

TEST_F(GardenTest, MiniEventLoopSkipsDoublePointsWithoutThirdGarden) {
    StartGarden(1, 0, {.changeSave = [](GameData& data) { data.miniEventData.currentIndex = TurnOfDoublePoints(); }});
    EXPECT_EQ(DataController::Data().miniEventData.currentIndex, TurnOfDoublePoints() + 1);
    EXPECT_FALSE(Exists("RightColumn/GardenPoints"));
}

TEST_F(GardenTest, DoublePointsAreNotOfferedAfterGardenEnds) {
    StartGarden(3);
    const auto returnOnItsTurn = [this] {
        DataController::Data().miniEventData = {.currentIndex = TurnOfDoublePoints()};
        DataController::SaveData(true);
        Return(false);
    };
    returnOnItsTurn();
    ASSERT_TRUE(Exists("RightColumn/GardenPoints"));
    Run().endTimeStamp = int(TimeManager::UnixTimeNow()) - 1;
    Play(100ms);
    EXPECT_FALSE(Exists("RightColumn/GardenPoints"));
    returnOnItsTurn();
    EXPECT_EQ(DataController::Data().miniEventData.currentIndex, TurnOfDoublePoints() + 1);
    EXPECT_FALSE(Exists("RightColumn/GardenPoints"));
}

TEST_F(GardenTest, LeaderboardIndexFollowsDayOfGarden) {
    const std::map<int, int> stages = {{-1, 0}, {3, 0}, {4, 1}, {10, 1}, {11, 0}, {13, 0}, {14, 2}, {20, 2}, {24, 3}, {27, 3}, {28, 0}};
    for (const auto& [day, stage] : stages) EXPECT_EQ(GardenEventIcon::GetLeaderBoardIndex(day), stage) << day;
}

using GardenCupTest = WithBackend<WithGarden<GameTest>>;

TEST_F(GardenCupTest, LeaderboardOpensOnFifthDayAndCountsQuestPoints) {
    const auto cup = [] { return LeaderboardController::GetLeaderBoardInstance("garden1_1"); };
    StartGarden();
    LogIn();
    Play(2s);
    AwaitAnswers();
    EXPECT_FALSE(cup());
    Run().startTimeStamp -= 4 * 86'400;
    DataController::SaveData(true);
    Restart();
    LogIn();
    PlayUntil([&] { return cup() != nullptr; });
    PassIntroduction();
    const int before = Run().currentPoint;
    QuestPanel::Instance()->ForceCompleteQuest(QuestPanel::Instance()->FirstElement()->Id());
    EXPECT_GE(cup()->State()->score, 10);
    EXPECT_EQ(cup()->State()->score, Run().currentPoint - before);
}
}
