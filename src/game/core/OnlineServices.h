// The online services that the player's data needs: server time, copies of the save in the cloud, analytics. Implemented in game/online.
#pragma once

#include "backend/UpdateInfo.h"
#include "runtime/base/Clock.h"
#include "services/Service.h"

class OnlineServices {
public:
    class Absent;
    virtual ~OnlineServices() = default;

    // --- Time and updates. Callers need their own timeout, because sometimes neither callback is called ---
    virtual void GetServerTime(std::function<void(UtcTime)> onSuccess, std::function<void(std::string)> onError) = 0;
    virtual void GetUpdate(std::function<void(UpdateInfo)> onForcedUpdate, std::function<void()> onNothingUpdate) = 0;
    virtual bool HasNetwork() = 0;
    virtual void LogConnectionError() = 0;

    // --- Copies in the cloud ---
    // Uploads the save, if the player is signed in and has chosen a save. `pushAllMap` adds new records for islands not visited yet.
    virtual void PostData(bool pushAllMap) = 0;
    // Called just before a save from the cloud or from support replaces the player's data. Minigames then look for their own copies in the
    // cloud again.
    virtual void FetchMinigameData() = 0;

    // --- Analytics ---
    virtual void LogLevelStart() = 0;
    virtual void TrackLevelComplete() = 0;
    virtual void OnLevelUp(int level) = 0;  // reports the new level to all analytics and attribution services
    virtual void LogFunnelFTUE(std::string_view action) = 0;
    virtual void LogTutorialComplete(int index) = 0;
    virtual void StartTask(std::string_view taskName, int priority) = 0;
    virtual void LogCurrencyEarn(std::string_view currencyId, int mapId, std::string_view source, int amount, std::string_view group) = 0;
    virtual void LogCurrencySpend(std::string_view currencyId, int mapId, std::string_view source, int amount) = 0;
    virtual void ActivatedTriggerPoint(std::string_view triggerPoint) = 0;  // the backend may answer with a mail
    virtual void SetLanguage(std::string_view code) = 0;
};

// Used when there is no implementation: the game runs offline, with the device's clock.
class OnlineServices::Absent : public OnlineServices {
public:
    void GetServerTime(std::function<void(UtcTime)> onSuccess, std::function<void(std::string)>) override { onSuccess(Clock::UtcNow()); }
    void GetUpdate(std::function<void(UpdateInfo)>, std::function<void()> onNothingUpdate) override { onNothingUpdate(); }
    bool HasNetwork() override { return true; }
    void LogConnectionError() override {}
    void PostData(bool) override {}
    void FetchMinigameData() override {}
    void LogLevelStart() override {}
    void TrackLevelComplete() override {}
    void OnLevelUp(int) override {}
    void LogFunnelFTUE(std::string_view) override {}
    void LogTutorialComplete(int) override {}
    void StartTask(std::string_view, int) override {}
    void LogCurrencyEarn(std::string_view, int, std::string_view, int, std::string_view) override {}
    void LogCurrencySpend(std::string_view, int, std::string_view, int) override {}
    void ActivatedTriggerPoint(std::string_view) override {}
    void SetLanguage(std::string_view) override {}
};
