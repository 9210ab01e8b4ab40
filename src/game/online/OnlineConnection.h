// Connects the run with everything outside, and lets the player's data speak with it.
#pragma once

#include "game/core/OnlineWorld.h"

class OnlineConnection : public OnlineWorld {
public:
    // Before the first scene: connects with the services at an address or, without one, with a process of our own that
    // runs beside the game.
    static void Start(const std::string& address);
    // All services below one address, such as "http://127.0.0.1:41234". Without this call the game plays on alone.
    static void Connect(const std::string& address);
    // Starts our own process anew where it has ended.
    static void Revive();
    // Pages that answer at once where there is a connection.
    static std::vector<std::string> ConnectivityAddresses();

    void GetServerTime(std::function<void(UtcTime)> onSuccess, std::function<void(std::string)> onError) override;
    void GetUpdate(std::function<void(UpdateInfo)> onForcedUpdate, std::function<void()> onNothingUpdate) override;
    bool HasNetwork() override;
    void LogConnectionError() override;

    void PostData(bool pushAllMap) override;
    void FetchMinigameData() override;

    void LogLevelStart() override;
    void TrackLevelComplete() override;
    void OnLevelUp(int level) override;
    void LogFunnelFTUE(std::string_view action) override;
    void LogTutorialComplete(int index) override;
    void StartTask(std::string_view taskName, int priority) override;
    void LogCurrencyEarn(std::string_view currencyId, int mapId, std::string_view source, int amount, std::string_view group) override;
    void LogCurrencySpend(std::string_view currencyId, int mapId, std::string_view source, int amount) override;
    void ActivatedTriggerPoint(std::string_view triggerPoint) override;
    void SetLanguage(std::string_view code) override;
};
