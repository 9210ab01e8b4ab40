/*
 * Listens for configuration and login on creation, and loads the settings only on the first frame,
 * so the listeners are in place by then.
 */
#include "debug/samples/backend/TestSetting.h"

#include "backend/VyrClient.h"

REGISTER(TestSetting)

void TestSetting::OnCreated() {
    LogInfo("[TestSetting] created");
    VyrClient::onGetConfig->Add(this, [](ConfigResponse config) {
        // Any environment except Production is logged as Development.
        LogInfo(config.environment == Environment::Production ? "Environment: Production" : "Environment: Development");
    });
    VyrClient::onLoginSuccess->Add(this, [] { LogInfo("Login Vyr Success"); });
}

void TestSetting::OnFirstFrame() {
    LogInfo("[TestSetting] first frame");
    VyrSettings::LoadSettings();
}
