#include "backend/VyrAppflyers.h"
#include "backend/VyrPartners.h"
#include "game/online/AdjustController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/travel/Travel.h"
#include "services/Attribution.h"
#include "tests/game/ads/OnlineAdsTest.h"

using AttributionTest = OnlineAdsTest;
using testing::ElementsAre;

TEST_F(AttributionTest, FirstAttributionBecomesInstallChannel) {
    service.Operate("answer", "attribution", R"({"network": "Seagull Ads", "campaign": "spring"})");
    LogIn();
    Hurry(70.0);
    RunTest::Restart();
    LogIn();
    Hurry(20.0);

    EXPECT_EQ(VyrLogin::GetInstallChannel(), "Seagull Ads");
    EXPECT_THAT(service.Operate("requests", "/backend/api/user/update/install-channel"), testing::HasSubstr("Seagull Ads"));
    EXPECT_THAT(Reported("adjust_attribution_log", "campaign"), ElementsAre("spring"));
    EXPECT_THAT(service.Operate("requests", "/backend/api/user/set"), testing::HasSubstr("adid-"));
    ASSERT_EQ(service.Events("ret0dy").size(), 1u);
    EXPECT_EQ(service.Events("ret0dy")[0]["callbackParameters"]["userId"].AsText(), VyrCore::Instance().UserId());
}

TEST_F(AttributionTest, ImpressionEventsAreSentAlwaysOnceOrDaily) {
    const auto see = [this](int count) {
        for (int i = 0; i < count; ++i) VyrAnalytics::AdImpressionLog("1", "AppLovin", "net", "REWARDED", 0.01, "", "", "", "", "");
        Hurry(2.0);
    };
    LogIn();
    VyrClient::onGetConfig->Invoke({});
    see(4);
    Step(24 * 3600);
    see(1);
    EXPECT_EQ(service.Events("rwimpr").size(), 5u);
    EXPECT_EQ(service.Events("rwsh03").size(), 1u);
    EXPECT_EQ(service.Events("rwiday").size(), 2u);
    EXPECT_EQ(service.Requests("/attribution/session").size(), 1u);
}

TEST_F(AttributionTest, DuplicateEventNameInTableDisablesEvents) {
    ChangeContent("texts/p-tracking.json", "Day1_retention", "Day7_retention");
    LogIn();
    Hurry(2.0);
    EXPECT_THAT(errors, testing::Contains("Duplicate eventName: Day7_retention appears 2 times"));
    EXPECT_TRUE(service.Events("ret0dy").empty());
}

TEST_F(AttributionTest, SandboxReportsResultOfEachEventToBackend) {
    service.Operate("answer", "config", R"({"environment": 1})");
    LogIn();
    AdjustController::LogEvent("nosuch", "1");
    Hurry(20.0);
    EXPECT_THAT(Reported("adjust_event_success_log", "eventToken"), ElementsAre("ret0dy"));
    EXPECT_THAT(Reported("adjust_event_fail_log", "eventToken"), ElementsAre("nosuch"));
    EXPECT_EQ(service.Requests("/backend/api/tester/check/adjust").at(0)["body"]["environment"].AsText(), "Sandbox");
}

TEST_F(AttributionTest, ThirdDayAndFourthLevelAreReported) {
    StartOnline({.level = 3, .changeSave = [](GameData& data) { data.dayPlayed = {20251201, 20251202}; }});
    Travel::GoToMap(1);  // the same day counts only once
    PlayUntilScene("MAP_1");
    DataWrapperInfo::AddExp(100000);
    DataWrapperInfo::AddExp(1);
    Hurry(2.0);
    EXPECT_THAT(Reported("e5tcm3", "level"), ElementsAre("3"));
    EXPECT_THAT(Reported("b9xte1", "level"), ElementsAre("4"));
}

TEST_F(AttributionTest, OnlyConversionDataOfFirstLaunchCounts) {
    LogIn();
    Hurry(1.0);
    VyrAppflyers::LogConversionDataSuccess(R"({"is_first_launch": true, "media_source": "fb", "campaign": "spring"})");
    VyrAppflyers::LogConversionDataSuccess(R"({"is_first_launch": false, "media_source": "later"})");
    VyrAppflyers::LogConversionDataSuccess("no record");
    Hurry(20.0);
    EXPECT_EQ(VyrLogin::GetInstallChannel(), "fb_spring");
    EXPECT_THAT(Reported("appflyer_conversion_data_log", "af_channel"), ElementsAre("Organic"));
    EXPECT_EQ(service.Events("appflyer_conversion_data_log_error").size(), 1u);
}

using PartnersTest = RunTest;

TEST_F(PartnersTest, MissingAttributionIdIsRequestedSixTimes) {
    int asked = 0;
    VyrPartners::Instance().SetFunctionGetAdjustId([&](VyrPartners::IdAction answer) {
        ++asked;
        answer("");
    });
    for (int second = 0; second < 400; ++second) Step(1);
    EXPECT_EQ(asked, 6);
}
