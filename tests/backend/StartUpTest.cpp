#include "backend/VyrApp.h"
#include "backend/VyrTime.h"
#include "tests/backend/BackendTest.h"

class StartUpTest : public BackendTest {
protected:
    // Answers to everything that the first scenes request.
    struct Answers {
        std::optional<ConfigResponse> config;
        std::optional<UtcTime> time;
        std::string timeError;
        bool nothingToUpdate = false;
        bool noUpdateAnswer = false;
        bool All() const { return config && (time || !timeError.empty()) && (nothingToUpdate || noUpdateAnswer); }
    };
    Answers Start() {
        Answers answers;
        Client().GetConfig([&](const ConfigResponse& config) {
            answers.config = config;
            Client().Init();
        });
        VyrTime::GetUTCTime([&](UtcTime time) { answers.time = time; }, [&](const std::string& error) { answers.timeError = error; });
        VyrApp::GetUpdate(
            "en", nullptr, [&] { answers.nothingToUpdate = true; },
            [&](std::int64_t, const std::string&) { answers.noUpdateAnswer = true; });
        PlayUntil([&] { return answers.All(); }, 8s);
        return answers;
    }
};

TEST_F(StartUpTest, AllAnswersArriveWithinOneSecond) {
    service.Operate("answer", "config", R"({"data":"hello","backgroundInterval":7000})");
    const double start = Clock::RealSeconds();
    const Answers answers = Start();
    PlayUntil([&] { return Client().IsLoggedIn(); });
    EXPECT_LT(Clock::RealSeconds() - start, 1);
    EXPECT_EQ(answers.config->data, "hello");
    EXPECT_TRUE(answers.nothingToUpdate);
    EXPECT_NEAR(double((*answers.time - Clock::UtcNow()).count()), 0, 1e6);
    EXPECT_EQ(Client().UserId(), "player-1");
    EXPECT_TRUE(errors.empty());
}

struct Trouble {
    friend void PrintTo(const Trouble& trouble, std::ostream* out) { *out << trouble.name; }
    const char* name;
    void (*arrange)(LocalServices&);
    double longestStart;  // longest time that a start may take, in seconds
};

class TroubledStartTest : public StartUpTest, public testing::WithParamInterface<Trouble> {};

TEST_P(TroubledStartTest, FallbacksApplyWithinTimeLimit) {
    GetParam().arrange(service);
    const double start = Clock::RealSeconds();
    const Answers answers = Start();
    EXPECT_LE(Clock::RealSeconds() - start, GetParam().longestStart);
    EXPECT_EQ(answers.config->environment, Environment::Production);
    EXPECT_EQ(answers.config->backgroundInterval, 2000);
    EXPECT_FALSE(answers.time);
    EXPECT_TRUE(answers.noUpdateAnswer);
    Play(5s);
    EXPECT_FALSE(Client().IsLoggedIn());
}

INSTANTIATE_TEST_SUITE_P(
    Service, TroubledStartTest,
    testing::Values(Trouble{"Down", [](LocalServices& service) { service.Stop(); }, 1},
                    Trouble{"Hanging", [](LocalServices& service) { service.Operate("delay", "30000", "1000", "/backend"); }, 5.5},
                    Trouble{"CutOff", [](LocalServices& service) { service.Operate("cut", "1000", "/backend"); }, 1},
                    Trouble{"Refusing", [](LocalServices& service) { service.Operate("fail", "1000", "/backend"); }, 1}),
    [](const auto& info) { return info.param.name; });
