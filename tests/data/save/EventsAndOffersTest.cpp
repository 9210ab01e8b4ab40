// Timed events and paid offers, tested over their whole duration.
#include "game/core/Utils.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/events/DataWrapperLiveops.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/offers/DataWrapperPiggy.h"
#include "game/save/offers/DataWrapperProgressEnergy.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"
#include "game/save/offers/PackCatalog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/data/DataTest.h"

namespace {
struct EventsTest : DataTest {
    static void Wait(std::chrono::minutes time) { Clock::Sleep(std::chrono::duration<double>(time).count()); }
};

TEST_F(EventsTest, DiscountsRotateWithPauseBetween) {
    EXPECT_FALSE(DataWrapperMiniEvent::TryActivateEvent("reduce_energy")) << "the quest that unlocks it is not completed";
    DataWrapperQuest::CompleteQuest("q1_01");
    EXPECT_FALSE(DataWrapperMiniEvent::TryActivateEvent("reduce_gem")) << "it is not its turn";
    EXPECT_TRUE(DataWrapperMiniEvent::TryActivateEvent("reduce_energy"));
    Wait(119min);
    EXPECT_TRUE(DataWrapperMiniEvent::IsEventActive("reduce_energy"));
    Wait(1min);
    EXPECT_TRUE(DataWrapperMiniEvent::IsEventWaitingToRestart("reduce_energy"));
    Wait(10min);
    DataWrapperMiniEvent::RestartEvent("reduce_energy");
    Wait(29min);
    EXPECT_TRUE(DataWrapperMiniEvent::IsEventActive("reduce_energy"));
    Wait(1min);
    EXPECT_FALSE(DataWrapperMiniEvent::IsEventActive("reduce_energy"));
    EXPECT_FALSE(DataWrapperMiniEvent::IsEventWaitingToRestart("reduce_energy"));
    Wait(59min);
    EXPECT_FALSE(DataWrapperMiniEvent::TryActivateEvent("reduce_gem"));
    Wait(1min);
    EXPECT_TRUE(DataWrapperMiniEvent::TryActivateEvent("reduce_gem"));
    EXPECT_EQ(DataWrapperMiniEvent::GetCurrentEventLoopConfig()->id, "reduce_energy") << "the loop starts over";
}

TEST_F(EventsTest, NextEventStartsSoonerWhenCurrentOneEndsEarly) {
    const auto line = DataWrapperLiveops::GetLineData(1);
    line->currentEventIndex = 3;
    const std::int64_t start = TimeManager::UnixTimeNow();
    DataWrapperLiveops::StartEvent(1, 4320);
    EXPECT_EQ(line->currentEventId, "dice");
    EXPECT_EQ(line->restartTime, start + (4320 + 120) * 60);
    Wait(4200min);
    DataWrapperLiveops::EndEvent(1);
    EXPECT_EQ(line->restartTime, start + (4200 + 120) * 60);
    EXPECT_EQ(line->currentEventIndex, 4);
    EXPECT_EQ(DataController::Data().liveopsDatas.size(), 1u);
}

TEST_F(EventsTest, FormerRunIsDroppedOnceMostPlayedDaysAreLater) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    const auto keep = [now](const std::string& event, bool hasGivenWay) {
        EventClockGuard::Keep({event, now - 60, now, hasGivenWay, "{}"});
    };
    const auto kept = [] {
        std::vector<std::string> events;
        for (const FormerRun& run : DataController::Data().formerRuns) events.push_back(run.event);
        return events;
    };
    keep("over", false);
    keep("still to be settled", true);
    std::vector<int>& days = DataWrapperInfo::GetAllDayPlayed();
    for (int day = 0; day <= 4; ++day) days.push_back(DataWrapperInfo::DayNumber(now + day * 86400));
    keep("today", true);
    EXPECT_THAT(kept(), testing::ElementsAre("over", "still to be settled", "today"));
    days.push_back(DataWrapperInfo::DayNumber(now + 5 * 86400));
    keep("tomorrow", true);
    EXPECT_THAT(kept(), testing::ElementsAre("still to be settled", "today", "tomorrow"));
}

TEST_F(EventsTest, FormerRunIsResumedOnceDespiteLaterOtherEvents) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    for (const char* event : {"minigame", "discount", "discount", "discount", "discount"})
        EventClockGuard::Keep({event, now - 60, now + 60, false, event});
    EXPECT_EQ(EventClockGuard::TakeResumable("minigame"), "minigame");
    EXPECT_EQ(EventClockGuard::TakeResumable("minigame"), "");
}

