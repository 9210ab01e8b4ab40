#include "backend/VyrInitialization.h"

#include "backend/VyrAnalytics.h"
#include "backend/VyrCore.h"

void VyrInitialization::LoadSettings() {
    const auto settings = VyrSettings::LoadSettings();
    if (!settings) return LogError("Vyr Setting is not created");
    if (settings->appId.empty()) return LogError("Vyr AppId is null or empty");
    VyrCore& client = VyrCore::Create(*settings);
    if (!settings->firebaseSDKVersion.empty()) client.SendSdkInfo("firebaseSdk", settings->firebaseSDKVersion);
    VyrAnalytics::AppLaunchLog();
}

void VyrInitialization::OnRuntimeInitialized() {
    VyrCore* client = VyrCore::Existing();
    if (!client || client->IsDecoy() || !client->Settings().autoInit) return;
    client->GetConfig([client](const ConfigResponse& config) {
        client->SetEnvironment(config.environment);
        client->Init();
    });
}
