#include "backend/VyrApp.h"
#include "tests/backend/BackendTest.h"

struct Failure {
    friend void PrintTo(const Failure& failure, std::ostream* out) { *out << failure.name; }
    const char* name;
    void (*arrange)(LocalServices&);
    std::int64_t status;
    const char* message;
    bool stillLoggedIn;
};

class FailedRequestTest : public BackendTest, public testing::WithParamInterface<Failure> {};

TEST_P(FailedRequestTest, NotifiesListenerFirstThenCallerOnce) {
    LogIn();
    Play(1s);
    std::vector<std::string> received;
    const auto note = [&](std::string who, std::int64_t status, const std::string& message) {
        received.push_back(who + " " + std::to_string(status) + " " + message);
    };
    const Subscription listener =
        VyrClient::onApiError->Listen([&](std::string, std::int64_t status, std::string message) { note("listener", status, message); });
    const Subscription closed = VyrClient::onMaintain->Listen([&](std::string message) { received.push_back("maintenance " + message); });
    const std::string url = DomainHelper::MainUrl("/api/time/utctime");
    GetParam().arrange(service);

    Client().SendRequest<std::string>(
        {.uri = url}, [](const std::string&) { throw std::runtime_error("cannot use it"); },
        [&](std::int64_t status, const std::string& message) { note("caller", status, message); }, true);
    PlayUntil([&] { return !received.empty() && received.back().starts_with("caller"); });
    const std::string outcome = std::to_string(GetParam().status) + " " + GetParam().message;
    std::vector<std::string> expected{"listener " + outcome, "caller " + outcome};
    if (GetParam().status == 600) expected.insert(expected.begin(), std::string("maintenance ") + GetParam().message);
    EXPECT_EQ(received, expected);
    EXPECT_EQ(Client().IsLoggedIn(), GetParam().stillLoggedIn);
}

INSTANTIATE_TEST_SUITE_P(
    Status, FailedRequestTest,
    testing::Values(
        Failure{"NoNetwork", [](LocalServices&) { Http::SetReachable([] { return false; }); }, 504, "Network is not available", true},
        Failure{"ServiceDown", [](LocalServices& service) { service.Stop(); }, 502, "Connection Error", true},
        Failure{"TokenRefused", [](LocalServices& service) { service.Operate("reply", "/backend/api/time", "401", "no"); }, 401,
                "Unauthorized", false},
        Failure{"Maintenance",
                [](LocalServices& service) {
                    service.Operate("reply", "/backend/api/time", "600", R"({"StatusCode":600,"Message":"back at noon"})");
                },
                600, "back at noon", false},
        Failure{"ErrorWithoutJsonBody", [](LocalServices& service) { service.Operate("reply", "/backend/api/time", "500", "oops"); }, 500,
                "HTTP/1.1 500", true},
        Failure{"CallerThrows", [](LocalServices&) {}, 512, "cannot use it", true}),
    [](const auto& info) { return info.param.name; });

TEST_F(BackendTest, RequestThatNeedsLoginIsNotSentBeforeIt) {
    std::int64_t failed = 0;
    const auto ask = [&] {
        Client().SendRequest<std::string>(
            {.uri = DomainHelper::MainUrl("/x")}, nullptr, [&](std::int64_t status, const std::string&) { failed = status; }, true);
    };
    ask();
    EXPECT_EQ(failed, 403);
    Http::SetReachable([] { return false; });
    ask();
    EXPECT_EQ(failed, 504);
    EXPECT_TRUE(service.Requests("/backend/x").empty());
}

TEST_F(BackendTest, RejectedTokenTriggersNewLogin) {
    LogIn();
    service.Operate("kill-tokens");
    Client().SendRequest<std::string>({.uri = DomainHelper::SessionTimeUrl("/api/analytic/log/sessiontime")}, nullptr, nullptr, true);
    PlayUntil([&] { return !Client().IsLoggedIn(); });
    PlayUntil([&] { return Client().IsLoggedIn(); });
    EXPECT_EQ(service.Requests("/backend/api/auth/sdk/login").size(), 2u);
}

