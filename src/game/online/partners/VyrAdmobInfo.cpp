/*
 * Reads the ad network's settings from a packaged text, adds the Android ad unit ids of
 * VyrSettings and passes both to VyrPartners. If either source yields nothing, default values take
 * its place, so the report still goes out. Exceptions end in the log and do not reach the caller.
 */
#include "game/online/partners/VyrAdmobInfo.h"

#include "backend/VyrPartners.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/base/Log.h"

void VyrAdmobInfo::SetAdmobInfo() {
    try {
        const GoogleMobileAdsInfo settings = GetGoogleMobileAdsSettingData();
        // An SDK version that is not set goes out as JSON null instead of an empty string.
        const auto orNull = [](const std::string& version) { return version.empty() ? Json() : Json(version); };
        VyrPartners::SetAdmobInfo({settings.androidAppId, VyrSettings::LoadSettings().value_or(VyrSettings()).androidAdmobUnitIds},
                                  settings.pluginVersion,
                                  Json::Object{{"pluginVersion", GetPluginVersion()},
                                               {"androidSdkVersion", orNull(settings.androidSdkVersion)},
                                               {"iosSdkVersion", orNull(settings.iosSdkVersion)}});
    } catch (const std::exception& error) {
        LogInfo(std::string("SetAdmobInfo error: ") + error.what());
    }
}

GoogleMobileAdsInfo VyrAdmobInfo::GetGoogleMobileAdsInfoFromResources() {
    LogInfo("GetGoogleMobileAdsInfoFromResources");
    try {
        const std::string text = TextAssetHolder::GetTextAssetContent("googleMobileAds");
        // Empty text returns default settings before the parser sees it, so the error below is
        // logged only when reading or parsing throws.
        if (text.empty()) return {};
        const auto settings = FromJson<GoogleMobileAdsInfo>(text);
        LogInfo("Admob AdkVersion: " + settings.pluginVersion);
        return settings;
    } catch (const std::exception& error) {
        LogError(std::string("Failed to load Google Mobile Ads setting data from googleMobileAds.json: ") + error.what());
        return {};
    }
}
