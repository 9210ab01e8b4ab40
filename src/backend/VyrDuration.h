// Stopwatches in play time: seconds per key, which rest while the game is paused. Some are kept for the next run.
#pragma once

#include "runtime/base/Standard.h"

enum class VyrDurationMode { MultipleKey = 1, SingleKey = 2 };

class VyrDuration {
public:
    // Stored under `keyData`, unless that is empty.
    VyrDuration(std::string keyData, VyrDurationMode mode) : keyData(std::move(keyData)), mode(mode) {}
    virtual ~VyrDuration() = default;

    // From 0, also when it runs already. With a single key, every other one ends.
    void Start(std::string_view key);
    // Whole seconds; 0 for an unknown key.
    virtual int GetDuration(std::string_view key);
    int End(std::string_view key);
    // The same for the key that was started last.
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
        float seconds = 0;             // without the part that runs now
        std::optional<int> startedAt;  // in counted seconds
    };
    Watch* Find(std::string_view key);
    void SaveAllData();
    void Restart();

    std::string keyData;
    VyrDurationMode mode;
    std::vector<Watch> watches;
    std::string lastKey;
};
