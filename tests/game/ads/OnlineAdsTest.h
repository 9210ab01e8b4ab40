// Base of the ad tests with the real local services and a logged-in player.
#pragma once

#include "backend/VyrCore.h"
#include "game/ads/inhouse/AdInhouseController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/OnlineConnection.h"
#include "game/online/VyrController.h"
#include "tests/game/ads/AdsTest.h"
#include "tests/support/LocalServices.h"

class OnlineAdsTest : public AdsTest {
protected:
    static constexpr const char* videoUnit = "rewarded-1";
    static constexpr const char* interstitialUnit = "interstitial-default";

    void StartOnline(const Progress& progress = {}) {
        LogIn();
        StartGameAt(progress);
    }
    void RestartOnline() {
        RunTest::Restart();
        Strings::Select("en");
        LogIn();
        StartGame();
        AwaitGone("Curtain");
    }
    void LogIn() {
        OnlineConnection::Start(service.Address());
        FirebaseServiceController::Instance()->Start([] {});
        VyrController::Instance()->Start();
        Hurry([] { return VyrCore::Instance().IsLoggedIn(); });
    }
    void WithoutCampaigns() { service.Operate("answer", "campaign", R"({"ads": []})"); }
    static AdInhousePresenter& Inhouse() { return AdInhouseController::Instance()->GetPresenter(); }

    // Plays in frames of 250 ms, or of 4 ms while a request is pending.
    void Hurry(const std::function<bool()>& done, double limit = 120) {
        for (const double end = Clock::RealSeconds() + limit; !done() && Clock::RealSeconds() < end;) Step(Http::IsBusy() ? 0.004 : 0.25);
        ASSERT_TRUE(done());
    }
    void Hurry(double seconds) {
        Hurry([end = Clock::RealSeconds() + seconds] { return Clock::RealSeconds() >= end; }, seconds + 1);
    }
    // The values of one parameter in all reported events of that name.
    std::vector<std::string> Reported(const std::string& event, const std::string& parameter) {
        std::vector<std::string> values;
        for (const Json& reported : service.Events(event)) values.push_back(reported["parameters"][parameter].AsText());
        return values;
    }

    LocalServices service{folder / "service"};
};
