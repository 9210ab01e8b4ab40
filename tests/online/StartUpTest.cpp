#include "game/save/GameUtils.h"
#include "services/RemoteConfig.h"
#include "services/Service.h"
#include "tests/data/DataTest.h"
#include "tests/online/OnlineTest.h"

struct Start {
    friend void PrintTo(const Start& start, std::ostream* out) { *out << start.name; }
    const char* name;
    void (*arrange)(LocalServices&);
    double earliest, latest;  // seconds until "Splash"
    bool activated;           // whether the remote values apply in the end
};

class SplashTest : public OnlineTest, public testing::WithParamInterface<::Start> {};

TEST_P(SplashTest, IsRequestedOnceWithinTimeLimit) {
    service.Operate("set", "piggy_bank_logic", "A");
    GetParam().arrange(service);
    Start();
    Play(12s);
    ASSERT_EQ(splashAt.size(), 1u);
    EXPECT_GE(splashAt[0], GetParam().earliest);
    EXPECT_LE(splashAt[0], GetParam().latest);
    const std::string_view logic = GetParam().activated ? "A" : "B";
    for (int secondsLeft = 30; secondsLeft > 0 && RemoteSettings::GetPiggyBankLogicAB() != logic; --secondsLeft) Play(1s);
    EXPECT_EQ(RemoteSettings::GetPiggyBankLogicAB(), logic);
}

INSTANTIATE_TEST_SUITE_P(
    Service, SplashTest,
    testing::Values(::Start{"Up", [](LocalServices&) {}, 1.3, 2, true},
                    ::Start{"Down", [](LocalServices& service) { service.Stop(); }, 5.9, 6.1, false},
                    // The delay is in real time, which passes faster than game time on a busy machine.
                    ::Start{"Slow", [](LocalServices& service) { service.Operate("delay", "20000", "1", "/remoteconfig"); }, 5.9, 6.1,
                            true},
                    ::Start{"InvalidAnswer", [](LocalServices& service) { service.Operate("reply", "/remoteconfig", "200", "<html>"); },
                            5.9, 6.1, false},
                    ::Start{"Missing", [](LocalServices&) { Service<RemoteConfig>::Use(nullptr); }, 1, 1.1, false}),
    [](const auto& info) { return info.param.name; });

TEST_F(OnlineTest, DevelopmentConfigMarksTesterAndLoginSendsTestGroup) {
    service.Operate("set", "ab_test_group", "C");
    service.Operate("answer", "config", R"({"environment":1})");
    Start();
    Play(3s);
    EXPECT_TRUE(VyrController::Instance()->HasInit());
    EXPECT_TRUE(*GameUtils::isTester);
    const Json login = service.Requests("/backend/api/auth/sdk/login").at(0)["body"];
    EXPECT_EQ(login.Items().at(13).AsText(), "C");
    EXPECT_EQ(login.Items().at(15).AsText(), "VN") << "the country is requested before the login";
    service.Operate("answer", "config", "{}");
    RestartGame();
    Play(3s);
    EXPECT_FALSE(*GameUtils::isTester);
}

TEST_F(OnlineTest, LaunchEventContainsTotalPlayTime) {
    for (int start = 1; start <= 2; ++start) {
        Start();
        Play(20s);
        Restart();
        Connect();
    }
    std::vector<std::string> played;
    for (const Json& launch : service.Events("on_app_launch")) played.push_back(launch["parameters"]["totalTimePlay"].AsText());
    EXPECT_THAT(played, testing::ElementsAre("0", "20"));
}

TEST_F(OnlineTest, LoginWaitsAtMostFiveSecondsForRemoteConfig) {
    service.Operate("reply", "/remoteconfig", "503", "busy");
    Start();
    Play(4.9s);
    EXPECT_TRUE(service.Requests("/backend/api/config").empty());
    Play(1s);
    EXPECT_TRUE(VyrController::Instance()->HasInit());
    EXPECT_EQ(service.Requests("/backend/api/config").size(), 1u);
    EXPECT_THAT(errors, testing::Contains("cant fetch remote config: status 503"));
}

TEST_F(OnlineTest, OnlyForcedUpdateStopsPlayer) {
    for (const auto& [answer, outcome] : std::map<std::string, std::string>{{"{}", "nothing"},
                                                                            {R"({"forceUpdate":1,"version":"2.0"})", "must install 2.0"},
                                                                            {R"({"forceUpdate":0,"version":"2.0"})", ""}}) {
        service.Operate("answer", "update", answer);
        std::string received;
        Service<OnlineServices>::Get().GetUpdate([&](const UpdateInfo& info) { received = "must install " + info.version; },
                                                 [&] { received = "nothing"; });
        Play(1s);
        EXPECT_EQ(received, outcome) << answer;
    }
}

TEST_F(OnlineTest, GameClockUsesServerTimeAndFallsBackToDeviceTime) {
    service.Operate("shift-clock", "7200");
    StartData();
    Play(1s);
    EXPECT_NEAR(double(TimeManager::UnixTimeNow() - Clock::UnixNow()), 7200, 2);
    service.Stop();
    Restart();
    Connect();
    StartData();
    Play(6s);
    EXPECT_TRUE(TimeManager::HasInit());
    EXPECT_NEAR(double(TimeManager::UnixTimeNow() - Clock::UnixNow()), 0, 2);
}
