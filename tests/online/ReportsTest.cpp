#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "services/Analytics.h"
#include "services/Attribution.h"
#include "services/Service.h"
#include "tests/data/DataTest.h"
#include "tests/online/OnlineTest.h"

class ReportsTest : public OnlineTest {
protected:
    // Returns the values of one parameter in all events of this name, oldest first.
    std::vector<std::string> Reported(const std::string& event, const std::string& parameter) {
        std::vector<std::string> values;
        for (const Json& record : service.Events(event)) values.push_back(record["parameters"][parameter].AsText());
        return values;
    }
    FirebaseServiceController& Cloud() { return *FirebaseServiceController::Instance(); }
};

TEST_F(ReportsTest, FirstStepsAreSentOncePerDeviceAndLoadingStepsOncePerRun) {
    Start();
    for (int run = 0; run < 2; ++run) {
        for (int i = 0; i < 2; ++i) {
            VyrController::Instance()->LogFunnelFTUE("loading");
            VyrController::Instance()->LogFunnelFTUE("no such step");
            VyrController::LogFunnelLoading("internet_check", 0);
        }
        Play(15s);
        RestartGame();
    }
    Play(15s);
    EXPECT_THAT(Reported("funnel_log", "actionName"), testing::ElementsAre("open_game", "loading", "internet_check", "internet_check"));
    EXPECT_THAT(Reported("funnel_log", "group"), testing::ElementsAre("", "", "first_open", "open"));
}

TEST_F(ReportsTest, GemAndEnergyChangesAreReportedToBackend) {
    Start();
    Service<OnlineServices>::Get().LogCurrencyEarn("ss_001", 2, "quest", 30, "ingame");
    Service<OnlineServices>::Get().LogCurrencySpend("ss_000", 2, "tree", 3);
    Service<OnlineServices>::Get().LogCurrencyEarn("m_21", 2, "tree", 3, "ingame");
    Play(15s);
    EXPECT_THAT(Reported("resource_log", "currency"), testing::ElementsAre("gem", "energy"));
    EXPECT_THAT(Reported("resource_log", "flowType"), testing::ElementsAre("1", "2"));
    EXPECT_THAT(Reported("resource_log", "amount"), testing::ElementsAre("30", "3"));
}

TEST_F(ReportsTest, EarnedCardPacksAreCounted) {
    Start();
    GameUtils::LogCounterEarnCardPack("mail", {{"card_pack2", 3}, {"ss_001", 50}});
    Play(15s);
    EXPECT_THAT(Reported("counter_log", "Earn_pack_2_mail"), testing::ElementsAre("3"));
}

TEST_F(ReportsTest, LevelReportsContainLevelAndUserType) {
    Start();
    Play(5s);
    StartData();
    PlayerClassifyController().Initialize();
    DataController::Data().level = 7;
    VyrController::Instance()->TrackLevel();
    Cloud().LogLevelStart();
    Play(15s);
    EXPECT_THAT(Reported("level_log", "currentLevel"), testing::ElementsAre("7"));
    EXPECT_THAT(Reported("level_log", "userType"), testing::ElementsAre(testing::MatchesRegex("[012]")));
    EXPECT_THAT(Reported("level_start", "level_name"), testing::Contains("7"));
}

TEST_F(ReportsTest, LevelStartIsReportedOnce) {
    Start();
    Play(5s);
    StartData();
    DataWrapperInfo::AddExp(ConfigWrapperLevel::GetLevelData(1)->expNeed);
    Play(15s);
    EXPECT_THAT(Reported("level_start", "level_name"), testing::Contains("2").Times(1));
}

TEST_F(ReportsTest, CloudEventsWaitForServiceAndKeepParameterTypes) {
    service.Operate("reply", "/analytics", "503", "busy", "1000");
    Cloud().LogQuest("q3_02", true);
    Cloud().LogBomb("bomb_1", "map");
    Play(5s);
    service.Operate("calm");
    RestartGame();
    Play(5s);
    const auto quests = service.Events("track_quest");
    ASSERT_EQ(quests.size(), 1u);
    EXPECT_EQ(quests[0]["parameters"].ToText(), R"({"level_name":"q3_02","questStart":1})");
    EXPECT_THAT(Reported("track_boom", "item_name"), testing::ElementsAre("map_bomb_1"));
}

