// All ways in which an ad can end: it ends exactly once, the game is restored, and the next ad can be watched.
#include "game/ads/mediation/TestAdScreen.h"
#include "game/shell/sounds/AudioManager.h"
#include "tests/game/ads/OnlineAdsTest.h"

namespace {
class EndingsTest;

struct Ending {
    const char* name;
    bool ownSource;  // an in-house ad; otherwise one of the test network
    const char* loads;
    std::function<void(EndingsTest&)> beforeTap, duringAd;
    enum { Watched, ClosedEarly, NotShown } how;
    int rewards, tickets;
};
void PrintTo(const Ending& ending, std::ostream* out) { *out << ending.name; }

class EndingsTest : public OnlineAdsTest, public testing::WithParamInterface<Ending> {
public:
    void DeleteCreatives() { std::filesystem::remove_all(AdInhouseModel::AdsFolderPath()); }
    void StopService() { service.Stop(); }
    void Pause() { Away(2min); }
    void LeaveIsland() {
        SceneController::Instance().LoadScene("MAP_1");
        Step();
        PlayUntilScene("MAP_1");
    }
    // The ad's source is chosen only after the backend has answered, so the files are missing by then.
    void LoseCreativesAfterTap() {
        button->Get<Button>()->onClick.Add(button.Peek(), [this, once = true]() mutable {
            if (std::exchange(once, false)) DeleteCreatives();
        });
    }
    void RequestTooSoonBefore() {
        Ads().ShowVideoAds({}, {});
        Hurry([this] { return Exists("TestAd"); });
        Scenes::FindFirst<TestAdScreen>()->OnClickClose();
        AwaitGone("TestAd");
        Hurry([] { return Ads().IsRewardVideoAdsReady(); });
    }

protected:
    static bool IsMusicHeard() {
        const Handle<AudioSource> music = FindByName("MusicSource")->Get<AudioSource>();
        return music->IsPlaying() && music->Volume() > 0;
    }
    // Time in the background counts as play time only while an ad is shown.
    bool CountsAbsenceAsPlay() {
        const int before = VyrClient::GetTotalTimePlay();
        Away(100s);
        return VyrClient::GetTotalTimePlay() - before >= 100;
    }
    void See(const std::string& screen, bool toTheEnd, const std::function<void(EndingsTest&)>& meanwhile = {}) {
        Hurry([this] { return Exists("TestAd") || Exists("VideoAd"); });
        ASSERT_TRUE(Exists(screen));
        if (meanwhile) meanwhile(*this);
        if (toTheEnd) Hurry([&] { return !Exists(screen + "/Countdown") && Exists(screen + "/Close"); });
        else Hurry(1.5);
        EXPECT_FALSE(IsMusicHeard());
        Tap(screen + "/Close");
        AwaitGone(screen);
    }
};

constexpr const char* filled = R"({"loadSeconds": 0})";
const Ending endings[] = {
    {"Watched", false, filled, {}, {}, Ending::Watched, 1, 0},
    {"OwnWatched", true, filled, {}, {}, Ending::Watched, 1, 0},
    {"ClosedEarly", false, filled, {}, {}, Ending::ClosedEarly, 0, 0},
    {"DisplayFailure", false, R"({"loads": ["broken", "fill"]})", {}, {}, Ending::NotShown, 0, 0},
    {"NoFillAnywhere", true, R"({"loads": ["none"]})", &EndingsTest::LoseCreativesAfterTap, {}, Ending::NotShown, 0, 0},
    {"FileGoneWhilePlaying", true, filled, {}, &EndingsTest::DeleteCreatives, Ending::Watched, 1, 0},
    {"Throttled", false, filled, &EndingsTest::RequestTooSoonBefore, {}, Ending::NotShown, 0, 0},
    {"ServiceDown", false, filled, &EndingsTest::StopService, {}, Ending::Watched, 1, 0},
    {"GamePaused", false, filled, {}, &EndingsTest::Pause, Ending::Watched, 1, 0},
    {"IslandLeft", true, filled, {}, &EndingsTest::LeaveIsland, Ending::Watched, 0, 1},
};
}

INSTANTIATE_TEST_SUITE_P(, EndingsTest, testing::ValuesIn(endings), [](const auto& info) { return info.param.name; });

TEST_P(EndingsTest, AdEndsOnceAndRestoresGame) {
    const Ending& ending = GetParam();
    service.Operate("ad-unit", videoUnit, ending.loads);
    if (!ending.ownSource) WithoutCampaigns();
    AudioManager::SetMusic(true);
    StartOnline();
    Hurry([&] { return ending.ownSource ? Inhouse().IsVideoRewardAdsReady() : Ads().IsRewardVideoAdsReady(); });
    PlaceButton("energy");

    if (ending.beforeTap) ending.beforeTap(*this);
    Tap("Offer");
    if (ending.how != Ending::NotShown) See(ending.ownSource ? "VideoAd" : "TestAd", ending.how == Ending::Watched, ending.duringAd);
    else Hurry([this] { return TextOf("Notify") == Strings::Get("ad_not_downloaded"); });
    Hurry(3.0);

    EXPECT_FALSE(AdsController::IsAdRunning());
    EXPECT_EQ(closings, button ? 1 : 0);
    EXPECT_EQ(rewards, ending.rewards);
    EXPECT_EQ(Owned("ss_005"), ending.tickets);
    EXPECT_EQ(Ads().GetAdsCount("energy"), ending.rewards + ending.tickets);
    EXPECT_TRUE(IsMusicHeard());
    EXPECT_FALSE(CountsAbsenceAsPlay());

    DataWrapperItem::SetItem("ss_005", 0);
    if (ending.name == std::string("ServiceDown")) ScriptedNetwork::Use();
    if (!button) PlaceButton("energy");
    Hurry([this] { return Exists("Offer/Film"); });
    const bool isOwnReady = Inhouse().IsVideoRewardAdsReady();  // false if the file was deleted after loading
    Tap("Offer");
    See(isOwnReady ? "VideoAd" : "TestAd", true);
    EXPECT_EQ(rewards, ending.rewards + 1);
}