TEST_F(EventsTest, RunStartedWithClockAheadCountsFromNextMidnight) {
    const std::int64_t begin = TimeManager::UnixTimeNow(), midnight = Utils::GetNextDayUnixTime(begin), future = begin + 30 * 86400;
    DataWrapperInfo::GetAllDayPlayed() = {20260102, 20260104};
    Wait(30 * 24h);
    EventClockGuard::NoteSession();
    Wait(-30 * 24h);
    for (int day = 0; day < 8; ++day, Wait(24h)) {
        EventClockGuard::NoteSession();
        EXPECT_EQ(EventClockGuard::EffectiveStart(future), day == 0 ? begin : midnight);
    }
}

TEST_F(EventsTest, ClockBehindOnTwoStartsDoesNotEndRun) {
    const std::int64_t begun = TimeManager::UnixTimeNow() + 30 * 86400;
    DataWrapperInfo::GetAllDayPlayed() = {DataWrapperInfo::DayNumber(begun)};
    for (int week = 0; week < 2; ++week, Wait(8 * 24h)) EXPECT_EQ(EventClockGuard::EffectiveStart(begun), TimeManager::UnixTimeNow());
}

// The clock counts as behind if most of the last eight days played are later than today. With fewer days played, the first one also counts
// for the missing ones.
TEST_F(EventsTest, EventsStartUnlessClockIsBehind) {
    DataWrapperQuest::CompleteQuest("q1_01");
    struct Player {
        std::string name;
        std::vector<int> daysPlayed;
        bool canStart;
    };
    for (const auto& [name, daysPlayed, canStart] : std::vector<Player>{
             {"new", {}, true},
             {"on the first day", {20260105}, true},
             {"back after years", {20190101, 20190102, 20260105}, true},
             {"for long, once with a clock ahead", {20260101, 20260102, 20260103, 20270101, 20260105}, true},
             {"on the fifth day, the first with a clock ahead", {20270101, 20260102, 20260103, 20260104, 20260105}, true},
             {"on the second day, after a flat battery", {20370101, 20260105}, false},
             {"for long, after a flat battery", {20370101, 20370102, 20370103, 20370104, 20370105, 20370106, 20370107, 20260105}, false},
         }) {
        DataWrapperInfo::GetAllDayPlayed() = daysPlayed;
        DataController::Data().miniEventData = {};
        EXPECT_EQ(DataWrapperMiniEvent::TryActivateEvent("reduce_energy"), canStart) << name;
        EXPECT_EQ(DataWrapperLiveops::IsPauseOver(*DataWrapperLiveops::GetLineData(1)), canStart) << name;
    }
}

TEST_F(EventsTest, CompletedQuestChecksForNewEventsOnNextFrame) {
    struct Scheduler : LiveopsScheduler::Absent {
        void CheckStartNewEvent() override { ++checks; }
        int checks = 0;
    };
    const auto scheduler = std::make_shared<Scheduler>();
    Service<LiveopsScheduler>::Use(scheduler);
    DataWrappers::Initialize(DataController::Data());
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q1_01"});
    EXPECT_EQ(scheduler->checks, 0);
    Step();
    EXPECT_EQ(scheduler->checks, 1);
}

TEST_F(EventsTest, LeaderboardMilestonesAreClaimedOnce) {
    const auto event = std::make_shared<EventState>();
    event->triggerPoint = "level5";
    event->score = 50;
    DataWrapperEvent::StartEvent(event);
    DataWrapperEvent::ClaimEventMileStone("level5", 60, 1);
    DataWrapperEvent::ClaimEventMileStone("level5", 50, 0);
    DataWrapperEvent::ClaimEventMileStone("level5", 50, 0);
    EXPECT_EQ(event->rewardsClaimed, std::vector<int>{0});
    DataWrapperEvent::CompleteEvent(event->triggerPoint);
    EXPECT_TRUE(DataWrapperEvent::IsEventCompleted("level5"));
    EXPECT_FALSE(DataWrapperEvent::GetEventState("level5"));
}

