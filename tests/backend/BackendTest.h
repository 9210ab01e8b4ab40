// A player's device with the real client, and the real service on the other side.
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
    // The service comes back as another process, where the old one was.
    void RestartService() {
        service.Start();
        DomainHelper::SetBuiltInHost(service.Address() + "/backend");
    }

    // The way of every start: configuration, then login.
    void LogIn() {
        bool loggedIn = false;
        const Subscription success = VyrClient::onLoginSuccess->Listen([&] { loggedIn = true; });
        Client().GetConfig([this](const ConfigResponse& config) {
            Client().SetEnvironment(config.environment);
            Client().Init();
        });
        PlayUntil([&] { return loggedIn; });
    }

    // Plays on until something has happened, and fails the test when it does not.
    void PlayUntil(const std::function<bool()>& happened, std::chrono::duration<double> limit = 30s) {
        const double end = Clock::RealSeconds() + limit.count();
        while (!happened() && Clock::RealSeconds() < end) Step();
        EXPECT_TRUE(happened());
    }

    LocalServices service{folder / "service"};
};
