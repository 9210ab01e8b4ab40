// What runs for a time, when the clock is wrong for a start or two.
#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/events/garden/GardenRun.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "minigames/kit/StartAndEndUI.h"
#include "tests/support/WithEverything.h"

namespace {
class ClocksTest : public WithEverything<GameTest> {
protected:
    // The calendar is that of the month, as the service publishes it.
    void StartOn(const std::string& date) {
        Clock::SetUtc(*ParseUtc(date + "T10:00:00Z"));
        const std::int64_t now = Clock::UnixNow();
        const bool isTrue = date.starts_with("2026");
        for (const char* minigame : {"smash", "merge_valentine"}) Bring(minigame, now - day / 2);
        Bring("Album_Easter_2026_01", isTrue ? Stamp("2026-01-03T00:00:00Z") : 0, isTrue ? 28 * day : 1);
        Bring("Album_Easter_Other", isTrue ? 0 : now - 3 * day, isTrue ? 1 : 28 * day);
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

    static std::string Ladder() {
        const std::int64_t left = Line().endTime - TimeManager::UnixTimeNow();
        return Line().currentEventId.empty() ? "rests" : left <= 3 * day ? "runs" : "runs too long";
    }
    static std::string Discount() {
        if (!DataWrapperMiniEvent::IsEventActive(DataWrapperMiniEvent::CurrentEventId())) return "rests";
        return DataWrapperMiniEvent::GetStartTime() <= TimeManager::UnixTimeNow() ? "runs" : "runs too long";
    }
    static std::string Album() {
        const std::string states[] = {"sleeps", "none", "runs", "over"};
        return states[std::size_t(CardAlbumRun::Look())] + " " + std::to_string(CardCollection::GetCardCount("easter_1_1"));
    }
    static std::string Minigame(const char* name) {
        const std::string states[] = {"none", "sleeps", "runs", "over", "settled"};
        return states[std::size_t(Editions::Get(name).GetPhase())];
    }
    static std::string Garden() {
        if (GardenRun::IsAsleep()) return "sleeps";
        const auto run = GardenRun::Active();
        return !GardenRun::HasTime(run) ? "none" : std::to_string(run->id) + " runs " + std::to_string(run->currentPoint);
    }
};

// Whatever was begun in the future is taken back to now, or gives way after a week.
TEST_F(ClocksTest, WhatRunsForATimeOutlastsAWrongOne) {
    const std::vector<std::string> starts{"2020-01-05", "2026-01-05", "2027-01-05", "2026-01-06",
                                          "2027-01-06", "2027-01-07", "2026-01-07", "2026-01-14"};
    struct Kind {
        std::string name;
        std::function<std::string()> state;
        std::vector<std::string> expected;  // at each start
    };
    const std::vector<Kind> kinds{
        {"ladder", &Ladder, {"runs", "runs", "runs", "runs", "runs", "runs", "runs", "runs"}},
        {"discount", &Discount, {"runs", "runs", "runs", "runs", "runs", "runs", "runs", "runs"}},
        {"album", &Album, {"sleeps 5", "runs 5", "runs 0", "runs 5", "runs 0", "runs 0", "runs 5", "runs 5"}},
        {"minigame of energy", [] { return Minigame("smash"); }, {"sleeps", "runs", "runs", "sleeps", "runs", "runs", "sleeps", "none"}},
        {"minigame of quests",
         [] { return Minigame("merge_valentine"); },
         {"sleeps", "runs", "runs", "sleeps", "runs", "runs", "sleeps", "none"}},
        {"garden", &Garden, {"sleeps", "3 runs 70", "none", "3 runs 70", "none", "1 runs 0", "sleeps", "1 runs 0"}},
    };
    StartWithEverything();
    CardCollection::AddCard("easter_1_1", 5);
    GardenRun::Active()->currentPoint = 70;
    DataController::SaveData(true);
    for (std::size_t i = 0; i < starts.size(); ++i) {
        StartOn(starts[i]);
        for (const Kind& kind : kinds) EXPECT_EQ(kind.state(), kind.expected[i]) << kind.name << " on " << starts[i];
    }
}
}