TEST_F(ReportsTest, OfflineQueueKeepsLatestCloudEvents) {
    service.Operate("reply", "/analytics", "503", "busy", "1000");
    for (int i = 1; i <= 2100; ++i) Analytics::Report("step", {{"number", std::to_string(i)}});
    Play(5s);
    service.Operate("calm");
    Play(15s);
    const std::vector<std::string> steps = Reported("step", "number");
    ASSERT_EQ(steps.size(), 2000u);
    EXPECT_EQ(steps.front(), "101");
    EXPECT_EQ(steps.back(), "2100");
}

TEST_F(ReportsTest, CloudEventIsNotSentAgainWhenNextRequestFails) {
    service.Operate("reply", "/analytics/properties", "503", "busy", "1");
    Cloud().LogQuest("q3_02", true);
    Analytics::SetProperty("island", "3");
    Play(15s);
    EXPECT_EQ(service.Events("track_quest").size(), 1u);
}

TEST_F(ReportsTest, CloudEventIsNotSentAgainAfterKill) {
    for (const auto untilKill : {2s, 0s}) {  // sent before the kill, or in the next run
        Cloud().LogQuest("q3_02", true);
        Frame::Pause(true);
        Frame::Pause(false);
        Play(untilKill);
        for (int run = 0; run < 2; ++run) {
            Kill();
            Connect();
            Play(2s);
            Http::Finish(10s);
        }
    }
    EXPECT_EQ(service.Events("track_quest").size(), 2u);
}

TEST_F(ReportsTest, EventsOfTestersAreSkippedExceptErrors) {
    *GameUtils::isTester = true;
    Cloud().LogQuest("q3_02", false);
    Cloud().LogRandom("harvest", "no tree");
    Play(2s);
    EXPECT_TRUE(service.Events("track_quest").empty());
    EXPECT_EQ(service.Events("random_error_dev").size(), 1u);
}

TEST_F(ReportsTest, FifthAndTenthInterstitialAreReportedAsMilestones) {
    for (int i = 1; i <= 12; ++i) {
        Cloud().LogAdsFullShow("map");
        if (i == 7) RestartGame();
    }
    *GameUtils::isTester = true;
    Cloud().LogAdsFullShow("map");
    Service<Attribution>::Find()->Start({});
    Play(3s);
    EXPECT_EQ(service.Events("track_ads_full").size(), 12u);
    EXPECT_THAT(Reported("r2dhn8", "level"), testing::ElementsAre("1"));
    EXPECT_THAT(Reported("v6cwq3", "level"), testing::ElementsAre("1"));
}

TEST_F(ReportsTest, TappedNotificationIsReportedOnce) {
    service.Operate("tap", "game_channel0", "3", "Good morning!", "Notis_Day0_4");
    for (int run = 0; run < 2; ++run) {
        RestartGame();
        Play(15s);
    }
    EXPECT_THAT(Reported("notification_local_click", "notificationId"), testing::ElementsAre("3"));
    EXPECT_THAT(Reported("notification_local_click", "data"), testing::ElementsAre("Notis_Day0_4"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(ReportsTest, PushTokenIsSentOnceAndUserTypeAfterLevelUp) {
    std::vector<std::string> profile;
    const auto read = [&] {
        profile.clear();
        for (const Json& request : service.Requests("/backend/api/user/set"))
            if (request["path"].AsText().ends_with("/set")) profile.push_back(request["body"].Members()[0].first);
    };
    Start();
    Play(10s);
    RestartGame();
    Play(10s);
    read();
    EXPECT_THAT(profile, testing::ElementsAre("fcmToken"));
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    Play(2s);
    read();
    EXPECT_THAT(profile, testing::ElementsAre("fcmToken", "userType"));
}

TEST_F(ReportsTest, RemoveAdsOfferIsReportedAsFirstUntilVideoIsWatched) {
    for (const auto& [value, first_show] : std::vector<std::pair<std::string, bool>>{
             {"show_popup", false}, {"viewadsreward", false}, {"show_popup", false}, {"show_popup", true}})
        Cloud().LogRemoveAdsFull(value, first_show);
    Play(2s);
    EXPECT_THAT(Reported("track_remove_adsfull", "source"), testing::ElementsAre("first_show_popup", "first_viewadsreward", "show_popup"));
}

TEST_F(ReportsTest, FailedBackendRequestsAreReportedToCloud) {
    Start();
    service.Operate("reply", "/backend/api/time", "503", R"({"Message":"busy"})");
    VyrController::Instance()->GetServerTime(nullptr, nullptr);
    Play(2s);
    EXPECT_THAT(Reported("API_error", "status_code"), testing::ElementsAre("503"));
    EXPECT_THAT(Reported("API_error", "error_message"), testing::ElementsAre("busy"));
}
