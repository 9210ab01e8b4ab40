/*
 * Passes an ad's revenue to analytics, attribution and the backend, each through its own class.
 * MAXImpressionTracking calls the other three in turn, and they can also be called alone, so each
 * one applies the same test, MayReportImpression, before it sends anything.
 */
#include "game/online/partners/MAXImpressionTracking.h"

#include "backend/VyrAnalytics.h"
#include "backend/VyrClient.h"
#include "game/core/RemoteSettings.h"
#include "services/Analytics.h"
#include "services/Attribution.h"
#include "services/Service.h"

static bool MayReportImpression(const std::string& reporter, const AdInfo& info) {
    // A revenue of 0.99 is reported and 1.0 is not. An amount that is too high is dropped without
    // a message, while the disabled setting is logged.
    if (RemoteSettings::IsLogAdsEnable()) return info.revenue < 1.0;
    LogInfo("[" + reporter + "] Skip logging ad impression: IsLogAdsEnable is false");
    return false;
}

void MAXImpressionTracking::LogImpression(const AdInfo& info, const std::string& adUnitId, const ImpressionAudience& audience) {
    // The other classes test this again. Stopping here means that a disabled setting is logged
    // once for the ad, not three times.
    if (!MayReportImpression("MAXImpressionTracking", info)) return;
    FirebaseImpressionTracking::LogImpression("AppLovin", info, "USD");
    // Adjust identifies the mediation by its own source name, so this text differs from the
    // platform name used for the other two.
    AdjustImpressionTracking::LogImpression("applovin_max_sdk", info, "USD");
    VyrImpressionTracking::LogImpression("AppLovin", info, adUnitId, audience);
}

void FirebaseImpressionTracking::LogImpression(const std::string& adPlatform, const AdInfo& info, const std::string& currency) {
    if (!MayReportImpression("FirebaseImpressionTracking", info)) return;
    // The value is an amount in the given currency, so the two parameters must be changed
    // together.
    Analytics::Report("ad_impression", {{"ad_platform", adPlatform},
                                        {"ad_source", info.networkName},
                                        {"ad_unit_name", info.adUnitIdentifier},
                                        {"ad_format", info.adFormat},
                                        {"value", info.revenue},
                                        {"currency", currency}});
}

void AdjustImpressionTracking::LogImpression(const std::string& source, const AdInfo& info, const std::string& currency) {
    Attribution* attribution = Service<Attribution>::Find();
    if (!MayReportImpression("AdjustImpressionTracking", info) || !attribution) return;
    AdRevenue record{source, info.revenue, currency, info.networkName, info.adUnitIdentifier, {}, {{"ad_format", info.adFormat}}};
    // The placement keeps its default unless the ad names one, so no empty text is set in its
    // place.
    if (!info.placement.empty()) record.placement = info.placement;
    attribution->TrackAdRevenue(record);
}

void VyrImpressionTracking::PluginInfo() {
    // Without a client, nothing is sent, and this method does not try again later.
    if (VyrClient* client = VyrClient::GetInstance()) client->SendSdkInfo("log Impression", GetPluginVersion());
}

void VyrImpressionTracking::LogImpression(const std::string& adPlatform, const AdInfo& info, const std::string& adUnitId,
                                          const ImpressionAudience& audience) {
    if (!MayReportImpression("VyrImpressionTracking", info)) return;
    // The backend's tables expect the group as placement, the user type as group and the sub-group as user type.
    VyrAnalytics::AdImpressionLog(audience.targetLevel, adPlatform, info.networkName, info.adFormat, info.revenue, adUnitId, audience.group,
                                  audience.userType, audience.subGroup, "");
}
