// Connects the game to the outside services, and implements OnlineServices for the player's data.
#pragma once

#include "game/core/OnlineServices.h"

class OnlineConnection : public OnlineServices {
public:
    // Called before the first scene. Connects to the services at `address`. If it is empty, starts a local service
    // process that runs as long as the game.
    static void Start(const std::string& address);
    // Uses the services below one address, such as "http://127.0.0.1:41234". Without this call, the game runs offline.
    static void Connect(const std::string& address);
    // Restarts the local service process if it has ended.
    static void RestartLocalService();
    // URLs that answer at once if there is a connection.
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
