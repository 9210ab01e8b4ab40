#include "debug/playthrough/month/Month.h"

#include "debug/playthrough/Chores.h"
#include "debug/playthrough/month/MinigamesInTheMonth.h"
#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/events/boards/DiceBoardUI.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/gifts/calendar/DailyRewardPanel.h"
#include "game/liveops/backend/LeaderboardRewardPanel.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/kit/HudIcon.h"
#include "game/shell/popups/UIHolder.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/app/Application.h"
#include "runtime/app/ObjectQueries.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Paths.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/ui/Pointer.h"

#include <iostream>
#include <sstream>

namespace {
constexpr int mostTaps = 8;  // allowed until the player can use the island

constexpr double timeout = 400;
constexpr double secondsToArrive = 6;  // without a new window, until everything shown on arrival counts as read

std::vector<SimulatedFeature::Behaviour>& Features() {
    static std::vector<SimulatedFeature::Behaviour> features;
    return features;
}

PerRun<Reader> reader;

std::set<std::string> readWindows;                      // names and titles of all windows that the player has read
std::map<std::string, std::string> newsOf, holdingsOf;  // what was active and owned at the end of the last visit, by feature
std::optional<UtcTime> wrongClock;                      // the time at the last start, if it was wrong
int faults = 0;

std::string TimeNow() {
    const auto minute = std::chrono::floor<std::chrono::minutes>(Clock::UtcNow());
    const auto day = std::chrono::floor<std::chrono::days>(minute);
    const std::chrono::year_month_day date(day);
    char text[32];
    std::snprintf(text, sizeof text, "%02u-%02u %02d:%02d", unsigned(date.month()), unsigned(date.day()),
                  int((minute - day) / std::chrono::hours(1)), int((minute - day).count() % 60));
    return text;
}

std::istringstream GameLog() { return std::istringstream(Files::Read(Files::DataFolder() / "game.log").value_or("")); }

std::string LastTurnInQueue() {
    std::istringstream log = GameLog();
    std::string last;
    for (std::string line; std::getline(log, line);)
        if (line.starts_with("run: ")) last = line;
    return last;
}

int ErrorsInLog() {
    std::istringstream log = GameLog();
    int errors = 0;
    for (std::string line; std::getline(log, line);)
        if (line.starts_with("error:") && ++errors <= 10) std::cout << line << "\n";
    return errors;
}

// True if a reward window is open and contains nothing.
bool IsEmptyWindowOpen() {
    if (DailyRewardPanel::IsShowing() && DailyRewardPanel::Instance()->IsOpen()) return DailyRewardCalendar::CountDue() == 0;
    Handle<Popup> window = Scenes::FindFirst<RewardPanel>();
    if (!window) window = Scenes::FindFirst<LeaderboardRewardPanel>();
    if (!window || !window->IsOpen()) return false;
    return std::ranges::none_of(window->Object().GetAllInChildren<Text>(),
                                [](const auto& text) { return text->Object().name == "Amount"; });
}

bool IsAdBreak() { return AdsController::IsAdRunning() || IsShown("AdBreak/Now") || IsShown("AdBreak/Gift"); }
}

SimulatedFeature::SimulatedFeature(Behaviour behaviour) { Features().push_back(std::move(behaviour)); }

// --- Days ---

std::vector<Month::Day> Month::Plan() {
    struct Stretch {
        int days, visits;
        double minutesAVisit;
        int daysAwayThen;
    };
    constexpr Stretch stretches[] = {{14, 1, 10, 0}, {3, 3, 0, 1}, {4, 3, 0, 2},  {5, 3, 0, 5}, {4, 3, 0, 5},
                                     {4, 3, 0, 1},   {4, 3, 0, 2}, {3, 3, 0, 21}, {1, 3, 0, 0}};
    constexpr std::size_t dayOfWrongClocks = 7;
    std::vector<Day> days;
    UtcTime morning = *ParseUtc("2026-01-20T07:00:00Z");
    for (const auto& [count, visits, minutesAVisit, daysAwayThen] : stretches) {
        for (int i = 0; i < count; ++i, morning += std::chrono::days(1)) {
            days.push_back({morning, visits, minutesAVisit});
            if (days.size() != dayOfWrongClocks) continue;
            for (const char* wrong : {"2020-01-01T00:00:00Z", "2027-02-14T12:00:00Z"}) {
                days.push_back({.morning = *ParseUtc(wrong), .isClockWrong = true});
                days.push_back({.morning = days[dayOfWrongClocks - 1].morning + std::chrono::minutes(30), .onlyLooks = true});
            }
        }
        morning += std::chrono::days(daysAwayThen);
    }
    days.back().isLast = true;
    return days;
}

