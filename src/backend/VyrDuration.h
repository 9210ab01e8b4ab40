// Stopwatches by key, which measure play time without pauses. Some are stored for the next run.
#pragma once

#include "runtime/base/Standard.h"

enum class VyrDurationMode { MultipleKey = 1, SingleKey = 2 };

class VyrDuration {
public:
    // Stored in the preference `keyData`; not stored if that is empty.
    VyrDuration(std::string keyData, VyrDurationMode mode) : keyData(std::move(keyData)), mode(mode) {}
    virtual ~VyrDuration() = default;

    // Starts or restarts a stopwatch at 0. In the mode SingleKey, removes all others.
    void Start(std::string_view key);
    // Returns whole seconds; 0 for an unknown key.
    virtual int GetDuration(std::string_view key);
    int End(std::string_view key);
    // Ends the stopwatch that was started last. Only in the mode SingleKey.
    int GetLastDuration();
    const std::string& GetLastKey() const { return lastKey; }
    void RemoveKey(std::string_view key);
    bool Exist(std::string_view key) const;
    void ClearAll() { watches.clear(); }

    virtual void OnLoadGame();
    virtual void OnAppPause(bool paused);
    void OnAppQuit() { SaveAllData(); }

protected:
    void Set(std::string_view key, float seconds);

private:
    struct Watch {
        std::string key;
        float seconds = 0;             // before `startedAt`
        std::optional<int> startedAt;  // in seconds of VyrClient::TimeCount; empty while paused
    };
    Watch* Find(std::string_view key);
    void SaveAllData();
    void Restart();

    std::string keyData;
    VyrDurationMode mode;
    std::vector<Watch> watches;
    std::string lastKey;
};
