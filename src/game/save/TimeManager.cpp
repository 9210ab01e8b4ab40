#include "game/save/TimeManager.h"

#include "game/core/Constants.h"
#include "game/core/Utils.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"

namespace {
constexpr double secondsToWaitForServer = 5;
constexpr std::int64_t longAbsence = 18000, secondsADay = 86400;
constexpr double roundingOfFrames = 0.001;  // sixty sixtieths may fall a little short of a second
constexpr std::string_view lastDaySeen = "last_day_seen";

// The last time that was accepted, and when that was on the clock that never jumps.
struct Accepted {
    double unixTime = 0;
    double steadySeconds = 0;
    bool hasInit = false;
};
PerRun<Accepted> accepted;
PerRun<Event<>> onNewDay;
PerRun<TimeManager> instance;

// The number of the midnight at its end.
std::int64_t DayOf(std::int64_t unixTime) { return Utils::GetNextDayUnixTime(unixTime) / secondsADay; }
}

TimeManager& TimeManager::Instance() { return *instance; }

std::int64_t TimeManager::UnixTimeNow() {
    if (!accepted->hasInit || *shouldUseLocalTime || *GameUtils::isTester) return *alterTime + Clock::UnixNow();
    const double now = accepted->unixTime + Clock::SteadySeconds() - accepted->steadySeconds;
    return *alterTime + std::int64_t(std::floor(now + roundingOfFrames));
}

UtcTime TimeManager::TimeNow() { return std::chrono::sys_seconds(std::chrono::seconds(UnixTimeNow())); }

bool TimeManager::IsToday(std::int64_t unixTime) { return Utils::DateOf(unixTime) == Utils::DateOf(UnixTimeNow()); }
bool TimeManager::HasInit() { return accepted->hasInit; }
std::int64_t& TimeManager::BringBackToNow(std::int64_t& stamp) { return stamp = std::min(stamp, UnixTimeNow()); }

std::int64_t TimeManager::SecondsSince(std::string_view preference) {
    const std::int64_t now = UnixTimeNow();
    if (Preferences::GetInt(preference) > now) Preferences::SetInt(preference, now);
    return now - Preferences::GetInt(preference);
}

bool TimeManager::IsLongPast(std::int64_t time) {
    constexpr std::ptrdiff_t asked = 8;
    const std::vector<int>& days = DataWrapperInfo::GetAllDayPlayed();
    const auto isLater = [then = DataWrapperInfo::DayNumber(time)](int day) { return day > then; };
    const std::ptrdiff_t known = std::min(asked, std::ssize(days));
    std::ptrdiff_t later = std::count_if(days.end() - known, days.end(), isLater);
    if (known > 0 && isLater(days.front())) later += asked - known;  // the first day counts for those that are still to come
    return later > asked / 2;
}

bool TimeManager::IsInDoubt() { return !HasInit() || IsLongPast(UnixTimeNow()); }

TimeManager::Sleep TimeManager::SleepOf(std::int64_t start) {
    const std::int64_t now = UnixTimeNow();
    if (start <= now) return Sleep::Awake;
    return start - now < secondsADay || IsInDoubt() ? Sleep::Asleep : Sleep::Early;
}

std::int64_t TimeManager::BeginningOf(std::string_view what, std::int64_t start, std::initializer_list<std::int64_t*> times) {
    constexpr int longestSleep = 7;  // days; what begins sooner wakes by itself
    const std::int64_t now = UnixTimeNow();
    if (IsInDoubt()) return std::min(start, now);  // no day counts by such a clock
    std::vector<LogValue>& sleepers = DataController::Data().asleepSince;
    if (start <= now) {
        std::erase_if(sleepers, [&](const LogValue& sleeper) { return sleeper.key == what; });
        return start;
    }
    const std::int64_t today = DayOf(now);
    int& since = LogValueOf(sleepers, what);
    if (since == 0 || since > today) since = int(today);
    const std::int64_t beginning = std::min(now, since * secondsADay);  // on the first day it has its whole time before it
    if (std::min(today - since, DayOf(start) - today) >= longestSleep) {
        for (std::int64_t* time : times) *time -= start - beginning;
        DataController::SaveData(false);
    }
    return beginning;
}

