// Measure durations for analytics: levels, tasks, the session, and the total play time since the installation.
#pragma once

#include "backend/VyrDuration.h"
#include "runtime/base/Clock.h"

class DurationTrackers {
public:
    static void LoadAll();
    static void OnAppPause(bool paused);
    static void OnAppQuit();
};

class VyrLevelDuration : public VyrDuration {
public:
    VyrLevelDuration() : VyrDuration("vyr_level_duration", VyrDurationMode::SingleKey) {}
    static VyrLevelDuration& GetInstance();
    static void StartLevel(std::string_view level) { GetInstance().Start(level); }
    static int EndLevel(std::string_view level) { return GetInstance().End(level); }
    static int GetLevelDuration(std::string_view level) { return GetInstance().GetDuration(level); }
    static void RemoveLevel(std::string_view level) { GetInstance().RemoveKey(level); }
};

class VyrLevelMiniGameDuration : public VyrDuration {
public:
    VyrLevelMiniGameDuration() : VyrDuration("vyr_level_mini_game_duration", VyrDurationMode::SingleKey) {}
    static VyrLevelMiniGameDuration& GetInstance();
    static void StartLevel(const std::string& game, const std::string& level) { GetInstance().Start(game + "_" + level); }
    static int EndLevel(const std::string& game, const std::string& level) { return GetInstance().End(game + "_" + level); }
};

class VyrTaskQuestDuration : public VyrDuration {
public:
    VyrTaskQuestDuration() : VyrDuration("vyr_task_duration", VyrDurationMode::MultipleKey) {}
    static VyrTaskQuestDuration& GetInstance();
    static void StartTask(std::string_view task) { GetInstance().Start(task); }
    static int GetTaskDuration(std::string_view task) { return GetInstance().GetDuration(task); }
    static void RemoveTask(std::string_view task) { GetInstance().RemoveKey(task); }
    static int EndTask(std::string_view task) { return GetInstance().End(task); }
};

// General stopwatches by name, stored across restarts.
class DurationWatcher : public VyrDuration {
public:
    DurationWatcher() : VyrDuration("DurationWatcher", VyrDurationMode::MultipleKey) {}
    static DurationWatcher& GetInstance();
    static void StartWatch(std::string_view name) { GetInstance().Start(name); }
    static int StopWatch(std::string_view name) { return GetInstance().End(name); }
};

// A single general stopwatch, not stored.
class SingleDurationWatcher : public VyrDuration {
public:
    SingleDurationWatcher() : VyrDuration("", VyrDurationMode::SingleKey) {}
    static SingleDurationWatcher& GetInstance();
    static bool ExistKey(std::string_view name) { return GetInstance().Exist(name); }
    static void StartWatch(std::string_view name) { GetInstance().Start(name); }
    static int StopWatch(std::string_view name) { return GetInstance().End(name); }
    static int GetCurrentDuration(std::string_view name) { return GetInstance().GetDuration(name); }
    static int GetLast() { return GetInstance().GetLastDuration(); }
};

// A single stopwatch for use by scenes, not stored.
class SceneDurationWatcher : public VyrDuration {
public:
    SceneDurationWatcher() : VyrDuration("", VyrDurationMode::SingleKey) {}
    static SceneDurationWatcher& GetInstance();
};

// Full-screen advertisements pause the game, and with it the count of play time. This class adds their time again.
class DurationWithAds : public VyrDuration {
public:
    using VyrDuration::VyrDuration;
    void PauseTracking();
    void ResumeTracking();
    void OnAppPause(bool paused) override;

protected:
    int TakePauseTime() { return std::exchange(totalPauseTime, 0); }

private:
    void OpenPause();
    void CountPause();

    bool isApplicationPaused = false;
    bool isMarkApplicationPause = false;  // the next pause belongs to an advertisement
    std::optional<UtcTime> timeStartPause;
    int totalPauseTime = 0;
};

class VyrSessionTime : public DurationWithAds {
public:
    VyrSessionTime() : DurationWithAds("", VyrDurationMode::SingleKey) {}
    static VyrSessionTime& GetInstance();
    static void Restart();
    // Returns the seconds played since the last Restart, including advertisements, and stops counting until the next Restart.
    static int TakeDuration();
    // Returns true only on the first call after the installation.
    static bool IsFirstSessionTime();
    void OnLoadGame() override { Restart(); }
};

class VyrTotalTimePlay : public DurationWithAds {
public:
    VyrTotalTimePlay() : DurationWithAds("VyrTotalTimePlay", VyrDurationMode::SingleKey) {}
    static VyrTotalTimePlay& GetInstance();
    static int GetTotalTimePlay();
    int GetDuration(std::string_view key) override;
    void OnLoadGame() override;
};
