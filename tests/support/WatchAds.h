// Ads for tests that run without the local services:
//
//     using WorkshopTest = WithAds<GameTest>;
//     StartGameAt({.level = 4});
//     StartAds();                          // until a video is ready; again after each restart
//     WatchAd("Workshop/Watch");           // taps, watches to the end, closes
//     WatchAd("Workshop/Watch", false);    // closes early
#pragma once

#include "game/ads/AdsController.h"
#include "game/online/partners/VyrMaxInitialization.h"
#include "runtime/base/Clock.h"
#include "services/Service.h"
#include "services/TestNetwork.h"

// Ad network with load results planned by the test. Without a plan, each load returns `usual`.
class ScriptedNetwork : public TestNetwork {
public:
    static ScriptedNetwork& Use() {
        Service<Mediation>::Use(std::make_unique<ScriptedNetwork>());
        VyrMaxInitialization::InitMaxSDK();
        return static_cast<ScriptedNetwork&>(*Service<Mediation>::Find());
    }

    std::map<std::string, std::deque<std::optional<TestAd>>> planned;  // next load results of each ad unit; empty: no ad
    std::optional<TestAd> usual = TestAd{.watchSeconds = 2};
    std::vector<std::pair<std::string, double>> loads;  // ad unit and game time in seconds
    std::map<std::string, std::string> parameters;      // by "unit/key"

    void Initialize(std::function<void(const SdkConfiguration&)> then) override {
        DelayInvoke([then] { then({}); });
    }
    void SetExtraParameter(const std::string& unit, const std::string& key, const std::string& value) override {
        parameters[unit + "/" + key] = value;
    }

private:
    void Fetch(AdFormat, const std::string& unit, std::function<void(std::optional<TestAd>)> then) override {
        loads.emplace_back(unit, Clock::GameSeconds());
        auto& plan = planned[unit];
        then(plan.empty() ? usual : plan.front());
        if (!plan.empty()) plan.pop_front();
    }
    void CountImpression(const AdInfo&) override {}
};

template<class Base>
class WithAds : public Base {
protected:
    ScriptedNetwork& StartAds() {
        ScriptedNetwork& network = ScriptedNetwork::Use();
        AwaitVideo();
        return network;
    }
    // Waits until a video is ready and the buttons show it.
    void AwaitVideo() {
        for (int steps = 0; steps < 60 && !AdsController::Instance()->IsRewardVideoAdsReady(); ++steps) this->Step(0.5);
        this->Step(0.3);
    }

    void WatchAd(std::string_view button, bool toTheEnd = true) {
        AwaitVideo();
        this->Tap(button);
        FinishAd(toTheEnd);
    }
    // Watches and closes an ad that was already requested.
    void FinishAd(bool toTheEnd = true) {
        this->Await("TestAd/Close");
        for (int seconds = 0; toTheEnd && seconds < 60 && !this->Exists("TestAd/Earned"); ++seconds) this->Step(1);
        this->Tap("TestAd/Close");
        this->AwaitGone("TestAd");
    }
};
