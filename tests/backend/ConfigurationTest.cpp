#include "tests/backend/BackendTest.h"

class ConfigurationTest : public BackendTest {
protected:
    ConfigResponse Ask() {
        std::optional<ConfigResponse> answer;
        Client().GetConfig([&](const ConfigResponse& config) { answer = config; });
        PlayUntil([&] { return answer.has_value(); });
        return *answer;
    }
};

TEST_F(ConfigurationTest, UnreadableAnswerFallsBackToProduction) {
    for (const char* answer : {"", "{broken", "[1]"}) {
        service.Operate("reply", "/backend/api/config", "200", answer);
        Client().SetEnvironment(Environment::Development);
        const ConfigResponse config = Ask();
        EXPECT_EQ(config.environment, Environment::Production) << answer;
        EXPECT_EQ(config.data, "");
        EXPECT_EQ(Client().GetEnvironment(), Environment::Production);
    }
}

TEST_F(ConfigurationTest, DevelopmentHostServesEverythingButConfiguration) {
    DomainHelper::SetDomain(DomainConfig{.vyrDev = "https://dev.example"});
    service.Operate("answer", "config", R"({"environment":1})");
    service.Operate("answer", "config", R"({"data":"more"})");
    EXPECT_EQ(Ask().data, "more");
    EXPECT_EQ(DomainHelper::GetConfigUrl(), service.Address() + "/backend/api/config");
    EXPECT_EQ(DomainHelper::GetLoginUrl(RequestContentType::MessagePack), "https://dev.example/api/auth/sdk/login");
    EXPECT_EQ(DomainHelper::GetLogEventUrl(RequestContentType::Json), "https://dev.example/api/analytic/log/eventbatch");
    for (const auto url :
         {DomainHelper::MainUrl, DomainHelper::GameUrl, DomainHelper::AdsUrl, DomainHelper::SessionTimeUrl, DomainHelper::StorageUrl})
        EXPECT_EQ(url("/x"), "https://dev.example/x");
}

TEST_F(ConfigurationTest, ReceivedHostsApplyOnSetEnvironmentUnlessEmptyOrInsecure) {
    const std::string old = service.Address() + "/backend";
    service.Operate("answer", "config", R"({"domains":{"game":"https://game.example","storage":"","ads":"http://ads.example"}})");
    Ask();
    EXPECT_EQ(DomainHelper::GameUrl(""), old);
    Client().SetEnvironment(Environment::Production);
    EXPECT_EQ(DomainHelper::GameUrl(""), "https://game.example");
    EXPECT_EQ(DomainHelper::StorageUrl(""), old) << "an empty address is ignored";
    EXPECT_EQ(DomainHelper::AdsUrl(""), old) << "http is refused, because the token would be sent unencrypted";
}

TEST_F(ConfigurationTest, SettingsOfRunningClientCanChange) {
    Client().SetAppId("other");
    Client().SetRequestTimeOut(3);
    service.Operate("delay", "1500", "1", "/backend/api/auth/sdk/login");
    LogIn();
    EXPECT_EQ(service.Requests("/backend/api/auth/sdk/login").size(), 1u) << "the first login timed out";
    EXPECT_EQ(Client().GetLoginInfo().appId, "other");
}

TEST_F(ConfigurationTest, LoginUsesHostFromConfiguration) {
    const LocalServices other(folder / "other");
    service.Operate("answer", "config", R"({"domains":{"sso":")" + other.Address() + R"(/backend"}})");
    LogIn();
    EXPECT_TRUE(service.Requests("/backend/api/auth/sdk/login").empty());
    EXPECT_EQ(other.Requests("/backend/api/auth/sdk/login").size(), 1u);
}