void Month::Live(Day day) {
    today = day;
    StartRoutine(SpendDay());
    StartRoutine(CloseAds());
}

Routine Month::SpendDay() {
    constexpr double hoursBetween[] = {1, 10};
    for (int visit = 0; visit < today.visits; ++visit) {
        if (visit > 0) {
            SimulateAbsence(hoursBetween[visit - 1] * 3600);
            co_await RealSeconds(1);
        }
        const double begin = Clock::GameSeconds();
        co_await Arrive();
        if (today.isClockWrong) break;
        ReportLosses();
        if (!today.onlyLooks) co_await PlayOn();
        co_await StayUntil(begin + today.minutesAVisit * 60);
        if (!Reader::IsIslandFree()) co_return GiveUp();
        CheckAnnouncements();
    }
    wrongClock = today.isClockWrong ? std::optional(today.morning) : std::nullopt;
    if (today.isLast) faults += ReportMissing();
    faults += ErrorsInLog();
    isOver = true;
    Application::Quit(today.isLast && faults > 0 ? 1 : 0);
}

Routine Month::Arrive() {
    co_await Until(Chores::IsIslandLoaded);
    reader->Forget();
    co_await CloseAllWindows(secondsToArrive);
    Tell();
}

Routine Month::PlayOn() {
    reader->Forget();
    co_await AdvanceStory();
    for (const auto& feature : Features()) {
        co_await CloseAllWindows();
        co_await feature.visit();
    }
    std::cout << "    during play: " << reader->Story() << std::endl;
}

// Also reads what is shown during the rest of the visit.
Routine Month::StayUntil(double end) {
    do {
        reader->Forget();
        co_await CloseAllWindows();
        if (!reader->Windows().empty()) Tell();
    } while (Clock::GameSeconds() < end);
}

void Month::Tell() {
    const bool isTooMuch = reader->Taps() > mostTaps;
    std::cout << TimeNow() << ", level " << DataWrapperInfo::Level() << ", " << reader->Taps() << " taps"
              << (isTooMuch ? " (TOO MANY): " : ": ") << reader->Story() << std::endl;
    faults += isTooMuch;
}

// A player who comes every day must be told of every event before it ends.
void Month::CheckAnnouncements() {
    for (const auto& feature : Features()) {
        if (feature.holds) holdingsOf[feature.name] = feature.holds();
        const std::string news = feature.news ? feature.news() : "";
        const std::string before = std::exchange(newsOf[feature.name], news);
        if (before == news || before.empty()) continue;
        const bool wasRead = readWindows.erase(before) > 0;
        if (wasRead || today.minutesAVisit == 0) continue;
        std::cout << "NOT ANNOUNCED: " << before << ", which has ended" << std::endl;
        ++faults;
    }
}

void Month::ReportLosses() {
    if (!wrongClock) return;
    const bool wasBehind = *wrongClock < today.morning;
    const auto compare = [&](const std::string& before, const std::string& now) {
        if (before.empty() || before == now) return;
        std::cout << "LOST after a clock that was " << (wasBehind ? "behind: " : "ahead: ") << before << "; now " << now << std::endl;
        ++faults;
    };
    for (const auto& feature : Features()) {
        if (feature.news) compare(newsOf[feature.name], feature.news());
        if (feature.holds) compare(holdingsOf[feature.name], feature.holds());
    }
}

void Month::GiveUp() {
    std::cout << "STUCK: something keeps covering the island. Last popup in the queue: " << LastTurnInQueue()
              << ", shown before: " << reader->Story() << (UIHolder::Instance()->IsUIActive() ? "" : ", the interface is hidden")
              << std::endl;
    const std::filesystem::path picture = Paths::GeneratedContent().parent_path() / "stuck.png";
    if (TryOrLog("Month", [&] { Renderer::SavePicture(picture); })) std::cout << "see " << picture.string() << std::endl;
    Application::Quit(1);
}

