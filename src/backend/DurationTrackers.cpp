#include "backend/DurationTrackers.h"

#include "runtime/base/Preferences.h"
#include "runtime/base/Run.h"

static constexpr const char* sessionKey = "session_time";
static constexpr const char* totalKey = "time_play_no_pause";
static constexpr const char* firstSessionKey = "is_first_session_time";

template<class Tracker> static Tracker& Only() {
    static PerRun<Tracker> tracker;
    return *tracker;
}
VyrLevelDuration& VyrLevelDuration::GetInstance() { return Only<VyrLevelDuration>(); }
VyrLevelMiniGameDuration& VyrLevelMiniGameDuration::GetInstance() { return Only<VyrLevelMiniGameDuration>(); }
VyrTaskQuestDuration& VyrTaskQuestDuration::GetInstance() { return Only<VyrTaskQuestDuration>(); }
DurationWatcher& DurationWatcher::GetInstance() { return Only<DurationWatcher>(); }
SingleDurationWatcher& SingleDurationWatcher::GetInstance() { return Only<SingleDurationWatcher>(); }
SceneDurationWatcher& SceneDurationWatcher::GetInstance() { return Only<SceneDurationWatcher>(); }
VyrSessionTime& VyrSessionTime::GetInstance() { return Only<VyrSessionTime>(); }
VyrTotalTimePlay& VyrTotalTimePlay::GetInstance() { return Only<VyrTotalTimePlay>(); }

static std::array<VyrDuration*, 7> All() {
    return {&VyrTotalTimePlay::GetInstance(),         &VyrTaskQuestDuration::GetInstance(), &VyrLevelDuration::GetInstance(),
            &VyrLevelMiniGameDuration::GetInstance(), &VyrSessionTime::GetInstance(),       &DurationWatcher::GetInstance(),
            &SingleDurationWatcher::GetInstance()};
}

void DurationTrackers::LoadAll() {
    for (VyrDuration* tracker : All()) tracker->OnLoadGame();
}
void DurationTrackers::OnAppPause(bool paused) {
    for (VyrDuration* tracker : All()) tracker->OnAppPause(paused);
}
void DurationTrackers::OnAppQuit() {
    for (VyrDuration* tracker : All()) tracker->OnAppQuit();
}

// --- Pauses during advertisements ---

void DurationWithAds::OpenPause() {
    timeStartPause = Clock::UtcNow();
    isMarkApplicationPause = false;
}

void DurationWithAds::CountPause() {
    if (!timeStartPause) return;
    totalPauseTime += int(std::chrono::duration<double>(Clock::UtcNow() - *timeStartPause).count());
    timeStartPause.reset();
}

void DurationWithAds::PauseTracking() {
    isMarkApplicationPause = true;
    if (isApplicationPaused) OpenPause();
}

void DurationWithAds::ResumeTracking() {
    isMarkApplicationPause = false;
    if (!isApplicationPaused) CountPause();
}

void DurationWithAds::OnAppPause(bool paused) {
    isApplicationPaused = paused;
    VyrDuration::OnAppPause(paused);
    if (paused && isMarkApplicationPause) OpenPause();
    if (!paused && !isMarkApplicationPause) CountPause();
}

// --- Session time ---

void VyrSessionTime::Restart() { GetInstance().Start(sessionKey); }

int VyrSessionTime::TakeDuration() { return GetInstance().End(sessionKey) + GetInstance().TakePauseTime(); }

bool VyrSessionTime::IsFirstSessionTime() {
    if (Preferences::Has(firstSessionKey)) return false;
    Preferences::SetInt(firstSessionKey, 0);
    return true;
}

// --- Total play time ---

int VyrTotalTimePlay::GetTotalTimePlay() { return GetInstance().GetDuration(totalKey); }

int VyrTotalTimePlay::GetDuration(std::string_view key) {
    const int seconds = VyrDuration::GetDuration(key);
    const int advertised = key == totalKey ? TakePauseTime() : 0;
    if (advertised) Set(key, float(seconds + advertised));
    return seconds + advertised;
}

void VyrTotalTimePlay::OnLoadGame() {
    VyrDuration::OnLoadGame();
    if (!Exist(totalKey)) Start(totalKey);
}
