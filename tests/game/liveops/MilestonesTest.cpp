// Events with milestones: what brings points, and that each reward is paid exactly once.
#include "game/core/MessageManager.h"
#include "game/crafting/buildings/HarvestToolPanel.h"
#include "game/crafting/popup/ToolUI.h"
#include "game/liveops/line/LiveopsEndPanel.h"
#include "game/liveops/milestones/LiveopsCrafting.h"
#include "game/liveops/milestones/LiveopsExp.h"
#include "game/liveops/milestones/LiveopsExploreUI.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/island/CraftState.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/scenes/SceneController.h"
#include "tests/support/Abroad.h"
#include "tests/support/WithLiveops.h"

class MilestonesTest : public LiveopsTest {
protected:
    // Replaces the event's milestones by ones whose rewards are easy to count.
    void UseLadder(const std::string& event, const std::string& milestones) {
        const std::string path = "texts/Config/ConfigLiveops/" + event + ".json";
        const std::string text = Content::Read(path).value();
        const std::size_t at = text.find("\"milestones\"");
        ChangeContent(path, text.substr(at), "\"milestones\": " + milestones + "}");
    }
    void UseSmallLadder() {
        UseLadder("liveops_exp", R"([{"index": 0, "point": 100, "reward": {"id": "m_21", "count": "7"}},
                                     {"index": 1, "point": 50, "reward": {"id": "m_22", "count": "9"}},
                                     {"index": 2, "point": 400, "reward": {"id": "m_23", "count": "5"}}])");
    }
    static LiveopsExpController& Exp() { return LiveopsExpController::Instance(); }
    void PassTime() { Away(std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5)); }
};

TEST_F(MilestonesTest, ExperienceBringsPointsButItemsDoNot) {
    StartWith("liveops_exp");
    DataWrapperInfo::AddExp(25);
    EXPECT_EQ(Exp().Data()->currentPoint, 25);
    DataWrapperItem::AddItem("m_21", 5);
    EXPECT_EQ(Exp().Data()->currentPoint, 25);
}

TEST_F(MilestonesTest, CraftCardsShowTheirEventPointsInEveryWorkshop) {
    StartWith("liveops_craft", {.level = 12, .buildings = {{"b_04", 1}, {"b_09", 1}}});
    Press("b_04");
    for (const std::string house : {"b_04", "b_09"}) {
        Play(1.5s);
        int messages = 0;
        for (const auto& card : Scenes::FindAll<ToolUI>()) {
            if (!card->IsActive() || !Exists(card->ID() + "/EventPoints/Label")) continue;
            EXPECT_EQ(TextOf(card->ID() + "/EventPoints/Label/Text"),
                      "x" + std::to_string(LiveopsCraftingController::Instance().PointsFor(card->ID())));
            ++messages;
        }
        EXPECT_GT(messages, 1) << house;
        Tap("CraftingUI/Panel/Next");
    }
}

TEST_F(MilestonesTest, CollectedCraftIsSavedTogetherWithItsPoints) {
    StartWith("liveops_craft", {.level = 12, .buildings = {{"b_04", 1}}});
    DataWrapperTool::CraftTool("t_09");
    Away(10min);
    Play(2s);
    FindByName("b_04")->GetInChildren<HarvestToolPanel>()->OnClickHarvest();
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    EXPECT_EQ(Owned("t_09"), 1);
    EXPECT_EQ(LiveopsCraftingController::Instance().Data()->currentPoint, 15);
}

TEST_F(MilestonesTest, RepeatedTapsClaimOnlyReachedMilestones) {
    UseSmallLadder();
    StartWith("liveops_exp");
    Exp().AddPoint(160);
    Press("LiveopsExpIcon");
    Press("LiveopsExpUI/Panel/Board/Ground/Next/Way/Claim");
    LiveopsExpUI::Instance()->OnClickClaim();  // 60 points are left, enough for the next milestone
    LiveopsExpUI::Instance()->OnClickClaim();
    EXPECT_EQ(Exp().Data()->currentMilestone, 2);
    EXPECT_EQ(Exp().Data()->currentPoint, 10);
    Press("RewardPanel/Panel/Collect");
    Press("RewardPanel/Panel/Collect");
    Play(2s);
    EXPECT_EQ(Owned("m_21"), 7);
    EXPECT_EQ(Owned("m_22"), 9);
    EXPECT_EQ(Owned("m_23"), 0);
}

