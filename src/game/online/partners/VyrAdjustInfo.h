// Starts the attribution service when the backend's configuration is there, and lets the two tell each other what they
// know: the backend learns where the player came from, the service hears those of the backend's events that the text
// "p-tracking" has a token for.
#pragma once

#include "backend/ConfigResponse.h"
#include "backend/VyrAnalytics.h"
#include "game/catalog/PartnerSettings.h"
#include "services/Attribution.h"

class VyrAdjustInfo : public Referable {
public:
    static std::string GetPluginVersion() { return "0.0.0.3"; }
    // Before the backend is asked for its configuration. Once is enough.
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
    void Send(const std::string& eventName) const;
    void SendOnce(const std::string& eventName);
    void SendCounted(const std::string& eventPrefix, std::string_view countKey);
    void SendDaily(const std::string& eventName, std::string_view dayKey) const;

    void OnAttributionChanged(const AttributionData& data);
    void LogReceipt(const AttributionReceipt& receipt, const std::string& said, const std::string& eventName) const;

    AttributionEnvironment adjustEnvironment = AttributionEnvironment::Production;
    std::map<std::string, PTrackingItem> dictPtracking;
    std::vector<std::string> eventOnlyOne;  // tokens that this device has sent, and must not again
    std::string untoldChannel;              // learnt while the login was on its way
    bool hasStarted = false;
};
