#include "game/ads/requests/AdOuthousePresenter.h"
#include "game/save/DataController.h"
#include "tests/game/ads/OnlineAdsTest.h"

using SourcesTest = OnlineAdsTest;
using testing::ElementsAre;

TEST_F(SourcesTest, InhouseVideoIsReportedAndItsReplacementSurvivesRestart) {
    StartOnline();
    Hurry([] { return Inhouse().IsVideoRewardAdsReady(); });
    PlaceButton("energy");
    Tap("Offer");
    Hurry([this] { return TextOf("VideoAd/Countdown") == "15"; });
    Hurry([this] { return TextOf("VideoAd/Countdown") == "1"; });
    EXPECT_FALSE(Exists("VideoAd/Close"));
    EXPECT_EQ(rewards, 0);
    Hurry([this] { return Exists("VideoAd/Close"); });
    Tap("VideoAd/Install");
    Tap("VideoAd/Close");
    Hurry(1.0);
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(service.Operate("impressions", "inhouse"),
              "{\"campId\":\"comet_kitchen\",\"act\":1,\"type\":7}\n{\"campId\":\"comet_kitchen\",\"act\":2,\"type\":7}\n");

    WithoutCampaigns();
    RestartOnline();
    EXPECT_TRUE(Inhouse().IsVideoRewardAdsReady());
    EXPECT_EQ(Ads().GetAdsCount("energy"), 1);
    EXPECT_GT(Ads().GetAdsCooldownSecond("energy"), 800);
    Http::SetReachable([] { return false; });
    EXPECT_FALSE(Inhouse().IsVideoRewardAdsReady());
}

TEST_F(SourcesTest, BackendChoosesSourceAndOtherOneIsFallback) {
    StartOnline();
    const auto shownAfter = [this](const std::function<void()>& order) {
        Hurry(3.0);
        order();
        Ads().ShowInterstitial({}, {}, {});
        Hurry([this] { return Exists("TestAd/Close") || Exists("PictureAd/Close"); });
        const std::string shown = Exists("TestAd") ? "TestAd" : "PictureAd";
        Await(shown + "/Close");
        Tap(shown + "/Close");
        AwaitGone(shown);
        return shown;
    };
    EXPECT_EQ(shownAfter([] {}), "PictureAd");
    EXPECT_EQ(shownAfter([this] { service.Operate("reply", "/backend/api/ads/getAdSource", "200", "who knows"); }), "TestAd");
    EXPECT_EQ(shownAfter([this] {
                  service.Operate("ad-source", "1");
                  service.Operate("ad-unit", interstitialUnit, R"({"loads": ["none"]})");
              }),
              "TestAd");
    EXPECT_EQ(shownAfter([] {}), "PictureAd");
    EXPECT_EQ(DataController::Data().adsFullRewardCount, 4);
}

TEST_F(SourcesTest, RemoteSwitchDisablesInhouseSource) {
    service.Operate("set", "ads_in_house", "false");
    service.Operate("ad-unit", videoUnit, R"({"loads": ["none"]})");
    StartOnline();
    Hurry([] { return Inhouse().IsVideoRewardAdsReady(); });
    Hurry(2.0);
    EXPECT_FALSE(Ads().IsRewardVideoAdsReady());
}

TEST_F(SourcesTest, CampaignCannotWriteOrReadFilesOutsideItsFolder) {
    const std::string file = service.Address() + "/backend/creatives/otter_reef_icon.png";
    const auto creative = [](int type, const std::string& name, const std::string& url) {
        return Json(Json::Object{{"type", type}, {"name", name}, {"url", url}});
    };
    const Json::Array ads{creative(7, "../data.dat", file),
                          creative(7, "../new.dat", file),
                          creative(7, (folder / "far.dat").string(), file),
                          creative(5, "secret", "file:///etc/passwd"),
                          creative(5, "lost.png", file + "x"),
                          creative(1, "fine.png", file)};
    service.Operate("answer", "campaign", Json(Json::Object{{"ads", ads}}).ToText());
    StartOnline({.items = {{"ss_001", 77}}});
    DataController::SaveAllData();
    RestartOnline();
    Hurry([] { return Inhouse().HasInStock(VyrAdsType::Icon); });
    Hurry(1.0);

    EXPECT_FALSE(Inhouse().IsVideoRewardAdsReady());
    EXPECT_FALSE(Inhouse().IsInterstitialAdsReady());
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / "new.dat"));
    EXPECT_FALSE(std::filesystem::exists(folder / "far.dat"));
    RestartOnline();
    EXPECT_EQ(Owned("ss_001"), 77);
}

