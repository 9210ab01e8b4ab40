/*
 * Starts a login on the first frame unless there is one already. The environment comes from the
 * configuration, so it is set in that callback, before Init.
 */
#include "debug/samples/backend/SampleLogin.h"

#include "backend/VyrCore.h"

REGISTER(SampleLogin)

void SampleLogin::LogIn() {
    VyrCore::Instance().GetConfig([](const ConfigResponse& config) {
        VyrCore::Instance().SetEnvironment(config.environment);
        VyrCore::Instance().Init();
    });
}

void SampleLogin::OnFirstFrame() {
    if (!VyrCore::Instance().IsLoggedIn()) LogIn();
}
