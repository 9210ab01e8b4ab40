/*
 * Creates the client only from settings with an app id, then logs it in after the configuration
 * has arrived, because the configuration decides which environment the login goes to.
 */
#include "backend/VyrInitialization.h"

#include "backend/VyrCore.h"
#include "backend/VyrPartners.h"

void VyrInitialization::LoadSettings() {
    const auto settings = VyrSettings::LoadSettings();
    if (!settings) return LogError("Vyr Setting is not created");
    if (settings->appId.empty()) return LogError("Vyr AppId is null or empty");
    VyrCore::Create(*settings);
    if (!settings->firebaseSDKVersion.empty()) VyrPartners::SetFirebaseInfo(settings->firebaseSDKVersion);
}

void VyrInitialization::OnRuntimeInitialized() {
    VyrCore* client = VyrCore::Existing();
    if (!client || client->IsDecoy() || !client->Settings().autoInit) return;
    // A failed request delivers the default configuration, so the login starts then too.
    client->GetConfig([client](const ConfigResponse& config) {
        client->SetEnvironment(config.environment);
        client->Init();
    });
}