TEST_F(SourcesTest, FullFolderIsClearedAndRefilled) {
    const std::filesystem::path old = AdInhouseModel::AdsFolderPath() / "old.png";
    std::filesystem::create_directories(old.parent_path());
    Files::Write(old, "old");
    service.Operate("answer", "ads", R"({"fileLimitCount": 1})");
    StartOnline();
    Hurry([] { return Inhouse().IsVideoRewardAdsReady(); });
    EXPECT_FALSE(std::filesystem::exists(old));
}

TEST_F(SourcesTest, BackendConfiguresUnitsAndMediation) {
    WithoutCampaigns();
    service.Operate("answer", "ad-units", R"({"Rewarded": ["A", "B", "C"]})");
    service.Operate("answer", "config", R"({"data": "{\"maxConfig\": {\"selectIdMode\": 1, \"isAutoLoadInterstitial\": false}}"})");
    service.Operate("ad-unit", "C", R"({"loads": ["none"]})");
    StartOnline();
    Hurry([] { return Ads().IsRewardVideoAdsReady(); });
    EXPECT_FALSE(Ads().IsInterstitialReady());
    Hurry(1.0);

    std::vector<std::string> loaded;
    for (const Json& request : service.Requests("/mediation/load")) loaded.push_back(request["query"]["unit"].AsText());
    EXPECT_THAT(loaded, ElementsAre("C", "A"));
    EXPECT_THAT(Preferences::GetText("Prefs_Max_Config"), testing::HasSubstr("selectIdMode"));
    const std::vector<Json> checks = service.Requests("/backend/api/tester/check/max");
    std::vector<std::size_t> unitCounts;  // the two reports arrive in any order
    for (const Json& check : checks) unitCounts.push_back(check["body"]["adUnits"].Items().size());
    EXPECT_THAT(unitCounts, testing::UnorderedElementsAre(2u, 4u));
}

TEST_F(SourcesTest, PaidImpressionIsReportedUnlessRevenueIsAbsurd) {
    WithoutCampaigns();
    service.Operate("ad-unit", videoUnit, R"({"revenues": [0.0125, 1.0]})");
    StartOnline();
    PlaceButton("relax");
    for (int i = 0; i < 2; ++i) {
        Hurry([this] { return Exists("Offer/Film"); });
        Tap("Offer");
        Await("TestAd/Sheet/Link");
        Tap("TestAd/Sheet/Link");
        Tap("TestAd/Sheet/Link");
        FinishAd();
    }
    Hurry(30.0);

    EXPECT_THAT(Reported("ad_impression", "ad_unit_name"), ElementsAre(videoUnit));
    EXPECT_THAT(Reported("ad_revenue", "revenue"), ElementsAre("0.0125"));
    EXPECT_THAT(Reported("ad_impression_log", "value"), ElementsAre("0.0125"));
    EXPECT_THAT(Reported("ad_impression_log", "placement"), ElementsAre("A"));
    EXPECT_EQ(service.Events("rwimpr").size(), 1u);
    EXPECT_EQ(std::ranges::count(Reported("ads_tracking", "type"), "click"), 2);
}

namespace {
struct FakeSource : IAdsInterface, Referable {
    explicit FakeSource(bool throws) : throws(throws) {}
    bool throws;
    int shows = 0;

    void LoadRewardedVideo() override {}
    void LoadInterstitial() override {}
    bool IsVideoRewardAdsReady() override { return true; }
    bool IsInterstitialAdsReady() override { return true; }
    void ShowVideoAds(AdAction, AdAction, AdAction) override { ShowInterstitial({}, {}); }
    void ShowInterstitial(AdAction, AdAction) override { shows += throws ? throw GameError("broken") : 1; }
};
}

using OuthouseTest = RunTest;

TEST_F(OuthouseTest, ThrowingSourceIsReplacedForVideosButNotInterstitials) {
    FakeSource broken(true), sound(false);
    AdOuthousePresenter sources;
    sources.AddAdOutHouseController(&broken);
    sources.AddAdOutHouseController(&sound);
    int failures = 0;
    EXPECT_TRUE(sources.ShowVideoAds({}, {}, [&] { ++failures; }));
    EXPECT_FALSE(sources.ShowInterstitial({}, {}, [&] { ++failures; }));
    EXPECT_EQ(failures, 2);
    EXPECT_EQ(sound.shows, 1);
}
