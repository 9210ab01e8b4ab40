// Mini events, which are short discounts: their effect, and how the player restarts one.
#include "game/core/Constants.h"
#include "game/core/Utils.h"
#include "game/crafting/Crafts.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/liveops/mini/MiniEventUI.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/objects/resources/SharedHarvestMineralUI.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/story/NewsQueue.h"
#include "tests/support/Abroad.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithLiveops.h"

class MiniEventTest : public LiveopsTest {
protected:
    // Starts the game with this mini event next in the loop.
    void StartWithTurnOf(int index, Progress progress = {}) {
        progress.level = std::max(progress.level, 6);
        progress.quests = {"q5_11"};
        progress.changeSave = [index](GameData& data) { data.miniEventData = {.currentIndex = index}; };
        StartGameAt(progress);
        PassIntroduction();
    }
    enum { Griller, Energy, Workshop, Gem, Kiln };
    void PassTime(std::int64_t minutes) {  // in steps of 5 minutes, because a long absence reloads the island
        for (; minutes > 0; minutes -= 5) Away(5min);
    }
};

TEST_F(MiniEventTest, DiscountLowersEnergyCostUntilItEnds) {
    StartWithTurnOf(Energy);
    EXPECT_EQ(GetReducedCost({Constants::ID::ENERGY_ID, 35}).count, 25);
    EXPECT_EQ(GetReducedCost({Constants::ID::ENERGY_ID, 10}).count, 7);
    EXPECT_EQ(GetReducedCost({Constants::ID::COIN_ID, 35}).count, 35);
    PassTime(61);
    EXPECT_EQ(GetReducedCost({Constants::ID::ENERGY_ID, 35}).count, 35);
    EXPECT_EQ(TextOf("ReduceEnergy/Label/Text"), "<color=#E42923>Over</color>");
}

TEST_F(MiniEventTest, OpenBubbleShowsFullPriceAfterDiscountEnds) {
    StartWithTurnOf(Energy);
    PassTime(55);
    Away(std::chrono::seconds(DataWrapperMiniEvent::GetStartTime() + 3600 - 3 - TimeManager::UnixTimeNow()));
    SharedHarvestMineralUI::Get().Show({.target = FindByName("b_02"), .cost = {Constants::ID::ENERGY_ID, 10}});
    EXPECT_EQ(TextOf("HarvestBubble/Bubble/Open/Amount"), "7");
    Play(6s);
    EXPECT_EQ(TextOf("HarvestBubble/Bubble/Open/Amount"), "10");
}

TEST_F(MiniEventTest, VideosLowerRestartPriceAndLastOneRestartsDiscount) {
    StartWithTurnOf(Energy, {.items = {{"ss_005", 5}, {"ss_001", 100}}});
    PassTime(61);
    Press("ReduceEnergy");
    EXPECT_EQ(TextOf("Restart/Buy/Price/Amount"), "20");
    MiniEventUI::Instance()->OnCompleteWatchAds();
    EXPECT_EQ(TextOf("Restart/Buy/Price/Amount"), "10");
    MiniEventUI::Instance()->OnCompleteWatchAds();
    EXPECT_TRUE(DataWrapperMiniEvent::IsEventActive("reduce_energy"));
    EXPECT_FALSE(Exists("MiniEventUI/Panel/Body/Restart"));
    MiniEventUI::Instance()->OnClickBuy();  // a late tap
    EXPECT_EQ(Owned("ss_001"), 100);
    Press("MiniEventUI/Panel/Body/Ok");
    PassTime(31);
    EXPECT_FALSE(Exists("ReduceEnergy"));
}

TEST_F(MiniEventTest, DiscountOpenedByPlayerIsNotAnnounced) {
    StartWithTurnOf(Energy);
    DataController::Data().unheardEvents = {"reduce_energy"};
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 600;
    Press("ReduceEnergy");
    Press("MiniEventUI/Panel/Body/Ok");
    Play(2s);
    EXPECT_FALSE(NewsQueue::IsIntroductionUnseen("reduce_energy"));
}

using MiniEventCounterTest = WithBackend<MiniEventTest>;
TEST_F(MiniEventCounterTest, PlayedTimeAndSpendingAreNotCountedAfterRestartFromExpiredIcon) {
    const auto counted = [&] {
        DataWrapperItem::RemoveItem("ss_000", 1);
        Play(16s);  // time is counted every ten seconds, and all counters are sent every five
        AwaitAnswers();
        std::set<std::string> names;
        for (const Json& event : backend.Events("counter_log"))
            for (const std::string name : {"reduce_energy_time_played", "reduce_energy_spend_energy"})
                if (event["parameters"].Find(name)) names.insert(name);
        return names;
    };
    StartWithTurnOf(Energy, {.items = {{"ss_001", 100}}});
    PassTime(61);
    Restart();
    PassIntroduction();
    LogIn();
    Press("ReduceEnergy");
    Press("Restart/Buy");
    ASSERT_TRUE(DataWrapperMiniEvent::IsEventActive("reduce_energy"));
    EXPECT_THAT(counted(), testing::IsEmpty());
    Restart();
    PassIntroduction();
    LogIn();
    EXPECT_THAT(counted(), testing::SizeIs(2));
}

