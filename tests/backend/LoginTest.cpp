#include "backend/EventQueue.h"
#include "backend/SaveLoginService.h"
#include "backend/VyrUser.h"
#include "tests/backend/BackendTest.h"

class LoginTest : public BackendTest {
protected:
    std::size_t Attempts() { return service.Requests("/backend/api/auth/sdk/login").size(); }
    void LoginAnswer(const std::string& members) { service.Operate("answer", "login", members); }
};

TEST_F(LoginTest, LoginWithoutTokenIsRetriedAfterTenSeconds) {
    LoginAnswer(R"({"accessToken":""})");
    Client().Init();
    Play(9s);
    EXPECT_EQ(Attempts(), 1u);
    LoginAnswer(R"({"accessToken":" to ken "})");
    Play(2s);
    EXPECT_EQ(Attempts(), 2u);
    EXPECT_EQ(Client().Login().AccessToken(), "token");
}

TEST_F(LoginTest, RefusedLoginIsRetriedUntilAccepted) {
    const std::pair<const char*, const char*> refusals[] = {
        {"/backend/api/auth", "500"}, {"/backend/api/auth", "503"}, {"/backend/api/auth", "401"},
        {"/backend/api/auth", "600"}, {"/backend/api/app", "401"},  // the login succeeds, but its token is refused
    };
    for (const auto& [path, status] : refusals) {
        service.Operate("forget", "request");
        service.Operate("reply", path, status, "no", "1000");
        Client().Init();
        Play(25s);
        EXPECT_EQ(Attempts(), 3u) << path << status;
        Play(75s);
        EXPECT_EQ(Attempts(), 10u) << path << status;
        Play(40s);
        EXPECT_EQ(Attempts(), 10u) << path << status << ": after ten attempts, the next one comes a minute later";
        service.Operate("calm");
        Play(20s);
        EXPECT_TRUE(Client().IsLoggedIn()) << path << status;
    }
}

TEST_F(LoginTest, PlayerIsLoggedInAgainSoonAfterShortOutage) {
    LogIn();
    Play(6s);
    for (const char* path : {"/backend/api/user", "/backend/api/auth"}) service.Operate("reply", path, "600", "back soon");
    VyrUser::SetCustomData({{"hat", 1}});
    PlayUntil([&] { return !Client().IsLoggedIn(); });
    Play(5s);
    EXPECT_TRUE(std::filesystem::exists(SaveLoginService::TodaysFile())) << "records that the player logged in today";
    PlayUntil([&] { return Client().IsLoggedIn(); }, 7s);
}

TEST_F(LoginTest, RevokedTokenIsRenewedEveryTime) {
    LogIn();
    for (int death = 1; death <= 12; ++death) {
        Play(6s);
        service.Operate("kill-tokens");
        VyrUser::SetCustomData({{"death", Json(death)}});
        PlayUntil([&] { return !Client().IsLoggedIn(); });
        PlayUntil([&] { return Client().IsLoggedIn(); }, 5s);
    }
}

TEST_F(LoginTest, OnlyFourNewestTokensOfPlayerStayValid) {
    std::vector<std::string> tokens;
    const auto mayAsk = [&](const std::string& token) {
        std::optional<int> status;
        Http::Send({.url = service.Address() + "/backend/api/mail/mailnumber", .headers = {{"Authorization", "Bearer " + token}}},
                   [&](const HttpAnswer& answer) { status = answer.status; });
        PlayUntil([&] { return status.has_value(); });
        return status == 200;
    };
    for (int game = 1; game <= 5; ++game) {
        Client().Init();
        PlayUntil([&] { return Client().IsLoggedIn(); });
        tokens.push_back(Client().Login().AccessToken());
    }
    EXPECT_FALSE(mayAsk(tokens[0]));
    for (int game = 1; game < 5; ++game) EXPECT_TRUE(mayAsk(tokens[std::size_t(game)])) << game;
}

TEST_F(LoginTest, ServerTimeIsReadInTicksSecondsAndMilliseconds) {
    const UtcTime time = *ParseUtc("2026-03-01T12:00:00Z");
    for (const std::int64_t raw : {TicksOf(time), std::int64_t(1772366400), std::int64_t(1772366400000)}) {
        LoginAnswer("{\"utcTime\":" + std::to_string(raw) + "}");
        LogIn();
        EXPECT_EQ(Client().ServerTime().ServerSyncBaseUtcTime(), time) << raw;
        EXPECT_TRUE(Client().ServerTime().IsServerTimeSynced());
    }
    LoginAnswer(R"({"utcTime":123})");
    LogIn();
    EXPECT_FALSE(Client().ServerTime().IsServerTimeSynced());
}