TEST_F(EventsTest, GardenShowsOnlyUnlockedVersions) {
    DataController::Data().finishedGardenEvents = {1, 3};
    DataWrappers::Initialize(DataController::Data());
    EXPECT_EQ(DataWrapperGarden::GetAllElementUnlockedVersions("g_0"), (std::vector<int>{1, 3}));
    DataWrapperGarden::ChangeElementVersion("g_0", 2);
    EXPECT_EQ(DataWrapperGarden::GetCurrentElementVersion("g_0"), 0);
    DataWrapperGarden::ChangeElementVersion("g_0", 3);
    EXPECT_EQ(DataWrapperGarden::GetCurrentElementVersion("g_0"), 3);
    EXPECT_EQ(DataWrapperGarden::GetAllUnlockObjectOfVersion(1), std::vector<std::string>{"g_0"});
}

TEST_F(EventsTest, EndedMinigameIsCompleteOnlyForItsMonth) {
    constexpr std::int64_t april = 1775500000, may = 1778600000;
    DataWrapperMinigame::EndEvent("smash", april);
    EXPECT_EQ(DataController::Data().completedMinigames, std::vector<std::string>{"smash_T4_2026"});
    EXPECT_TRUE(DataWrapperMinigame::IsMinigameComplete("smash", april));
    EXPECT_FALSE(DataWrapperMinigame::IsMinigameComplete("smash", may));
}

struct Shop : PackCatalog::Absent {
    float GetPackPriceByName(std::string_view packName) override { return packName == "starter" ? 2.5f : 0; }
    std::optional<int> GetPackAmount(std::string_view packName) override {
        return packName == "piggy_bank_4" ? std::optional(400) : std::nullopt;
    }
};

TEST_F(EventsTest, PiggyBankTierFollowsPurchases) {
    Service<PackCatalog>::Use(std::make_shared<Shop>());
    EXPECT_EQ(DataWrapperPiggy::GetPiggyTarget(), 400);
    EXPECT_FALSE(DataWrapperPiggy::HasPiggyMax());
    DataWrapperPiggy::PiggyProgress() = 400;
    EXPECT_TRUE(DataWrapperPiggy::HasPiggyMax());

    const PiggyBankState& bank = DataController::Data().piggyBankState;
    for (int i = 0; i < 3; ++i) DataWrapperPiggy::OnShow();
    EXPECT_EQ(bank.progress, 0) << "the bank is empty again";
    EXPECT_EQ(bank.tier, 3);
    EXPECT_EQ(bank.totalShow, 1);
    for (int i = 0; i < 3; ++i) DataWrapperPiggy::OnBuyPiggyBank();
    EXPECT_EQ(bank.tier, 4) << "4 is the highest tier";
}

TEST_F(EventsTest, PurchasesAddUpAndPassesCanBeBoughtAgain) {
    Service<PackCatalog>::Use(std::make_shared<Shop>());
    for (const char* pack : {"starter", "side_quest_pass_3", "starter", "side_quest_pass_3"}) DataWrapperIAP::BuyIAP(pack);
    EXPECT_FLOAT_EQ(DataWrapperIAP::GetTotalIAPBought(), 5);
    DataWrapperIAP::RenewSideQuestPack(3);
    EXPECT_TRUE(DataWrapperIAP::HasBoughtPack("side_quest_pass_3"));
    DataWrapperIAP::RenewSideQuestPack(3);
    EXPECT_FALSE(DataWrapperIAP::HasBoughtPack("side_quest_pass_3"));
}

TEST_F(EventsTest, NewSaleResetsProgressAndSurvivesClockChanges) {
    DataWrapperProgressEnergy::PackBoughtIndex() = 1;
    DataWrapperProgressEnergy::InitSale();
    EXPECT_EQ(DataWrapperProgressEnergy::PackBoughtIndex(), -1);
    EXPECT_EQ(DataWrapperProgressEnergy::GetTotalPack(), 2);
    DataController::SaveData(false);
    CloseFor(-24h);
    EXPECT_EQ(DataWrapperProgressEnergy::GetEndTimeStamp(), TimeManager::UnixTimeNow() + 3600)
        << "the end moves with a clock that was set back";
    CloseFor(24h + 1min);
    EXPECT_EQ(DataWrapperProgressEnergy::GetEndTimeStamp(), TimeManager::UnixTimeNow() + 3540)
        << "the time continues when the clock is corrected";

    DataWrapperSaleDeepSea::InitSale();
    const std::int64_t begun = DataWrapperSaleDeepSea::GetSaleInitTimeStamp();
    Wait(1min);
    DataWrapperSaleDeepSea::InitSale();
    EXPECT_EQ(DataWrapperSaleDeepSea::GetSaleInitTimeStamp(), begun);
}
}