std::int64_t TimeManager::BeginningNow() {
    constexpr std::int64_t someDay = std::numeric_limits<int>::max();
    return IsInDoubt() ? someDay : UnixTimeNow();
}

void TimeManager::SubscribeNewDayEvent(const Referable* owner, std::function<void()> listener) {
    onNewDay->Add(owner, std::move(listener));
}

void TimeManager::Start() {
    Frame::OnPause().Add(this, &TimeManager::OnPause);
    SetState(State::Waiting);
    timeOut = StartRoutine(UseDeviceTimeWhenNobodyAnswers());
    playedMinutes = StartRoutine(CountPlayedMinutes());
    OnlineWorld& online = Provided<OnlineWorld>::Get();
    if (!online.HasNetwork()) return SetState(State::NoNetwork);
    const Handle self(this);
    online.GetUpdate(
        [self](const UpdateInfo& info) {
            if (self) self->CheckVersion(info);
        },
        [self] {
            if (self) self->RequestServerTime();
        });
}

void TimeManager::RequestServerTime() {
    const Handle self(this);
    Provided<OnlineWorld>::Get().GetServerTime(
        [self](UtcTime time) {
            if (self) self->UpdateTime(time);
        },
        [self](const std::string& message) {
            if (self) self->OnFailToRetrieve(message);
        });
}

Routine TimeManager::UseDeviceTimeWhenNobodyAnswers() {
    co_await RealSeconds(secondsToWaitForServer);
    while (activeSceneName() == Constants::SceneName::SPLASH) {
        if (state == State::Waiting || state == State::NoNetwork) OnFailToRetrieve("Timeout");
        co_await RealSeconds(1);
    }
}

void TimeManager::OnFailToRetrieve(const std::string& message) {
    LogError("Mirel: " + message);
    Provided<OnlineWorld>::Get().LogConnectionError();
    UpdateTime(Clock::UtcNow());
}

void TimeManager::UpdateTime(UtcTime time) {
    accepted->unixTime = Utils::ConvertToUnixTime(time);
    accepted->steadySeconds = Clock::SteadySeconds();
    if (state == State::UpdateForced) return;
    accepted->hasInit = true;
    SetState(State::Valid);
    ReturnHomeAfterLongAbsence();
    for (const RoutineHandle& routine : {timeOut, dateWatch, playedMinutes}) StopRoutine(routine);
    dateWatch = StartRoutine(WatchDate());
    playedMinutes = StartRoutine(CountPlayedMinutes());
}

void TimeManager::ReturnHomeAfterLongAbsence() {
    const std::int64_t left = std::exchange(*pauseGameTimestamp, 0);
    const bool isOnIsland = ToLower(activeSceneName()).find("map") != std::string::npos;
    if (isOnIsland && left > 0 && UnixTimeNow() - left > longAbsence) onLongAbsence();
}

// The date is kept across restarts, so that no midnight is missed.
Routine TimeManager::WatchDate() {
    while (true) {
        const std::int64_t today = DayOf(UnixTimeNow());
        const std::int64_t seen = Preferences::GetInt(lastDaySeen);
        if (seen != today) {
            Preferences::SetInt(lastDaySeen, today);
            if (seen) onNewDay->Invoke();
        }
        co_await RealSeconds(1);
    }
}

Routine TimeManager::CountPlayedMinutes() {
    while (true) {
        co_await Seconds(60);
        if (!DataController::IsLoaded()) continue;
        int& minutes = DataWrapperInfo::TotalPlayTime();
        if (Preferences::GetInt("reset_total_play_time") == 0) {
            Preferences::SetInt("reset_total_play_time", 1);
            minutes = 0;
        }
        ++minutes;
    }
}

void TimeManager::OnPause(bool paused) {
    if (paused) *pauseGameTimestamp = UnixTimeNow();
    else RequestServerTime();
}

void TimeManager::CheckVersion(const UpdateInfo& info) {
    update = info;
    SetState(State::UpdateForced);
}

void TimeManager::Reconnect() {
    if (*GameUtils::isTester) UpdateTime(Clock::UtcNow());
    else RequestServerTime();
}

void TimeManager::SetState(State next) {
    state = next;
    onStateChanged();
}
