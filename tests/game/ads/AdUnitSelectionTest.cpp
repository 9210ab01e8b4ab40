#include "game/ads/mediation/MultipleAdUnitIdMaxAdsController.h"
#include "game/ads/mediation/OneAdUnitIdMaxAdsController.h"
#include "runtime/base/Text.h"
#include "services/Service.h"
#include "tests/support/RunTest.h"

namespace {
// Fake mediation. The test decides which ads it holds, and answers its loads.
struct SilentNetwork : Mediation {
    std::set<std::string> held;
    std::vector<std::string> loads;
    std::map<std::string, std::string> parameters;

    void Initialize(std::function<void(const SdkConfiguration&)>) override {}
    std::string Version() const override { return ""; }
    void Load(AdFormat, const std::string& unit) override { loads.push_back(unit); }
    bool IsReady(AdFormat, const std::string& unit) const override { return held.contains(unit); }
    void Show(AdFormat, const std::string& unit) override { held.erase(unit); }
    void SetExtraParameter(const std::string& unit, const std::string& key, const std::string& value) override {
        parameters[unit + "/" + key] = value;
    }
};

class AdUnitsTest : public RunTest {
protected:
    static constexpr AdFormat video = AdFormat::Rewarded;

    template<class Controller> void Start(std::string_view config, const std::vector<std::string>& units) {
        Service<Mediation>::Use(std::make_unique<SilentNetwork>());
        controller = std::make_unique<Controller>();
        controller->SetMaxConfig(FromJson<MaxConfig>(config));
        controller->SetAdUnitId(video, units.back());
        controller->SetAdUnitIds(video, units);
        controller->Load(video);
    }
    static SilentNetwork& Network() { return static_cast<SilentNetwork&>(*Service<Mediation>::Find()); }

    void Fill() {
        Network().held.insert(Network().loads.back());
        controller->OnLoaded(video, Network().loads.back());
    }
    // Answers each load in turn: "x" fails; a number loads an ad, shows it, and pays so many cents. Returns the units in the
    // order in which they were loaded, with the seconds of waiting between them.
    std::string Answer(std::string_view outcomes) {
        std::string story = Network().loads.back();
        for (const std::string& outcome : Split(outcomes, ' ')) {
            const std::string unit = Network().loads.back();
            const std::size_t before = Network().loads.size();
            if (outcome == "x") controller->OnLoadFailed(video, unit);
            else {
                Fill();
                controller->Show(video, {}, {}, {});
                controller->OnRevenuePaid(video, unit, *ParseDouble(outcome) / 100);
                controller->OnHidden(video, unit);
            }
            int waited = 0;
            for (; Network().loads.size() == before && waited < 100; ++waited) {
                controller->IsReady(video);  // polling must not speed up the retry
                Step(1);
            }
            if (waited == 100) return story + " never";
            story += (waited ? " " + std::to_string(waited) + "s " : " ") + Network().loads.back();
        }
        return story;
    }

    std::unique_ptr<MaxUnitsController> controller;
};
}

TEST_F(AdUnitsTest, UnitsAreLoadedInOrderOfSelectionMode) {
    const struct {
        const char *config, *outcomes, *story;
    } cases[] = {
        // By price: first every unit once, then the one that paid best last time. Of two equal ones, the one that paid first.
        {"{}", "2 5 3 1 2 4", "C A B A B C C"},
        // A unit that fails is not tried again before prices are compared.
        {"{}", "2 x 3 3", "C A 5s B B B"},
        {R"({"selectIdMode": 1})", "1 1 1 1", "C A B C A"},
        {R"({"selectIdMode": 2})", "1 1 x 1", "C A A 5s B A"},
        {R"({"selectIdMode": 2, "highFloorLoadDefaultFirst": false})", "x x x x", "A 5s B 10s C 15s C 20s C"},
        // A unit is dropped after two failures in a row, or after its own `loadFailMax`.
        {R"({"selectIdMode": 2})", "1 x 1 x 1", "C A 5s B A 5s B B"},
        {R"({"selectIdMode": 2, "adUnitConfig": {"A": {"loadFailMax": 5}}})", "1 x 1 x 1", "C A 5s B A 5s B A"},
        // The default unit is never dropped.
        {R"({"selectIdMode": 2, "retryMaxReward": 2, "retryDelay": 1})", "x x x x x x x x", "C 1s A 2s B 3s C 4s C 5s C 6s C 6s C 6s C"},
        {R"({"delayLoadAfterHiddenSeconds": 3})", "1", "C 3s A"},
    };
    for (const auto& [config, outcomes, story] : cases) {
        Start<MultipleAdUnitIdMaxAdsController>(config, {"A", "B", "C"});
        EXPECT_EQ(Answer(outcomes), story) << config;
    }
}

TEST_F(AdUnitsTest, SingleUnitBacksOffAndStopsAfterElevenFailures) {
    Start<OneAdUnitIdMaxAdsController>("{}", {"A"});
    EXPECT_EQ(Answer("x x 1 x"), "A 5s A 10s A A 5s A");
    EXPECT_EQ(Answer("x x x x x x x x x x"), "A 10s A 15s A 20s A 25s A 30s A 30s A 30s A 30s A 30s A never");
}

TEST_F(AdUnitsTest, TimedOutOrExpiredAdReloadsAtMostEveryHalfMinute) {
    for (const bool several : {false, true}) {
        constexpr std::string_view config = R"({"selectIdMode": 2, "timeoutLoadRewardSeconds": 4})";
        if (several) Start<MultipleAdUnitIdMaxAdsController>(config, {"A"});
        else Start<OneAdUnitIdMaxAdsController>(config, {"A"});
        const auto loadsAfter = [this](double seconds) {
            Step(seconds);
            controller->IsReady(video);
            return Network().loads.size();
        };
        EXPECT_EQ(loadsAfter(3), 1u);
        EXPECT_EQ(loadsAfter(2), 2u);
        EXPECT_EQ(loadsAfter(29), 2u);
        EXPECT_EQ(loadsAfter(2), 3u);
        Fill();
        EXPECT_EQ(loadsAfter(60), 3u);
        Network().held.clear();
        EXPECT_EQ(loadsAfter(1), 4u);
    }
}

TEST_F(AdUnitsTest, FormatWithoutUnitListUsesDefaultUnit) {
    Start<MultipleAdUnitIdMaxAdsController>("{}", {"A", "B"});
    controller->SetAdUnitId(AdFormat::Interstitial, "I");
    controller->Load(AdFormat::Interstitial);
    Network().held.insert("I");
    EXPECT_TRUE(controller->IsReady(AdFormat::Interstitial));
}

TEST_F(AdUnitsTest, RetrySettingOfUnitOverridesGlobalOne) {
    Start<MultipleAdUnitIdMaxAdsController>(R"({"disableAutoRetry": true, "adUnitConfig": {"A": {"disableAutoRetry": false}}})",
                                            {"A", "B"});
    EXPECT_THAT(Network().parameters,
                testing::ElementsAre(testing::Pair("/disable_b2b_ad_unit_ids", "A,B"), testing::Pair("B/disable_auto_retries", "true")));
}
