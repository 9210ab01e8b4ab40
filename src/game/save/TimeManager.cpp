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
constexpr double longAbsence = 18000;       // seconds
constexpr double roundingOfFrames = 0.001;  // 60 frames of 1/60 s may add up to slightly less than a second
constexpr std::string_view lastDaySeen = "last_day_seen";

// The last accepted time, and the steady clock's value at that moment.
struct Accepted {
    double unixTime = 0;
    double steadySeconds = 0;
    bool hasInit = false;
};
PerRun<Accepted> accepted;
PerRun<Event<>> onNewDay;

// Returns the number of the day, counted by the midnight at its end (UTC).
std::int64_t DayOf(std::int64_t unixTime) { return Utils::GetNextDayUnixTime(unixTime) / Utils::secondsADay; }
}

std::int64_t TimeManager::UnixTimeNow() {
    if (!accepted->hasInit || *shouldUseLocalTime || *GameUtils::isTester) return *alterTime + Clock::UnixNow();
    const double now = accepted->unixTime + Clock::SteadySeconds() - accepted->steadySeconds;
    return *alterTime + std::int64_t(std::floor(now + roundingOfFrames));
}

UtcTime TimeManager::TimeNow() { return std::chrono::sys_seconds(std::chrono::seconds(UnixTimeNow())); }

bool TimeManager::IsToday(std::int64_t unixTime) { return Utils::DateOf(unixTime) == Utils::DateOf(UnixTimeNow()); }
bool TimeManager::HasInit() { return accepted->hasInit; }
std::int64_t& TimeManager::ClampToNow(std::int64_t& stamp) { return stamp = std::min(stamp, UnixTimeNow()); }

std::int64_t TimeManager::SecondsSince(std::string_view preference) {
    const std::int64_t now = UnixTimeNow();
    if (Preferences::GetInt(preference) > now) Preferences::SetInt(preference, now);
    return now - Preferences::GetInt(preference);
}

void TimeManager::SubscribeNewDayEvent(const Referable* owner, std::function<void()> listener) {
    onNewDay->Add(owner, std::move(listener));
}

void TimeManager::Start() {
    Frame::OnPause().Add(this, &TimeManager::OnPause);
    SetState(State::Waiting);
    timeOut = StartRoutine(UseDeviceTimeAfterTimeout());
    playedMinutes = StartRoutine(CountPlayedMinutes());
    OnlineServices& online = Service<OnlineServices>::Get();
    if (!online.HasNetwork()) return SetState(State::NoNetwork);
    online.GetUpdate(IfAlive(this, [this](const UpdateInfo& info) { CheckVersion(info); }), IfAlive(this, [this] { RequestServerTime(); }));
}

void TimeManager::RequestServerTime() {
    Service<OnlineServices>::Get().GetServerTime(IfAlive(this, [this](UtcTime time) { UpdateTime(time); }),
                                                 IfAlive(this, [this](const std::string& message) { OnFailToRetrieve(message); }));
}

Routine TimeManager::UseDeviceTimeAfterTimeout() {
    co_await RealSeconds(secondsToWaitForServer);
    while (activeSceneName() == Constants::SceneName::SPLASH) {
        if (state == State::Waiting || state == State::NoNetwork) OnFailToRetrieve("Timeout");
        co_await RealSeconds(1);
    }
}

void TimeManager::OnFailToRetrieve(const std::string& message) {
    LogError("Mirel: " + message);
    Service<OnlineServices>::Get().LogConnectionError();
    UpdateTime(Clock::UtcNow());
}

void TimeManager::UpdateTime(UtcTime time) {
    accepted->unixTime = Utils::ConvertToUnixTime(time);
    accepted->steadySeconds = Clock::SteadySeconds();
    if (state == State::UpdateForced) return;
    accepted->hasInit = true;
    SetState(State::Valid);
    if (const std::int64_t left = std::exchange(*pauseGameTimestamp, 0); left > 0) EndAbsence(double(UnixTimeNow() - left));
    for (const RoutineHandle& routine : {timeOut, dateWatch, playedMinutes}) StopRoutine(routine);
    dateWatch = StartRoutine(WatchDate());
    playedMinutes = StartRoutine(CountPlayedMinutes());
}

void TimeManager::EndAbsence(double seconds) {
    if (seconds <= longAbsence) return;
    *pauseGameTimestamp = 0;  // `seconds` includes a pause for which the server's time has not arrived yet
    if (ToLower(activeSceneName()).find("map") != std::string::npos) onLongAbsence();
}

// The date is stored in the preferences, so that a change while the game is closed is noticed, too.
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
