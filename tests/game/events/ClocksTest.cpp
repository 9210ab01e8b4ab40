// Timed events when the system clock is wrong for one or more starts.
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/events/garden/GardenRun.h"
#include "game/liveops/line/LineEvent.h"
#include "game/offers/deepsea/DeepSeaDive.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "minigames/kit/EnergyEdition.h"
#include "minigames/kit/StartAndEndUI.h"
#include "minigames/merge/MergeEdition.h"
#include "tests/support/WithEverything.h"

namespace {
class ClocksTest : public WithEverything<GameTest> {
protected:
    // Restarts the game on this date, with the calendar that the service publishes for that month.
    void StartOn(const std::string& date, const std::string& time = "10:00:00") {
        Clock::SetUtc(*ParseUtc(date + "T" + time + "Z"));
        const std::int64_t now = Clock::UnixNow();
        const bool isTrue = date.starts_with("2026");
        for (const char* minigame : {"smash", "merge_valentine"}) ScheduleEvent(minigame, now - day / 2);
        ScheduleEvent("Album_Easter_2026_01", isTrue ? Stamp("2026-01-03T00:00:00Z") : 0, isTrue ? 28 * day : 1);
        ScheduleEvent("Album_Easter_Other", isTrue ? 0 : now - 3 * day, isTrue ? 1 : 28 * day);
        const std::string discounts = "texts/Config/ConfigMiniEventLoop.json";
        Files::Write(folder / "calendar" / discounts, Files::Read("content/" + discounts).value());
        Restart();
        RemoteSettings::Activate();
        PassIntroduction();
        Play(6s);
        PassIntroduction();
    }
    void CloseWhatIsOpen() override {
        if (StartAndEndUI::IsShowing()) StartAndEndUI::Instance()->OnClickFinishEvent();
        WithEverything::CloseWhatIsOpen();
    }

