// Fixture with the real backend client, connected to a real local service.
#pragma once

#include "backend/DomainHelper.h"
#include "backend/VyrCore.h"
#include "tests/support/LocalServices.h"
#include "tests/support/RunTest.h"

class BackendTest : public RunTest {
protected:
    BackendTest() { StartClient(); }

    VyrCore& Client() { return VyrCore::Instance(); }

    void StartClient() {
        DomainHelper::SetBuiltInHost(service.Address() + "/backend");
        Preferences::SetText("CountryCode", "VN");
        VyrCore::Create({.appId = "island", .requestTimeOut = 1});
    }
    void RestartGame() {
        Restart();
        StartClient();
    }
    // Starts the service again with the same state. It may get another port.
    void RestartService() {
        service.Start();
        DomainHelper::SetBuiltInHost(service.Address() + "/backend");
    }

    // Does what every start of the game does: fetches the configuration, then logs in.
    void LogIn() {
        bool loggedIn = false;
        const Subscription success = VyrClient::onLoginSuccess->Listen([&] { loggedIn = true; });
        Client().GetConfig([this](const ConfigResponse& config) {
            Client().SetEnvironment(config.environment);
            Client().Init();
        });
        PlayUntil([&] { return loggedIn; });
    }

    // Runs frames until the condition is true. The test fails if it is still false after `limit`.
    void PlayUntil(const std::function<bool()>& happened, std::chrono::duration<double> limit = 30s) {
        const double end = Clock::RealSeconds() + limit.count();
        while (!happened() && Clock::RealSeconds() < end) Step();
        EXPECT_TRUE(happened());
    }

    LocalServices service{folder / "service"};
};