int Month::ReportMissing() {
    int missing = 0;
    for (const auto& feature : Features()) {
        const std::string lack = feature.missing();
        std::cout << feature.name << ": " << (lack.empty() ? "all seen" : lack) << "\n";
        missing += !lack.empty();
    }
    return missing;
}

// The progress of a regular player in one visit: a few quests, and the experience and the spent energy of all other work.
Routine Month::AdvanceStory() {
    constexpr std::string_view sideQuests = "qs_";  // one a visit
    constexpr int energyAVisit = 420, expAVisit = 900;
    const int questsAVisit = today.visits == 1 ? 10 : 5;
    DataWrapperInfo::AddExp(expAVisit);
    for (int quests = questsAVisit; quests > 0; --quests) {
        const auto row = QuestPanel::Instance()->FirstElement();
        if (!row) break;
        QuestPanel::Instance()->ForceCompleteQuest(row->Id());
        co_await CloseAllWindows();
    }
    for (const auto& quest : std::vector(DataWrapperQuest::GetAllActiveQuests()))
        if (quest->id.starts_with(sideQuests)) {
            QuestPanel::Instance()->ForceCompleteQuest(quest->id);
            co_await CloseAllWindows();
            break;
        }
    DataWrapperItem::AddItem(Constants::ID::ENERGY_ID, energyAVisit);
    DataWrapperItem::RemoveItem(Constants::ID::ENERGY_ID, energyAVisit);
}

// --- Reading and tapping ---

bool Month::ReadOn() {
    const bool isEmpty = IsEmptyWindowOpen();
    const bool hasRead = reader->ReadOn();
    if (isEmpty && hasRead) {
        std::cout << "EMPTY WINDOW: " << reader->Windows().back().name << std::endl;
        ++faults;
    }
    for (const Reader::Window& window : reader->Windows())
        if (window.taps > 0) readWindows.insert({window.name, window.title});
    return hasRead;
}

Routine Month::AMoment() {
    for (const double end = Clock::GameSeconds() + 1; Clock::GameSeconds() < end; reader->Watch()) co_await NextFrame();
}

// Ads can open at any time.
Routine Month::CloseAds() {
    for (;; co_await RealSeconds(1))
        if (Reader::IsAdShown()) ReadOn();
}

Routine Month::CloseAllWindows(double quietSeconds) {
    double quietSince = Clock::GameSeconds();
    for (const double end = quietSince + timeout; Clock::GameSeconds() < end && Clock::GameSeconds() - quietSince < quietSeconds;) {
        co_await NextFrame();
        if (Reader::IsIslandFree()) continue;
        quietSince = Clock::GameSeconds();
        if (MinigameBoard::Current()) co_await LeaveMinigame();
        else if (DiceBoardUI::Current() && DiceBoardUI::Current()->IsAtRest() && !RunningTutorial::Any()) co_await Tap("Controls/Home");
        else if (Chores::IsIslandLoaded()) {
            ReadOn();
            co_await AMoment();
        }
        quietSince = Clock::GameSeconds();
    }
}

Routine Month::Tap(std::string name) {
    constexpr double secondsToWait = 5;
    if (const auto icon = IsShown(name) ? FindByName(name)->Get<HudIcon>() : Handle<HudIcon>()) icon->BringIntoView();
    TapReadiness watch;
    const double latest = Clock::GameSeconds() + timeout;
    for (double end = Clock::GameSeconds() + secondsToWait; !watch.IsReady(name);) {
        if (IsAdBreak() || Reader::IsInDialogOrTutorial()) end = std::min(Clock::GameSeconds() + secondsToWait, latest);
        if (Clock::GameSeconds() >= end) co_return LogInfo("[Month] cannot tap " + name);
        if (Reader::IsInDialogOrTutorial() && ReadOn()) co_await AMoment();
        co_await NextFrame();
    }
    Pointer::Move(PlaceToTap(name));
    Pointer::Press();
    co_await NextFrame();
    Pointer::Release();
    co_await Seconds(1);
}

Routine Month::Drag(Vector2 from, Vector2 to) {
    constexpr int frames = 5;
    Pointer::Move(from);
    Pointer::Press();
    for (int i = 1; i <= frames; ++i) {
        co_await NextFrame();
        Pointer::Move(from + (to - from) * (float(i) / frames));
    }
    co_await NextFrame();
    Pointer::Release();
    co_await Seconds(1);
}