class MilestonesEndTest : public MilestonesTest, public testing::WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(, MilestonesEndTest, testing::Values("popup_open", "popup_closed", "game_closed", "killed"),
                         [](const auto& info) { return std::string(info.param); });

TEST_P(MilestonesEndTest, ReachedMilestonesArePaidOnceAtEnd) {
    const std::string_view where = GetParam();
    UseSmallLadder();
    StartWith("liveops_exp");
    Exp().AddPoint(160);
    if (where == "popup_open") Press("LiveopsExpIcon");
    LetNewsAppear();
    if (where == "game_closed") {
        DataController::CheckSaveData(true);
        Clock::SetUtc(Clock::UtcNow() + std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
        RunTest::Restart();
        UseSmallLadder();
        StartGame();
    } else {
        PassTime();
    }
    AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
    if (where == "killed") {  // before the end panel is shown
        DataController::CheckSaveData(true);
        Kill();
        StartGame();
    }
    PassIntroduction();
    Play(3s);
    EXPECT_EQ(Owned("m_21"), 7);
    EXPECT_EQ(Owned("m_22"), 9);
    EXPECT_EQ(Owned("m_23"), 0);
    EXPECT_EQ(Pending("liveops_exp"), 0);
}

TEST_F(MilestonesTest, EventEndedByClockAheadResumesAfterPaidMilestones) {
    UseSmallLadder();
    StartWith("liveops_exp");
    Exp().AddPoint(160);
    DataController::CheckSaveData(true);
    const UtcTime now = Clock::UtcNow();
    const std::int64_t end = Line().endTime;
    for (const auto wrong : {400 * 24h, 0h, 300 * 24h, 0h}) {
        Clock::SetUtc(now + wrong + 1h);
        RunTest::Restart();
        UseSmallLadder();
        StartGame();
        PassIntroduction();
    }
    EXPECT_EQ(Exp().Data()->currentMilestone, 2);
    EXPECT_EQ(Exp().Data()->currentPoint, 10);
    EXPECT_EQ(Exp().EndTime(), end);
    EXPECT_EQ(Owned("m_21"), 7);
    EXPECT_EQ(Owned("m_22"), 9);
}

TEST_F(MilestonesTest, RewardsPaidByReloadAreShownButNotPaidAgain) {
    UseSmallLadder();
    StartWith("liveops_exp");
    LetNewsAppear();
    Exp().AddPoint(110);
    QueueShowManager::Instance()->Show("something_else", nullptr, [] { return false; });
    Play(100ms);
    Line().endTime = TimeManager::UnixTimeNow();
    AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
    SceneController::Instance().ReloadHome();  // before the end panel is shown
    PassAllBut("LiveopsEndPanel");
    EXPECT_EQ(Owned("m_21"), 7);
    Press("LiveopsEndPanel/Panel/Ok");
    Press("RewardPanel/Panel/Collect");
    Play(2s);
    EXPECT_EQ(Owned("m_21"), 7);
}

TEST_F(MilestonesTest, LastClaimEndsEventAndIsPaidOnce) {
    UseSmallLadder();
    StartWith("liveops_exp");
    Exp().AddPoint(550);
    Press("LiveopsExpIcon");
    LetNewsAppear();
    DailyQuestPanel::hasBeenShown = true;  // keeps the panel from opening by itself
    for (int i = 0; i < 3; ++i) {
        Press("LiveopsExpUI/Panel/Board/Ground/Next/Way/Claim");
        Press("RewardPanel/Panel/Collect");
        AwaitGone("RewardPanel");
    }
    EXPECT_TRUE(Line().isComplete);
    EXPECT_EQ(Line().restartTime, Line().endTime + 480 * 60);
    Await("LiveopsEndPanel/Panel/Title/Text", "All done!");
    AwaitGone("LiveopsExpUI");
    Press("LiveopsEndPanel/Panel/Ok");
    Play(2s);
    EXPECT_FALSE(RewardPanel::IsShowing());
    EXPECT_EQ(Owned("m_23"), 5);
}

TEST_F(MilestonesTest, OpenPopupSurvivesFewerMilestones) {
    StartWith("liveops_exp");
    Exp().AddPoint(2000);
    Press("LiveopsExpIcon");
    for (int i = 0; i < 3; ++i) Exp().LevelUpMilestone();
    UseLadder("liveops_exp", R"([{"index": 0, "point": 10, "reward": {"id": "m_21", "count": "1"}}])");
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Nothing/"});  // does not exist, so the configuration stays
    EXPECT_EQ(Exp().Config()->milestones.size(), 8u);
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig});
    EXPECT_EQ(Exp().Config()->milestones.size(), 1u);
    Play(2s);
    LiveopsExpUI::Instance()->OnClickClaim();
    EXPECT_FALSE(Exp().CanClaim());
    EXPECT_TRUE(Exp().IsActive());
}

