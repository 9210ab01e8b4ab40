// The dice boards: what a throw gives, and that the player receives it even if the throw is interrupted.
#include "debug/playthrough/Reader.h"
#include "game/core/MessageManager.h"
#include "game/events/boards/DiceNoel.h"
#include "game/events/boards/SaleDiceNoelPopup.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/missing/ResourceMissingSingle.h"
#include "game/story/TutorialController.h"
#include "tests/support/WithBoards.h"
#include "tests/support/WithStore.h"

namespace {
using BoardsTest = WithBoards<WithStore<GameTest>>;

TEST_F(BoardsTest, CellWithUnknownColourDoesNotBreakBoard) {
    ChangeContent("texts/Config/ConfigLiveops/liveops_dice.json", R"("color": 1)", R"("color": 9)");
    StartLagoon();
    OpenBoard("LiveopsDiceIcon");
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(BoardsTest, SpentEnergyBecomesThrows) {
    StartLagoon({.items = {{"ss_000", 300}, {"ss_001", 20}}});
    DataWrapperItem::RemoveItem("ss_000", 200);
    DataWrapperItem::RemoveItem("ss_001", 7);
    EXPECT_EQ(Lagoon().Throws(), 2);
    EXPECT_EQ(TextOf("LiveopsDiceIcon/Progress"), "40/80");
    EXPECT_EQ(TextOf("LiveopsDiceIcon/Badge"), "2");
    EXPECT_EQ(Line().GetValue("liveops_dice_energy_spend"), 200);
    EXPECT_EQ(Line().GetValue("liveops_dice_gem_spend"), 7);
    EXPECT_FALSE(Winter().Data());
    ASSERT_TRUE(Lagoon().Roll());
    EXPECT_EQ(Lagoon().Data()->energyPoint, 120);
}

// Cells 5, 11, 16, 22, 28 and 33 are gold. 10 to 25 % of the player's throws should land on gold.
TEST_F(BoardsTest, PossibleFacesKeepGoldRateInTargetRange) {
    struct Case {
        int gold, throws, step;
        std::vector<int> faces;
    };
    const std::vector<int> any{1, 2, 3, 4, 5, 6};
    const Case cases[] = {
        {0, 1, 2, {3}},  {0, 1, 10, {1}}, {0, 1, 27, {1}}, {0, 1, 33, any}, {1, 10, 2, any}, {1, 4, 2, any}, {3, 10, 2, {1, 2, 4, 5, 6}},
        {3, 10, 33, any}};
    StartLagoon();
    for (const Case& each : cases) {
        LiveopsDiceData& data = *Lagoon().Data();
        data.goldCount = each.gold, data.rollCount = each.throws, data.currentStep = each.step;
        EXPECT_EQ(DiceEvent::PossibleFaces(*Lagoon().Config(), data), each.faces)
            << each.gold << " of " << each.throws << " from " << each.step;
    }
}

TEST_F(BoardsTest, OneMilestonePerLandingThenPointPrizesBecomeEnergy) {
    StartLagoon();
    Lagoon().AddPoint(49);
    EXPECT_FALSE(Lagoon().AddPoint(0));
    EXPECT_TRUE(Lagoon().AddPoint(100));
    EXPECT_EQ(Lagoon().Data()->currentMilestone, 1) << "the second milestone is reached with the next points";
    EXPECT_TRUE(Lagoon().AddPoint(1));
    EXPECT_NEAR(Lagoon().PartOfLadder(), (2 + 30.0f / 80) / 5, 0.001f);
    EXPECT_EQ(Lagoon().PrizeAt(4), CountObject("ss_998", 30));
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(Lagoon().AddPoint(400));
    EXPECT_EQ(Lagoon().PartOfLadder(), 1);
    EXPECT_EQ(Lagoon().PrizeAt(4), CountObject("ss_000", 3));
    EXPECT_EQ(Lagoon().PrizeAt(1), CountObject("m_21", 4));
    EXPECT_EQ(Lagoon().Config()->steps[4].reward.id, "ss_998") << "the catalogue is unchanged";
}

TEST_F(BoardsTest, DoubleTapThrowsOnceAndPaysOnce) {
    StartLagoon();
    Lagoon().Data()->currentStep = 8;  // the first throw is steered to the gold cell three steps ahead: 25 energy
    Lagoon().AddThrows(2);
    OpenBoard("LiveopsDiceIcon");
    const int energy = Owned("ss_000");
    DiceBoardUI::Current()->OnClickRoll();
    DiceBoardUI::Current()->OnClickRoll();
    EXPECT_EQ(Owned("ss_000"), energy);
    Press("RewardPanel/Panel/Collect");
    AwaitThat([] { return DiceBoardUI::Current()->IsAtRest(); }, "the throw to end");
    EXPECT_EQ(Owned("ss_000"), energy + 25);
    EXPECT_EQ(Lagoon().Data()->currentStep, 11);
    EXPECT_EQ(Lagoon().Throws(), 1);
    Press("Controls/Home");
    AwaitThat([] { return !DiceBoardUI::IsOpen(); }, "the board to close");
    PassIntroduction();
    EXPECT_EQ(Owned("ss_000"), energy + 25);
    EXPECT_EQ(Pending("liveops_dice"), 0);
}

TEST_F(BoardsTest, KillDuringRollStillPaysEverythingOnce) {
    StartLagoon();
    Lagoon().AddPoint(40);
    OpenBoard("LiveopsDiceIcon");
    DiceBoardUI::Current()->RollNumber(2);  // 20 points, enough for the first milestone
    Play(1s);
    DataController::CheckSaveData(true);
    KillAndRestart();
    PassIntroduction();
    EXPECT_EQ(Lagoon().Data()->currentStep, 2);
    EXPECT_EQ(Lagoon().Data()->currentPoint, 60);
    EXPECT_EQ(Lagoon().Data()->currentMilestone, 1);
    EXPECT_EQ(Owned("ss_998"), 20);
    EXPECT_EQ(Pending("liveops_dice"), 0);
}

// In the second run the board opens by itself, and queued popups wait until it is closed.
TEST_F(BoardsTest, BoardThatEndsDuringThrowFreesPopupQueue) {
    StartLagoon();
    OpenBoard("LiveopsDiceIcon");
    Lagoon().Data()->currentStep = 35;
    DiceBoardUI::Current()->RollNumber(2);
    Play(500ms);
    LetNewsAppear(true);
    *TimeManager::alterTime += Lagoon().EndTime() - TimeManager::UnixTimeNow() + 1;
    AwaitThat([] { return !Lagoon().IsActive(); }, "the event to end");
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(Owned("m_21"), 4);
    Press("LiveopsEndPanel/Panel/Ok");
    AwaitThat([] { return !DiceBoardUI::IsOpen(); }, "the board to close");
    PassIntroduction();

    DataWrapperTutorialDialog::CompleteTutorial("tt_liveops_dice");
    Line().currentEventIndex = 2;
    Line().restartTime = 0;
    LiveopsMetaController::CheckStartNewEvent();
    DataWrapperInfo::AddExp(3000);
    AwaitThat(
        [] {
            if (DialogController::IsAnybodySpeaking()) DialogController::Instance()->CompleteDialog();
            else if (!DiceBoardUI::Current() && UIHolder::Instance()) UIHolder::Instance()->CloseAllPopups();
            return bool(DiceBoardUI::Current());
        },
        "the board to open by itself");
    DataWrapperInfo::AddExp(20000);
    Play(2s);
    EXPECT_FALSE(Exists("LevelupUI"));
    Press("Controls/Home");
    Await("LevelupUI");
    PassIntroduction();
    EXPECT_THAT(errors, testing::IsEmpty());
}

class BoardTutorialTest : public BoardsTest, public testing::WithParamInterface<bool> {};
INSTANTIATE_TEST_SUITE_P(, BoardTutorialTest, testing::Bool(), [](const auto& info) { return info.param ? "winter" : "lagoon"; });

TEST_P(BoardTutorialTest, TutorialLeadsToBoardAndFreeThrow) {
    const bool isWinter = GetParam();
    if (isWinter) StartWinter();
    else StartLagoon();
    DiceEvent& board = isWinter ? static_cast<DiceEvent&>(Winter()) : Lagoon();
    const int energy = isWinter ? 0 : 250;  // enough for no throw, or for three
    board.AddEnergy(energy);
    TutorialController::Instance()->ActivateTut(isWinter ? "tt_liveops_dice_noel" : "tt_liveops_dice");
    for (const std::string step : {"Icon", isWinter ? "Shelf" : "Ring", "Throw"}) {
        Await(step + "/Content/Spot");
        Play(1s);
        Tap(step + "/Content/Spot");
    }
    Press("RewardPanel/Panel/Collect");
    AwaitThat([] { return DiceBoardUI::Current()->IsAtRest(); }, "the throw to end");
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_EQ(board.Data()->rollCount, 1);
    EXPECT_EQ(board.Data()->currentPoint, 20);
    EXPECT_EQ(board.Data()->energyPoint, energy);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_P(BoardTutorialTest, SkippedTutorialLeavesBoardOpenWithHomeButton) {
    const bool isWinter = GetParam();
    if (isWinter) StartWinter();
    else StartLagoon();
    TutorialController::Instance()->ActivateTut(isWinter ? "tt_liveops_dice_noel" : "tt_liveops_dice");
    Await("Icon/Content/Spot");
    Play(1s);
    Tap("Icon/Content/Spot");
    Await(isWinter ? "Shelf/Content/Spot" : "Ring/Content/Spot");
    Press("SkipTutorial");
    Play(1s);
    EXPECT_TRUE(CanBeTapped(*FindByName("Controls/Home")));
}

// The queued task that marks the introduction as seen runs only after the board is closed, and the game may be closed before.
TEST_F(BoardsTest, IntroductionCountsAsSeenBeforeBoardIsLeft) {
    StartLagoon();
    std::erase(DataController::Data().tutorials, "tt_liveops_dice");
    PlayerPrefController::SkipTutorial = false;
    NewsQueue::EventStarted("liveops_dice");
    LetNewsAppear(true);
    Reader player;
    for (int second = 0; second < 60 && !DataWrapperTutorialDialog::HasTutorialPlayed("tt_liveops_dice"); ++second, Play(1s)) {
        player.ReadOn();
        EXPECT_TRUE(NewsQueue::IsIntroductionUnseen("liveops_dice"));
    }
    EXPECT_TRUE(DiceBoardUI::IsOpen());
    EXPECT_FALSE(NewsQueue::IsIntroductionUnseen("liveops_dice"));
}

// --- The winter board ---

TEST_F(BoardsTest, WinterBoardOpensFiveDaysAfterWinterGarden) {
    StartWinter(4 * aDay);
    EXPECT_FALSE(Winter().IsActive());
    EXPECT_EQ(DataWrapperLiveops::GetLineData(2)->restartTime, DataController::Data().activeGardenEvent->startTimeStamp + 5 * aDay);
    LetNewsAppear();
    Away(25h);
    *NewsQueue::pauseSeconds = 30;
    AwaitThat([] { return Winter().IsActive(); }, "the winter board to start");
    Play(10s);
    EXPECT_FALSE(DialogController::IsAnybodySpeaking()) << "the dialog waits until NewsQueue shows it";
    AwaitThat([] { return DialogController::IsAnybodySpeaking(); }, "the dialog to open");
    EXPECT_EQ(DialogController::Instance()->CurrentDialogId(), "ds_liveops_dice_noel");
    PassIntroduction();
    EXPECT_TRUE(Exists("LiveopsDiceNoelIcon"));
}

// The date lies after `LiveopsLineData::never`, a day in 2038, which must still mean "never".
TEST_F(BoardsTest, WinterBoardWaitsForWinterGarden) {
    Clock::SetUtc(*ParseUtc("2038-02-01T10:00:00Z"));
    StartGameAt({.level = 12, .quests = {"qs_cau3"}});
    Play(3s);
    EXPECT_FALSE(Winter().IsActive());
    const auto line = DataWrapperLiveops::GetLineData(2);
    EXPECT_EQ(line->restartTime, std::numeric_limits<int>::max());
    for (const int garden : {2, 3}) {
        DataController::Data().activeGardenEvent =
            std::make_shared<GardenEventState>(GardenEventState{.id = garden, .startTimeStamp = 1000, .endTimeStamp = 2000});
        MessageManager::SendMessage({QenMessageType::OnStartGardenEvent});
        EXPECT_EQ(line->restartTime, garden == 3 ? 1000 + 5 * aDay : std::numeric_limits<int>::max());
    }
}

TEST_F(BoardsTest, PointCounterChangesOnlyAfterRewardIsCollected) {
    StartWinter();
    OpenBoard("LiveopsDiceNoelIcon");
    DiceBoardUI::Current()->RollNumber(2);
    EXPECT_EQ(Winter().Data()->currentPoint, 20);
    EXPECT_EQ(TextOf("Points/Count"), "0");
    Press("RewardPanel/Panel/Collect");
    AwaitThat([] { return DiceBoardUI::Current()->IsAtRest(); }, "the throw to end");
    EXPECT_EQ(TextOf("Points/Count"), "20");
}

TEST_F(BoardsTest, MissingPointsAreSoldForGemsWhileBoardRuns) {
    StartWinter(5 * aDay + 60, {.items = {{"ss_001", 50}}});
    Winter().AddPoint(35);
    OpenBoard("LiveopsDiceNoelIcon");
    Press("Controls/Shelf");
    Press("Prize2");  // costs 40 points
    Press("ResourceMissingSingle/Panel/Buy");
    AwaitGone("ResourceMissingSingle");
    EXPECT_EQ(Owned("ss_001"), 45);
    EXPECT_EQ(Winter().Data()->currentPoint, 40);
    Press("Prize2");
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(Owned("m_23"), 8);
    EXPECT_EQ(Winter().Data()->currentPoint, 0);
    EXPECT_FALSE(Winter().ClaimMilestone(1)) << "the milestone is already claimed";

    AwaitGone("RewardPanel");
    Press("Prize1");
    Await("ResourceMissingSingle/Panel/Buy");
    *TimeManager::alterTime += Winter().EndTime() - TimeManager::UnixTimeNow();
    ResourceMissingSingle::Instance()->OnClickBuy();
    EXPECT_EQ(Owned("ss_001"), 45) << "nothing is sold after the end of the event";
}

TEST_F(BoardsTest, NextStageOpensWhenAllRewardsAreBought) {
    StartWinter();
    Winter().AddPoint(125);
    EXPECT_TRUE(Winter().CanBuyAny());
    for (const int reward : {2, 0, 1}) EXPECT_TRUE(Winter().ClaimMilestone(reward));
    EXPECT_EQ(Winter().Data()->currentMilestone, 1);
    EXPECT_TRUE(Winter().Data()->rewardClaimedInCurrentMilestone.empty());
    EXPECT_FALSE(Winter().CanBuyAny());
    EXPECT_FALSE(Winter().ClaimMilestone(0));
    const LiveopsDiceConfig::MilestoneReward& blossoms = Winter().Config()->milestones[0].rewards[2];
    EXPECT_EQ(LiveopsDiceNoelController::PrizeOf(blossoms).id, "ss_996");
    DataController::Data().activeGardenEvent->isCompleted = true;
    EXPECT_EQ(LiveopsDiceNoelController::PrizeOf(blossoms), CountObject("ss_000", 30));
}

TEST_F(BoardsTest, ThrowsReceivedEarlyAreCreditedWhenBoardStarts) {
    StartWinter(4 * aDay);
    DataWrapperItem::AddItem("ss_994", 3);
    EXPECT_EQ(Owned("ss_994"), 3);
    Away(25h);
    AwaitThat([] { return Winter().IsActive(); }, "the winter board to start");
    EXPECT_EQ(Owned("ss_994"), 0);
    EXPECT_EQ(Winter().Throws(), 3);
    DataWrapperItem::AddItem("ss_994", 2);
    EXPECT_EQ(Winter().Throws(), 5);
}

TEST_F(BoardsTest, ThrowPacksAreOnSaleFromFourthDay) {
    StartWinter(5 * aDay + 60, {.items = {{"ss_001", 39}}});
    OpenBoard("LiveopsDiceNoelIcon");
    EXPECT_FALSE(Exists("Controls/Sale"));
    EXPECT_TRUE(Winter().BuyThrows());
    EXPECT_FALSE(Winter().BuyThrows()) << "19 gems are not enough";
    EXPECT_EQ(Winter().Throws(), 5);
    Press("Controls/Home");
    Away(72h);
    PassIntroduction();
    Press("LiveopsDiceNoelIcon");
    Buy("SaleDiceNoelPopup/Panel/Board/Ground/Pack2/Buy");  // the popup opens by itself, once
    EXPECT_EQ(Winter().Throws(), 5 + 18);
    AwaitGone("SaleDiceNoelPopup");
    EXPECT_FALSE(SaleDiceNoelPopup::IsOffered());
    Away(13h);
    EXPECT_TRUE(SaleDiceNoelPopup::IsOffered());
}

TEST(LiveopsDiceConfigTest, UnplayableBoardIsRefused) {
    const auto read = [](int energy, int cells, int gold, std::string_view stage) {
        std::string text = R"({"energyToRollOnce":)" + std::to_string(energy) + R"(,"steps":[)";
        for (int i = 0; i < cells; ++i)
            text += std::string(i ? "," : "") + R"({"color":)" + (i < gold / 2 || i >= cells - (gold + 1) / 2 ? "3}" : "0}");
        return FromJson<LiveopsDiceConfig>(text + R"(],"milestones":[)" + std::string(stage) + "]}");
    };
    const std::string_view stage = R"({"rewards":[{"point":1}]})";
    EXPECT_NO_THROW(read(80, 36, 5, stage));
    EXPECT_THROW(read(0, 36, 0, stage), WrongValueError);
    EXPECT_THROW(read(80, 35, 0, stage), WrongValueError);
    EXPECT_THROW(read(80, 36, 6, stage), WrongValueError) << "also across the end of the ring";
    EXPECT_THROW(read(80, 36, 0, "{}"), WrongValueError);
}
}
