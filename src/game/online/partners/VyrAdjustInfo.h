// Starts the attribution service once the backend's configuration has arrived, and exchanges data between the two: the backend gets
// the player's install channel, and the attribution service gets the analytics events that have a token in the text "p-tracking".
#pragma once

#include "backend/ConfigResponse.h"
#include "backend/VyrAnalytics.h"
#include "game/catalog/PartnerSettings.h"
#include "services/Attribution.h"

class VyrAdjustInfo : public Referable {
public:
    static std::string GetPluginVersion() { return "0.0.0.3"; }
    // Called before the backend's configuration is requested. Further calls do nothing.
    static void Initialize();

    VyrAdjustInfo();

private:
    void LoadTable();
    void OnGetConfig(ConfigResponse config);
    void SendSdkInfo(Attribution& attribution, const AdjustSettings& settings) const;
    void StartSdk(Attribution& attribution, const AdjustSettings& settings);
    void OnLoginSuccess();

    void OnMainLevelLog(std::string level, LevelTrackingStatus status);
    void OnAdimpressionLog(std::string level, std::string adType);
    // Send an event if it has a token. The keys are those of the preferences that store the count and the day.
    void Send(const std::string& eventName) const;
    void SendOnce(const std::string& eventName);                                  // once per device
    void SendCounted(const std::string& eventPrefix, std::string_view countKey);  // adds the count to the name: "Show_reward_3"
    void SendDaily(const std::string& eventName, std::string_view dayKey) const;  // once a day

    void OnAttributionChanged(const AttributionData& data);
    void LogReceipt(const AttributionReceipt& receipt, const std::string& said, const std::string& eventName) const;

    AttributionEnvironment adjustEnvironment = AttributionEnvironment::Production;
    std::map<std::string, PTrackingItem> dictPtracking;
    std::vector<std::string> eventOnlyOne;  // tokens that may be sent only once per device, and were sent
    std::string pendingChannel;             // install channel that arrived before the login
    bool hasStarted = false;
};