TEST_F(BackendTest, MultipartFormCarriesFieldsAndFiles) {
    std::string outcome;
    const auto send = [&] {
        outcome.clear();
        Client().SendMultiPartFormData<std::string>(
            {{"note", "hello"}, {"picture", "pixels", "a.png"}}, {.uri = DomainHelper::MainUrl("/api/app/setSDKInfo")}, true,
            [&](const std::string& answer) { outcome = answer; },
            [&](std::int64_t status, const std::string& message) { outcome = std::to_string(status) + " " + message; });
    };
    send();
    EXPECT_EQ(outcome, "403 Not Logged");
    LogIn();
    Play(1s);
    service.Operate("forget", "request");
    send();
    PlayUntil([&] { return !outcome.empty(); });
    EXPECT_EQ(outcome, "1");
    EXPECT_EQ(service.Requests("/backend/api/app/setSDKInfo").at(0)["body"].ToText(), R"({"note":"hello","picture":"pixels"})");
}

TEST_F(BackendTest, ReportSucceedsOnlyWhenAnswerIsExactlyOne) {
    for (const auto& [answer, accepted] :
         std::map<std::string, bool>{{"1", true}, {"0", false}, {"1 ", false}, {"", false}, {"true", false}}) {
        service.Operate("reply", "/backend/api/app", "200", answer);
        std::string outcome;
        VyrApp::SetSdkInfo(
            {{"vyrSdk", "1.0"}}, [&] { outcome = "accepted"; },
            [&](std::int64_t status, const std::string& message) { outcome = std::to_string(status) + message; });
        PlayUntil([&] { return !outcome.empty(); });
        EXPECT_EQ(outcome, accepted ? "accepted" : "200") << answer;
    }
}

TEST_F(BackendTest, SdkVersionReportIncludesGameVersion) {
    bool accepted = false;
    VyrApp::SetSDKVersion(
        SDKVersion()
            .SetVyrSDKVersion("1")
            .SetAdjustSdkVersion("2")
            .SetIronSourceSdkVersion("3")
            .SetMaxSdkVersion("4")
            .SetAdmobSdkVersion("5")
            .SetFirebaseSdkVersion("6")
            .SetFacebookSdkVersion("7"),
        [&] { accepted = true; }, nullptr);
    PlayUntil([&] { return accepted; });
    EXPECT_EQ(service.Requests("/backend/api/app/setSDKVersion").at(0)["body"].ToText(),
              R"({"vyrSdk":"1","adjustSdk":"2","ironSourceSdk":"3","maxSdk":"4","admobSdk":"5","firebaseSdk":"6","facebookSdk":"7",)"
              R"("runtimeVersion":")" +
                  Client().GetLoginInfo().version + R"("})");
}

TEST_F(BackendTest, LogContainsNoSecretsOrPersonalData) {
    std::string log;
    ListenToLog([&](LogLevel, std::string_view text) { log.append(text) += "\n"; });
    Restart();
    DomainHelper::SetBuiltInHost(service.Address() + "/backend");
    VyrCore::Create({.appId = "island", .logRuntime = true});
    LogIn();
    const std::string token = Client().Login().AccessToken();
    Client().SendRequest<std::string>({.uri = DomainHelper::MainUrl("/api/user/set?email=a@b.example"),
                                       .method = "POST",
                                       .bodyRaw = R"({"email":"a@b.example","friends":["Ann"],"lang":"en"})"},
                                      nullptr);
    Play(1s);
    EXPECT_THAT(log, testing::HasSubstr("/api/user/set"));
    EXPECT_THAT(log, testing::HasSubstr(R"("lang":"en")"));
    for (const std::string& secret :
         {token, std::string("b.example"), std::string("Ann"), Client().GetLoginInfo().deviceId, Client().GetLoginInfo().deviceName})
        EXPECT_THAT(log, testing::Not(testing::HasSubstr(secret)));
}
