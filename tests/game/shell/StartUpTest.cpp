// The start of the game, from the first scene to the first island, with the real local services.
#include "backend/VyrInitialization.h"
#include "game/online/OnlineConnection.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/start/ClockGate.h"
#include "runtime/base/Http.h"
#include "tests/support/GameTest.h"
#include "tests/support/LocalServices.h"

namespace {
struct StartUpTest : GameTest {
    StartUpTest() { Begin(); }
    void Begin() {
        PlayerPrefController::SkipTutorial = true;
        OnlineConnection::Start(service.Address());
        Scenes::Load("Start");
    }
    // Steps of the loading funnel, as the backend received them.
    std::vector<int> FunnelSteps() {
        std::vector<int> steps;
        for (const Json& event : service.Events("funnel_log"))
            if (event["parameters"]["funnelName"].AsText() == "loading_v2") steps.push_back(int(event["parameters"]["priority"].AsInt()));
        return steps;
    }
    LocalServices service{folder / "service"};
};

TEST_F(StartUpTest, NewPlayerSeesIntroAndFunnelStepsAreReportedInOrder) {
    PlayUntil([&] { return Exists("Intro/Sunny"); });
    Tap("Sunny/Words/Next");
    EXPECT_TRUE(Exists("Intro/Cloudy"));
    Tap("Skip");
    PlayUntilScene("MAP_1");
    Play(15s);  // reports are sent in batches
    EXPECT_EQ(FunnelSteps(), (std::vector{0, 1, 2, 3, 4, 5, 6, 7}));
    EXPECT_THAT(ToJson(service.Requests("/backend/api/user/set")),
                testing::AllOf(testing::HasSubstr(R"("lang":"en")"), testing::HasSubstr(R"("scene":"MAP_1")")));

    SceneController::Instance().LoadScene("MAP_1");
    Play(1s);
    PlayUntilScene("MAP_1");
    Play(15s);
    EXPECT_EQ(FunnelSteps().size(), 8u) << "a voyage must not report the steps of the start";
}

TEST_F(StartUpTest, IntroPlaysSoundsAndMusicStartsOnIsland) {
    for (const std::string step : {"Sunny", "Cloudy", "Waiting"}) {
        Await(step + "/Words/Next");
        const Handle<AudioSource> sound = FindByName("Intro/" + step)->Get<AudioSource>();
        EXPECT_TRUE(sound->IsPlaying()) << step;
        EXPECT_FALSE(AudioManager::Music());
        Tap(step + "/Words/Next");
        EXPECT_FALSE(sound && sound->IsPlaying()) << step;
    }
    PlayUntilScene("MAP_1");
    EXPECT_TRUE(FindByName("MusicSource")->Get<AudioSource>()->IsPlaying());
}

TEST_F(StartUpTest, TapIsIgnoredOnlyWhenIntroHasJustGoneOnByItself) {
    PlayUntil([&] { return Exists("Intro/Sunny"); });
    const Vector2 next = PlaceToTap("Sunny/Words/Next");
    PlayUntil([&] { return Exists("Intro/Cloudy"); });
    Play(300ms);
    TapAt(next);
    EXPECT_TRUE(Exists("Intro/Cloudy"));
    Play(500ms);
    TapAt(next);
    EXPECT_TRUE(Exists("Intro/Waiting"));
    Play(400ms);
    TapAt(next);
    EXPECT_FALSE(Exists("Intro/Waiting"));
}

TEST_F(StartUpTest, IntroIsSilentWhenSoundsAreOff) {
    AudioManager::SetSFX(false);
    Await("Sunny/Words/Next");
    EXPECT_FALSE(FindByName("Intro/Sunny")->Get<AudioSource>()->IsPlaying());
}

TEST_F(StartUpTest, MusicIsOnAfterInterruptedIntroAndCanBeSwitchedOff) {
    Await("Skip");
    Play(2s);
    Restart();
    EXPECT_TRUE(FindByName("MusicSource")->Get<AudioSource>()->IsPlaying());
    AudioManager::SetMusic(false);
    Restart();
    EXPECT_FALSE(AudioManager::Music());
}

TEST_F(StartUpTest, MusicStaysOffWhenIntroIsSwitchedOff) {
    service.Operate("set", "should_show_cut_scene", "0");
    PlayUntilScene("MAP_1");
    EXPECT_FALSE(AudioManager::Music());
}

TEST_F(StartUpTest, DuplicateManagerIsNamedInErrorMessage) {
    ChangeContent("scenes/Splash.xml", R"(managers="DataController)", R"(managers="DataController, MessageManager)");
    Await("Failure/Panel/Text", "the manager MessageManager is listed twice");
}

TEST_F(StartUpTest, MissingConnectionOffersRetry) {
    service.Stop();
    RunTest::Restart();
    Begin();
    Play(4.9s);
    EXPECT_FALSE(Exists("NoConnection"));
    Play(300ms);
    EXPECT_TRUE(Exists("NoConnection"));
    Tap("NoConnection/Panel/Button");
    EXPECT_FALSE(Exists("NoConnection"));
    Play(6s);
    EXPECT_TRUE(Exists("NoConnection")) << "there is still no connection";
}

struct OwnServiceTest : GameTest {
    void Order(const std::string& words) {
        const std::string state = (Files::DataFolder() / "service").string();
        ASSERT_EQ(std::system((Paths::LocalService().string() + " --state " + state + " " + words).c_str()), 0);
    }
    void StartWithoutNetwork() {
        Order("network off");
        OnlineConnection::Start("");
        Scenes::Load("Start");
        PlayUntil([&] { return Exists("NoConnection"); });
    }
};

TEST_F(OwnServiceTest, RetrySucceedsOnceNetworkIsBack) {
    StartWithoutNetwork();
    Tap("NoConnection/Panel/Button");
    Play(500ms);
    Order("network on");
    PlayUntil([] { return bool(Scenes::Find("Bootstrap")); });
}

TEST_F(OwnServiceTest, RetryRestartsDeadService) {
    StartWithoutNetwork();
    Order("network on");
    EXPECT_TRUE(Http::IsReachable());
    const std::string service = " -f '[l]ocalservice --state " + Files::DataFolder().string() + "'";
    ASSERT_EQ(std::system(("pkill -9" + service + " && while pgrep" + service + " > /dev/null; do :; done; sleep 0.2").c_str()), 0);
    EXPECT_FALSE(Http::IsReachable()) << "the port may belong to another user's program by now";
    Tap("NoConnection/Panel/Button");
    PlayUntil([] { return bool(Scenes::Find("Bootstrap")); });
}

TEST_F(StartUpTest, GameStartsWhenServicesStopAfterConnectionCheck) {
    PlayUntil([] { return bool(Scenes::Find("Bootstrap")); });
    service.Stop();
    const double start = Clock::RealSeconds();
    PlayUntil([&] { return Exists("Skip"); });
    Tap("Skip");
    PlayUntilScene("MAP_1");
    EXPECT_LT(Clock::RealSeconds() - start, 20);
}

TEST_F(StartUpTest, OutdatedVersionStopsAtUpdateNotice) {
    service.Operate("answer", "update", R"({"forceUpdate":1,"version":"2.0","message":"New shores!"})");
    PlayUntil([&] { return Exists("Skip"); });
    Tap("Skip");
    PlayUntil([&] { return Exists("Clock/Notice"); });
    EXPECT_EQ(TextOf("Clock/Notice/Panel/Title"), "New version: 2.0");
    EXPECT_EQ(TextOf("Clock/Notice/Panel/Text"), "New shores!");
    EXPECT_FALSE(Exists("Clock/Notice/Panel/Button"));
    Tap("Clock/Notice/Panel/Update");
    Play(20s);
    EXPECT_EQ(SceneController::Instance().ActiveSceneName(), "Splash");
}

TEST_F(StartUpTest, UnexpectedErrorStaysUntilRetry) {
    PlayerPrefController::CurrentMap = 1;  // the player has seen the intro
    PlayUntil([] { return bool(Scenes::FindFirst<ClockGate>()); });
    Scenes::FindFirst<ClockGate>()->ShowPopupReconnect();
    Play(6s);
    EXPECT_EQ(TextOf("Clock/Notice/Panel/Title"), "No connection");
    Scenes::FindFirst<ClockGate>()->ShowUnexpectedError("The tide is out");
    Play(10s);
    EXPECT_EQ(TextOf("Clock/Notice/Panel/Title"), "Unexpected error");
    EXPECT_EQ(TextOf("Clock/Notice/Panel/Text"), "The tide is out");
    EXPECT_FALSE(Exists("Clock/Notice/Panel/Update"));
    Tap("Clock/Notice/Panel/Button");
    PlayUntilScene("MAP_1");
}

TEST_F(StartUpTest, FailedStartShowsReason) {
    Files::Write(folder / "content/texts/DuplicateAssetKey.json", "[{");
    Content::SetFolders({folder / "content", "content", Paths::GeneratedContent()});
    PlayUntil([&] { return Exists("Failure"); });
    EXPECT_THAT(TextOf("Failure/Panel/Text"), testing::HasSubstr("SpriteController"));
    Play(10s);
    EXPECT_FALSE(Scenes::Find("MAP_1"));
}
}
