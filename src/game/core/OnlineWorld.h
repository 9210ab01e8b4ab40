// The online world as the player's data sees it: it answers what time it is, keeps a copy of the save and hears what
// the player achieves. The online front end takes the role; until then nobody answers, and the game plays on.
#pragma once

#include "backend/UpdateInfo.h"
#include "game/core/Provided.h"
#include "runtime/base/Clock.h"

class OnlineWorld {
public:
    virtual ~OnlineWorld() = default;

    // --- The clock. An answer that makes no sense calls nothing ---
    virtual void GetServerTime(std::function<void(UtcTime)> onSuccess, [[maybe_unused]] std::function<void(std::string)> onError) {
        onSuccess(Clock::UtcNow());
    }
    virtual void GetUpdate([[maybe_unused]] std::function<void(UpdateInfo)> onForcedUpdate, std::function<void()> onNothingUpdate) {
        onNothingUpdate();
    }
    virtual bool HasNetwork() { return true; }
    virtual void LogConnectionError() {}

    // --- Copies elsewhere ---
    virtual void PostData([[maybe_unused]] bool pushAllMap) {}
    // Minigames that keep their own copy fetch it, after the player's data was replaced.
    virtual void FetchMinigameData() {}
    virtual void InitializeLeaderboards() {}

    // --- What the player does. Fire and forget ---
    virtual void LogLevelStart() {}
    virtual void TrackLevelComplete() {}
    virtual void OnLevelUp([[maybe_unused]] int level) {}  // user property, attribution, leaderboards of that level, "start" log
    virtual void LogFunnelFTUE([[maybe_unused]] std::string_view action) {}
    virtual void LogTutorialComplete([[maybe_unused]] int index) {}
    virtual void StartTask([[maybe_unused]] std::string_view taskName, [[maybe_unused]] int priority) {}
    virtual void LogCurrencyEarn([[maybe_unused]] std::string_view currencyId, [[maybe_unused]] int mapId,
                                 [[maybe_unused]] std::string_view source, [[maybe_unused]] int amount,
                                 [[maybe_unused]] std::string_view group) {}
    virtual void LogCurrencySpend([[maybe_unused]] std::string_view currencyId, [[maybe_unused]] int mapId,
                                  [[maybe_unused]] std::string_view source, [[maybe_unused]] int amount) {}
    virtual void ActivatedTriggerPoint([[maybe_unused]] std::string_view triggerPoint) {}  // may bring a mail
    virtual void SetLanguage([[maybe_unused]] std::string_view code) {}
};