TEST_F(MilestonesTest, IconShowsPointsBeyondNextMilestone) {
    StartWith("liveops_exp");
    const int needed = Exp().CurrentMilestone()->point;
    Exp().AddPoint(3 * needed);
    EXPECT_EQ(TextOf("LiveopsExpIcon/Progress/Label"), std::to_string(3 * needed) + "/" + std::to_string(needed));
}

TEST_F(MilestonesTest, LastRewardIsCardPackWhileAlbumRuns) {
    StartWith("liveops_exp");
    const std::vector<MilestoneEvent*> ladders{&Exp(), &LiveopsCraftingController::Instance(), &LiveopsExploreController::Instance()};
    const auto endInCards = [&] {
        return std::ranges::count_if(ladders, [](const MilestoneEvent* ladder) {
            return MilestoneEvent::PrizesOf(ladder->Config()->milestones.back()).back().id == "card_pack_5";
        });
    };
    EXPECT_EQ(endInCards(), 0);
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Card/"});
    EXPECT_EQ(endInCards(), 3);
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig});
    EXPECT_EQ(endInCards(), 0);
}

TEST_F(MilestonesTest, CardPackRewardSurvivesRestartButNotReset) {
    StartWith("liveops_exp");
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Card/"});
    DataController::Data().cardCollectionState.initTimeStamp = TimeManager::UnixTimeNow();
    const auto& ladder = Exp().Config()->milestones;
    Exp().Data()->currentMilestone = int(ladder.size()) - 1;
    Exp().AddPoint(ladder.back().point);
    DataController::CheckSaveData(true);
    Clock::SetUtc(Clock::UtcNow() + std::chrono::seconds(Line().endTime - TimeManager::UnixTimeNow() + 5));
    LetNewsAppear();
    RunTest::Restart();
    StartGame();
    AwaitThat([] { return Line().currentEventId.empty(); }, "the event to end");
    PassIntroduction();
    Play(3s);
    EXPECT_EQ(Owned("card_pack_5"), 1);
    const auto lastPrize = [] { return MilestoneEvent::PrizesOf(Exp().Config()->milestones.back()).back().id; };
    EXPECT_EQ(lastPrize(), "card_pack_5");
    DataController::ResetData();
    DataWrappers::Initialize(DataController::Data());
    EXPECT_NE(lastPrize(), "card_pack_5");
}