TEST_F(LoginTest, ServerTimeIsUnaffectedByChangedDeviceClock) {
    service.Operate("shift-clock", "3600");
    LogIn();
    Clock::SetUtc(Clock::UtcNow() + 24h);
    EXPECT_NEAR(std::chrono::duration<double>(Client().GetServerUtcTime() - *ParseUtc("2026-01-05T11:00:00Z")).count(), 0, 2);
    Clock::SetUtc(Clock::UtcNow() - 24h);
    RestartGame();
    EXPECT_NEAR(std::chrono::duration<double>(Client().GetServerUtcTime() - Clock::UtcNow()).count(), 3600, 2);
}

TEST_F(LoginTest, PauseTriggersNewLoginOnlyAfterClockChange) {
    LogIn();
    Frame::Pause(true);
    Clock::Sleep(3600);
    Frame::Pause(false);
    Play(2s);
    EXPECT_EQ(Attempts(), 1u);
    Frame::Pause(true);
    Clock::SetUtc(Clock::UtcNow() + 1min);
    Frame::Pause(false);
    Play(2s);
    EXPECT_EQ(Attempts(), 2u);
}

TEST_F(LoginTest, RefusedReloginIsRetriedAtLowRate) {
    LogIn();
    service.Operate("reply", "/backend/api/auth", "503", "busy", "100");
    Client().Login().RequestLogin();
    Play(35s);
    EXPECT_LE(Attempts(), 5u);
    Client().Init();
    Client().Init();
    service.Operate("calm");
    Play(15s);
    EXPECT_TRUE(Client().IsLoggedIn());
}

TEST_F(LoginTest, InstallChannelAndCampaignAreSentToBackend) {
    Client().Login().SetInstallChannel("shop");
    LogIn();
    EXPECT_EQ(service.Requests("/backend/api/auth/sdk/login").back()["body"].Items()[16].AsText(), "shop");
    Client().Login().SetUserClassify("B");
    Client().Login().SetInstallChannel("a friend & co");
    Client().Login().SetUATracking("video", "");
    Play(2s);
    const auto channels = service.Requests("/backend/api/user/update/install-channel"),
               campaigns = service.Requests("/backend/api/user/update/ua-tracking");
    ASSERT_EQ(channels.size(), 1u);
    EXPECT_EQ(channels[0]["query"]["installChannel"].AsText(), "a friend & co");
    EXPECT_EQ(channels[0]["query"]["userClassify"].AsText(), "B");
    ASSERT_EQ(campaigns.size(), 1u);
    EXPECT_EQ(campaigns[0]["query"]["installChannel"].AsText(), "video");
    EXPECT_EQ(VyrLogin::GetInstallChannel(), "video");
}

TEST_F(LoginTest, ProfileChangesWaitForLoginAndKeepOrder) {
    VyrUser::SetUserProperties({{PropertyPreset::name, "a|b"}, {PropertyPreset::lang, "en"}, {PropertyPreset::lang, "vi"}});
    VyrUser::SetUserProperties({{PropertyPreset::lang, "fr"}, {PropertyPreset::fcmToken, "device-1"}});
    Play(3s);
    EXPECT_TRUE(service.Requests("/backend/api/user/set").empty());
    LogIn();
    Play(3s);
    std::vector<std::string> bodies;
    for (const Json& request : service.Requests("/backend/api/user/set"))
        if (request["path"].AsText().ends_with("/set")) bodies.push_back(request["body"].ToText());
    EXPECT_THAT(bodies, testing::ElementsAre(R"({"lang":"vi"})", R"({"fcmToken":"device-1","lang":"fr"})"));
    ASSERT_EQ(service.Requests("/backend/api/user/set/fcmtoken").size(), 1u);
    EXPECT_EQ(service.Requests("/backend/api/user/set/fcmtoken")[0]["body"]["fcmToken"].AsText(), "device-1");
}

TEST_F(LoginTest, FailedLoginIsDeliveredLaterUnlessItIsFromToday) {
    service.Operate("reply", "/backend/api/auth", "503", "busy");
    Client().Init();
    Play(1s);
    Clock::SetUtc(Clock::UtcNow() + 24h);
    service.Operate("reply", "/backend/api/auth", "503", "busy");
    Client().Init();
    Play(1s);
    const std::size_t before = Attempts();
    LogIn();
    Play(20s);
    EXPECT_EQ(Attempts(), before + 2);
    EXPECT_TRUE(std::filesystem::is_empty(SaveLoginService::Folder()));
}