    static std::string EventOfLine() {
        const std::int64_t latest = TimeManager::UnixTimeNow() + 3 * day;
        const auto event = dynamic_cast<LineEvent*>(LiveopsMetaController::GetEventById(Line().currentEventId));
        if (!event || event->EndTime() > latest) return event ? "runs too long" : "rests";
        return (event == &Lagoon() ? std::to_string(Lagoon().Throws()) + " throws" : "the next one") +
               (Line().endTime > latest ? " asleep" : "");
    }
    static std::string Discount() { return DataWrapperMiniEvent::IsEventActive(DataWrapperMiniEvent::CurrentEventId()) ? "runs" : "rests"; }
    static std::string Album() {
        const std::string states[] = {"sleeps", "none", "runs", "over"};
        return states[std::size_t(CardAlbumRun::GetState())] + " " + std::to_string(CardCollection::GetCardCount("easter_1_1"));
    }
    static std::string Minigame(const char* name) {
        const std::string states[] = {"none", "runs", "over", "settled"};
        return states[std::size_t(Editions::Get(name).GetPhase())];
    }
    static EnergyEdition& Hammers() { return dynamic_cast<EnergyEdition&>(Editions::Get("smash")); }
    static std::string Garden() {
        const auto run = GardenRun::Active();
        return !GardenRun::HasTime(run) ? "none" : std::to_string(run->id) + " runs " + std::to_string(run->currentPoint);
    }
};

// Events that a wrong clock has ended resume, and events that it has started do not block others.
TEST_F(ClocksTest, TimedEventsSurviveStartsWithWrongClock) {
    const std::vector<std::string> starts{"2020-01-05", "2026-01-05", "2027-01-05", "2026-01-06",
                                          "2027-01-06", "2027-01-07", "2026-01-07", "2026-01-14"};
    struct Kind {
        std::string name;
        std::function<std::string()> state;
        std::vector<std::string> expected;  // after each start
    };
    const std::vector<Kind> kinds{
        {"event of the line",
         &EventOfLine,
         {"4 throws asleep", "4 throws", "the next one", "4 throws", "rests", "the next one", "4 throws", "the next one"}},
        {"discount", &Discount, {"rests", "runs", "runs", "runs", "runs", "runs", "runs", "runs"}},
        {"album", &Album, {"none 5", "runs 5", "runs 0", "runs 5", "runs 0", "runs 0", "runs 5", "runs 5"}},
        {"minigame of energy", [] { return Minigame("smash"); }, {"none", "runs", "runs", "runs", "runs", "runs", "runs", "settled"}},
        {"minigame of quests",
         [] { return Minigame("merge_valentine"); },
         {"none", "runs", "runs", "runs", "runs", "runs", "runs", "settled"}},
        {"garden", &Garden, {"none", "3 runs 70", "none", "3 runs 70", "none", "1 runs 0", "3 runs 70", "none"}},
    };
    StartWithEverything();
    CardCollection::AddCard("easter_1_1", 5);
    GardenRun::Active()->currentPoint = 70;
    Lagoon().AddThrows(4);
    DataController::SaveData(true);
    for (std::size_t i = 0; i < starts.size(); ++i) {
        StartOn(starts[i]);
        for (const Kind& kind : kinds) EXPECT_EQ(kind.state(), kind.expected[i]) << kind.name << " on " << starts[i];
    }
}

TEST_F(ClocksTest, MinigameStartedWithClockAheadDoesNotBlockCurrentOne) {
    const auto hammers = [] { return Minigame("smash") + " " + std::to_string(Hammers().Tools()); };
    StartWithEverything({});
    StartOn("2026-02-10");
    const std::string fresh = hammers();
    Hammers().AddTools(25);
    const std::string bought = hammers();
    DataController::SaveData(true);
    for (const auto& [date, expected] : {std::pair{"2026-01-06", fresh}, {"2026-01-07", fresh}, {"2026-02-09", bought}}) {
        StartOn(date);
        EXPECT_EQ(hammers(), expected) << date;
    }
}

TEST_F(ClocksTest, MinigameEndedByClockAheadPaysOnce) {
    StartWithEverything();
    dynamic_cast<MergeEdition&>(Editions::Get("merge_valentine")).AddPieces(Merge::EntityEnum::Gem, 3, 1);
    DataController::SaveData(true);
    const int gems = Owned("ss_001");
    for (const char* date : {"2027-01-05", "2026-01-06", "2026-01-14", "2026-01-15"}) StartOn(date);
    EXPECT_EQ(Owned("ss_001"), gems + 7);
}

// After a flat battery the device shows 2015. Only the island pass starts anyway, because it starts with its island.
TEST_F(ClocksTest, NoEventStartsWhileClockIsYearsBehind) {
    StartWithEverything({});
    GameData& data = DataController::Data();
    data.cardCollectionState.initTimeStamp = data.lastGardenEventEndTime = 0;
    data.unfinishedGardenEvent = std::exchange(data.activeGardenEvent, nullptr);
    data.unfinishedGardenEvent->endTimeStamp = TimeManager::UnixTimeNow();
    data.miniEventData = {};
    DataController::SaveData(true);

    const auto look = [] { return std::vector{Album(), Minigame("smash"), Minigame("merge_valentine"), Garden(), Discount()}; };
    StartOn("2015-01-01");
    EXPECT_THAT(look(), testing::ElementsAre("none 0", "none", "none", "none", "rests"));
    EXPECT_FALSE(GardenRun::Unfinished()) << "an unfinished garden would be offered for sale";
    DataWrapperQuest::InitSideQuest(3);
    DataWrapperIAP::BuyIAP("side_quest_pass_3");
    DataController::SaveData(true);
    StartOn("2026-01-06");
    EXPECT_THAT(look(), testing::ElementsAre("runs 0", "runs", "runs", "1 runs 0", "runs"));
    EXPECT_EQ(SideQuestRun(3).EndTime(), TimeManager::UnixTimeNow() + 3 * day);
    StartOn("2026-01-08");
    EXPECT_EQ(SideQuestRun(3).EndTime(), Stamp("2026-01-10T00:00:00Z"));
}

// After a long absence the current clock may be the wrong one instead, so nothing changes on the first day.
TEST_F(ClocksTest, GardenStartedWithClockAheadRestartsWithItsPoints) {
    StartWithEverything();
    GardenEventState& garden = *GardenRun::Active();
    garden.startTimeStamp += 40 * day;
    garden.endTimeStamp += 40 * day;
    garden.currentPoint = 70;
    garden.rewardsClaimed = {0};
    DataController::Data().finishedGardenEvents = {1, 2};
    DataController::Data().lastGardenEventEndTime = 0;
    DataController::SaveData(true);
    for (const auto& [date, expected] : {std::pair{"2026-01-05", "none"}, {"2026-01-06", "3 runs 70"}, {"2026-01-07", "3 runs 70"}}) {
        StartOn(date);
        EXPECT_EQ(Garden(), expected) << date;
    }
    EXPECT_THAT(GardenRun::Active()->rewardsClaimed, testing::ElementsAre(0)) << "the claimed milestone stays claimed";
}

TEST_F(ClocksTest, AlbumKeepsCardsAfterTwoWrongMonths) {
    StartWithEverything();
    CardCollection::AddCard("easter_1_1", 5);
    DataController::SaveData(true);
    for (const auto& [date, album] :
         {std::pair{"2027-01-05", "runs 0"}, {"2027-03-05", "runs 0"}, {"2026-01-06", "runs 5"}, {"2027-03-06", "runs 2"}}) {
        StartOn(date);
        EXPECT_EQ(Album(), album) << date;
        if (date == std::string("2027-03-05")) CardCollection::AddCard("easter_1_1", 2);
        DataController::SaveData(true);
    }
}

// Most of the last days played lie in 2027, which suggests that the current clock is wrong. The album resumes anyway.
TEST_F(ClocksTest, AlbumResumesAfterFiveDaysWithClockAhead) {
    StartWithEverything();
    CardCollection::AddCard("easter_1_1", 5);
    DataController::SaveData(true);
    for (const char* date : {"2027-01-05", "2027-01-06", "2027-01-07", "2027-01-08", "2027-01-09"}) StartOn(date);
    StartOn("2026-01-06");
    EXPECT_EQ(Album(), "runs 5");
}

// After a long absence the days played do not show which clock is wrong, but both dates belong to the same album.
TEST_F(ClocksTest, AlbumKeepsCardsWithClockDaysBehind) {
    StartWithEverything();
    DataWrapperInfo::GetAllDayPlayed() = {20251201};
    CardCollection::AddCard("easter_1_1", 5);
    DataController::SaveData(true);
    for (const char* date : {"2026-01-03", "2026-01-06"}) {
        StartOn(date);
        EXPECT_EQ(Album(), "runs 5") << date;
    }
}

// On the earlier date the previous event was still running, and it has ended only recently.
TEST_F(ClocksTest, LineKeepsItsEventAfterClockDaysBehind) {
    StartWithEverything();
    StartOn("2026-01-09", "12:00:00");
    const std::string event = Line().currentEventId;
    const std::int64_t end = Line().endTime;
    ASSERT_THAT(event, testing::AllOf(testing::Not(testing::IsEmpty()), testing::Ne(Lagoon().eventId)));
    StartOn("2026-01-06");
    StartOn("2026-01-09", "12:30:00");
    EXPECT_EQ(Line().currentEventId, event);
    EXPECT_EQ(Line().endTime, end);

    const int eventsBefore = Line().currentEventIndex;
    StartOn("2026-01-06");
    StartOn("2026-01-11");  // the event is over by now and pays its rewards
    EXPECT_EQ(Line().currentEventIndex, eventsBefore + 1);
}

TEST_F(ClocksTest, EventStartedWithClockAheadIsNotRepeated) {
    StartWithEverything();
    const auto play = [this](const std::string& date) {
        StartOn(date, "13:00:00");
        return Line().currentEventId;
    };
    std::vector<std::string> events{play("2026-01-06"), play("2026-01-09"), play("2026-01-06")};
    EXPECT_EQ(events[2], events[0]);
    for (const char* day : {"07", "08", "09", "10", "11", "12", "13", "14", "15", "16"})
        if (const std::string event = play("2026-01-" + std::string(day)); !event.empty() && event != events.back())
            events.push_back(event);
    events.erase(events.begin(), events.begin() + 2);
    EXPECT_THAT(events, testing::SizeIs(testing::Gt(3u)));
    EXPECT_EQ(std::set(events.begin(), events.end()).size(), events.size()) << "no event is repeated";
}

// The player has set the clock ahead day by day, to skip waiting times.
TEST_F(ClocksTest, DiscountRunsOnDaysAlreadySeenWithClockAhead) {
    StartWithEverything({});
    for (int day = 20260106; day <= 20260120; ++day) DataWrapperInfo::GetAllDayPlayed().push_back(day);
    DataController::SaveData(true);
    for (const char* date : {"2026-01-06", "2026-01-07", "2026-01-08", "2026-01-09"}) StartOn(date);
    EXPECT_EQ(Discount(), "runs");
}

// The player has set the clock ahead day by day, and back. The time of a pass bought then is counted from the end of the first
// day with the right clock.
TEST_F(ClocksTest, PassBoughtAfterDaysAheadLastsItsFullTime) {
    StartWithEverything({});
    for (const char* date : {"2026-01-06", "2026-01-07", "2026-01-08", "2026-01-09", "2026-01-10"}) StartOn(date);
    StartOn("2026-01-05", "12:00:00");
    DataWrapperQuest::InitSideQuest(3);
    DataWrapperIAP::BuyIAP("side_quest_pass_3");
    DataController::SaveData(true);
    for (const char* date : {"2026-01-06", "2026-01-07", "2026-01-08", "2026-01-09", "2026-01-10"}) {
        StartOn(date);
        const bool isFirst = date == std::string("2026-01-06");
        EXPECT_EQ(SideQuestRun(3).EndTime(), isFirst ? TimeManager::UnixTimeNow() + 3 * day : Stamp("2026-01-10T00:00:00Z")) << date;
    }
}

// The second wrong clock shows an earlier date than the one with which the events were started.
TEST_F(ClocksTest, EventsStartedWithClockAheadSurviveSecondWrongClock) {
    StartWithEverything();
    DataWrapperQuest::InitSideQuest(3);
    SideQuestRun(3).state->initTimeStamp += 30 * day;
    Lagoon().AddThrows(4);
    Line().endTime += 30 * day;
    Line().restartTime += 30 * day;
    DataController::SaveData(true);
    for (const char* date : {"2026-01-05", "2026-01-20", "2026-01-06"}) StartOn(date);
    EXPECT_EQ(EventOfLine(), "4 throws");
    EXPECT_FALSE(SideQuestRun(3).state->completed);
    EXPECT_EQ(SideQuestRun(3).EndTime(), Stamp("2026-01-09T00:00:00Z"));
}

TEST_F(ClocksTest, PassStartedOnWrongDateSeenBeforeIsNotExpired) {
    StartWithEverything({});
    DataWrapperInfo::GetAllDayPlayed() = {20150101, 20260101, 20260102, 20260103, 20260104, 20260105};
    DataController::SaveData(true);
    StartOn("2015-01-01");
    DataWrapperQuest::InitSideQuest(3);
    DataController::SaveData(true);
    StartOn("2026-01-06");
    EXPECT_EQ(SideQuestRun(3).EndTime(), TimeManager::UnixTimeNow() + 3 * day);
}

// The save was made on a device with a wrong clock, and is loaded on one whose clock was always right.
TEST_F(ClocksTest, PassFromDeviceWithWrongClockIsNotExpired) {
    StartWithEverything({});
    for (const char* date : {"2026-01-06", "2026-01-20"}) StartOn(date);
    DataWrapperQuest::InitSideQuest(3);
    SideQuestRun(3).state->initTimeStamp = TimeManager::UnixTimeNow() + 40 * day;
    DataController::ReplaceData(std::make_shared<GameData>(DataController::Data()));
    DataController::SaveAllData();
    StartOn("2026-01-21");
    EXPECT_EQ(SideQuestRun(3).EndTime(), TimeManager::UnixTimeNow() + 3 * day);
    StartOn("2026-01-23");
    EXPECT_EQ(SideQuestRun(3).EndTime(), Stamp("2026-01-25T00:00:00Z"));
}

TEST_F(ClocksTest, DiscountResumesAfterPauseWithClockAhead) {
    StartWithEverything();
    DataWrapperMiniEvent::RestartEvent(DataWrapperMiniEvent::CurrentEventId());
    const std::string bought = DataWrapperMiniEvent::CurrentEventId();
    const auto wakeOn = [this](const char* time) {
        Frame::Pause(true);
        Clock::SetUtc(*ParseUtc(time));
        Frame::Pause(false);
        Play(10s);
    };
    wakeOn("2026-01-06T10:00:00Z");
    ASSERT_NE(DataWrapperMiniEvent::CurrentEventId(), bought);
    wakeOn("2026-01-05T10:10:00Z");
    EXPECT_TRUE(DataWrapperMiniEvent::IsEventActive(bought));
}

// Progress and end times are the same again at the next start with the right clock.
TEST_F(ClocksTest, ProgressAndEndTimesSurviveStartWithWrongClock) {
    const auto until = [](std::int64_t end) { return " until " + std::to_string(end); };
    struct Kind {
        std::string name;
        std::function<std::string()> state;
    };
    const std::vector<Kind> kinds{
        {"island's pass",
         [&] {
             const SideQuestRun pass(3);
             return std::to_string(pass.state->currentMilestone) + (pass.state->completed ? " over" : until(pass.EndTime()));
         }},
        {"deep sea", [&] { return DeepSeaDive::HasActive() ? until(DeepSeaDive::EndTime()) : "over"; }},
        {"garden with bought time", [&] { return Garden() + (GardenRun::Active() ? until(GardenRun::Active()->endTimeStamp) : ""); }},
        {"album", [&] { return Album() + until(CardAlbumRun::GetTimeRemain() + TimeManager::UnixTimeNow()); }},
        {"event of the line", [&] { return EventOfLine() + until(Lagoon().EndTime()); }},
        {"discount bought back", [&] { return Discount() + until(DataWrapperMiniEvent::GetStartTime()); }},
        {"minigame", [&] { return Minigame("smash") + " " + std::to_string(Hammers().Tools()) + until(Hammers().Record().endTime); }},
    };
    StartWithEverything();
    CardCollection::AddCard("easter_1_1", 5);
    Lagoon().AddThrows(4);
    DataWrapperQuest::InitSideQuest(3);
    SideQuestRun(3).state->currentMilestone = 3;
    DataWrapperIAP::BuyIAP("side_quest_pass_3");
    StartOn("2026-01-05", "10:15:00");
    GardenRun::BuyTime();
    DataWrapperMiniEvent::RestartEvent(DataWrapperMiniEvent::CurrentEventId());
    Hammers().AddTools(25);
    DataController::SaveData(true);

    const auto look = [&] {
        std::vector<std::string> states;
        for (const Kind& kind : kinds) states.push_back(kind.state());
        return states;
    };
    const std::vector<std::string> before = look();
    EXPECT_THAT(before, testing::Each(testing::Not(testing::ContainsRegex("over|rests|sleeps|none")))) << "all events are running";
    int minute = 20;
    for (const std::string wrong : {"2020-01-05", "2026-01-02", "2027-01-05"}) {
        StartOn(wrong);
        EXPECT_EQ(Exists("SideQuest3"), wrong < "2027") << wrong;
        StartOn("2026-01-05", "10:" + std::to_string(minute++) + ":00");
        const std::vector<std::string> after = look();
        for (std::size_t i = 0; i < kinds.size(); ++i) EXPECT_EQ(after[i], before[i]) << kinds[i].name << " after " << wrong;
    }
}
}