TEST_F(MilestonesTest, ChestWithRaisedPriceOpensOnceReached) {
    StartWith("liveops_explore");
    LiveopsExploreController& exploration = LiveopsExploreController::Instance();
    exploration.AddPoint(20);
    Press("LiveopsExploreIcon");
    Play(1500ms);
    ChangeContent("texts/Config/ConfigLiveops/liveops_explore.json", R"("point": 20)", R"("point": 40)");
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig});
    Play(10s);
    EXPECT_EQ(exploration.Data()->currentMilestone, 0);
    EXPECT_FLOAT_EQ(exploration.Data()->previousPosition, 0.5f);
    exploration.AddPoint(20);
    LiveopsExploreUI::Instance()->Show();
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(exploration.Data()->currentMilestone, 1);
    EXPECT_EQ(exploration.Data()->currentPoint, 0);
}

TEST_F(MilestonesTest, TokenWithoutStepsToWalkStandsOnTrail) {
    StartWith("liveops_explore");
    LiveopsExploreController::Instance().AddPoint(10);
    Press("LiveopsExploreIcon");
    Play(8s);
    for (int i = 0; i < 2; ++i) {
        const Vector3 place = FindByName("Map/Token")->Position(), cross = FindByName("Trail/Cross1")->Position();
        EXPECT_LT(std::hypot(cross.x - place.x, cross.y - place.y), 140) << i;
        Press("LiveopsExploreUI/Panel/Close");
        AwaitGone("LiveopsExploreUI");
        Press("LiveopsExploreIcon");
        Play(2s);
    }
}

// The contents of a random box are drawn only when the player wins it.
TEST_F(MilestonesTest, ChestHidesContentsOfRandomBox) {
    StartWith("liveops_explore");
    const std::vector<CountObject> box{{"box_tool_random", 6}}, closed{{"box_tool_random", 1}};
    EXPECT_EQ(LiveopsUtils::PreviewOf(box), closed);
    EXPECT_NE(LiveopsUtils::FormatRewards(box), closed);
    const std::vector<CountObject> certain{{"ss_000", 15}, {"r_012", 1}};
    EXPECT_EQ(LiveopsUtils::PreviewOf(certain), LiveopsUtils::FormatRewards(certain));
    Press("LiveopsExploreIcon");
    Press("Chests/Chest2");
    EXPECT_EQ(TextOf("Ground/Gifts/Slots/Slot/Amount"), "1");
}

TEST_F(MilestonesTest, EndPanelScrollsMedalsThatDoNotFit) {
    StartWith("liveops_exp");
    for (const std::size_t races : {5u, 12u}) {
        const EventResult result{"Over", "These were your races.", std::vector(races, 2)};
        LiveopsEndPanel::Instance()->Show(result.ToEndedEvent("liveops_ranking_exp", false));
        Play(1s);
        const SceneObject& medals = *FindByName("LiveopsEndPanel/Panel/Medals");
        EXPECT_EQ(medals.Get<ScrollView>()->HasMore(), races > 5);
        EXPECT_LT(medals.Size().x, FindByName("LiveopsEndPanel/Panel")->Size().x);
        Press("LiveopsEndPanel/Panel/Ok");
        AwaitGone("LiveopsEndPanel");
    }
}

using MilestonesAbroadTest = Abroad<MilestonesTest>;
TEST_F(MilestonesAbroadTest, ToolboxClaimedAbroadContainsToolsMadeAtHome) {
    UseLadder("liveops_exp", R"([{"index": 0, "point": 100, "reward": {"id": "box_tool_random", "count": "6"}}])");
    StartWith("liveops_exp", {.buildings = {{"b_04", 1}}});
    SailTo(2);
    PassIntroduction();
    const auto tools = [this] { return Owned("t_01") + Owned("t_02") + Owned("t_09"); };
    const int before = tools();
    Exp().AddPoint(100);
    Press("LiveopsExpIcon");
    Press("LiveopsExpUI/Panel/Board/Ground/Next/Way/Claim");
    Press("RewardPanel/Panel/Collect");
    AwaitGone("RewardPanel");
    EXPECT_GE(tools(), before + 2);
}