using MiniEventAbroadTest = Abroad<MiniEventTest>;
TEST_F(MiniEventAbroadTest, RestartedDiscountShortensRunningCraftAtHome) {
    StartWithTurnOf(Workshop, {.items = {{"ss_001", 100}, {"m_21", 90}, {"m_22", 90}}, .buildings = {{"b_04", 2}}});
    PassTime(91);
    const auto craft = DataWrapperTool::CraftTool("t_09");
    const std::int64_t finish = DataWrapperTool::GetFinishTime(*craft), whole = finish - craft->timeStampCreate;
    SailTo(2);
    PassIntroduction();
    Press("ReduceCraft");
    Press("Restart/Buy");
    EXPECT_EQ(Owned("ss_001"), 88);
    EXPECT_EQ(DataWrapperTool::GetFinishTime(*craft), finish - whole / 2);
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    EXPECT_EQ(DataWrapperTool::GetFinishTime(*DataWrapperInfo::CurrentMap().toolStates.front()), finish - whole / 2);
}

// The workshop's level shortens crafting, too.
TEST_F(MiniEventTest, RecipeShowsActualCraftTime) {
    StartWithTurnOf(Workshop, {.items = {{"m_20", 20}}, .buildings = {{"b_04", 3}}});
    CraftingUI::Instance()->Init("b_04");
    Press("Cards/t_09");
    Play(500ms);
    const std::string shownTime = TextOf("CraftingUI/Panel/Details/Reduced");
    Drag("Cards/t_09", "Panel/Queue");
    Play(100ms);
    const std::int64_t left = Crafts::TimeLeft(*Crafts::SortedQueue("b_04").at(0));
    EXPECT_THAT(shownTime, testing::AnyOf(Utils::FormatTimeSecond(left), Utils::FormatTimeSecond(left + 1)));
}

TEST_F(MiniEventTest, LoopKeepsOrderAndPauses) {
    StartWithTurnOf(Griller);
    EXPECT_EQ(DataWrapperMiniEvent::CurrentEventId(), "reduce_craft_b_09");
    EXPECT_TRUE(Exists("ReduceCraft"));
    Restart();
    PassIntroduction();
    EXPECT_TRUE(Exists("ReduceCraft"));
    EXPECT_FALSE(Exists("ReduceEnergy"));
    Away(90min + 1190min);
    PassIntroduction();
    EXPECT_EQ(DataWrapperMiniEvent::CurrentEventId(), "reduce_craft_b_09") << "the loop is still pausing";
    Away(30min);
    Restart();
    PassIntroduction();
    EXPECT_EQ(DataWrapperMiniEvent::CurrentEventId(), "reduce_energy");
    EXPECT_TRUE(Exists("ReduceEnergy"));
    EXPECT_FALSE(Exists("ReduceCraft"));
}

// The next mini event is skipped, because it needs the third garden.
TEST_F(MiniEventTest, RestartedDiscountIsNotOfferedAgainWhenNextIsSkipped) {
    StartWithTurnOf(Kiln);
    DataWrapperMiniEvent::RestartEvent("reduce_craft_b_07");
    PassTime(46);
    for (int starts = 0; starts < 2; ++starts) {
        Restart();
        PassIntroduction();
        EXPECT_FALSE(Exists("ReduceCraft"));
    }
}

TEST_F(MiniEventTest, NextDiscountReplacesExpiredOneOnSharedIcon) {
    StartWithTurnOf(Kiln);
    EXPECT_EQ(DataWrapperMiniEvent::CurrentEventId(), "reduce_craft_b_07");
    Away(90min + 1210min);
    PassIntroduction();
    Restart();
    PassIntroduction();
    EXPECT_EQ(DataWrapperMiniEvent::CurrentEventId(), "reduce_craft_b_09");
    EXPECT_TRUE(Exists("ReduceCraft"));
}

TEST_F(MiniEventTest, TapOnOutdatedGemPriceUpdatesItInsteadOfPaying) {
    StartWithTurnOf(Gem, {.items = {{"ss_001", 500}}});
    const auto shown = [this] { return std::stoi(TextOf("Row2/Buy/Price/Amount")); };
    UpgradeHouseUI::Instance()->Init("b_02");
    Await("Row2/Buy");
    const int reduced = shown();
    RequirementRow& row = *FindByName("UpgradeHouseUI/Panel/Rows/Row2")->Get<RequirementRow>();
    DataController::Data().miniEventData.startTime -= 24 * 3600;
    row.OnClickUseGem();
    EXPECT_EQ(Owned("ss_001"), 500);
    EXPECT_GT(shown(), reduced);
    row.OnClickUseGem();
    EXPECT_TRUE(row.IsCompleted());
}
