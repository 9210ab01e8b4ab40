#include "debug/playthrough/Reader.h"
#include "game/ads/breaks/AdsFullUI.h"
#include "game/ads/breaks/NoAdBreak.h"
#include "game/save/DataController.h"
#include "game/story/DialogController.h"
#include "tests/game/ads/OnlineAdsTest.h"

namespace {
class BreaksTest : public OnlineAdsTest {
protected:
    BreaksTest() {
        service.Operate("set", "ad_full_settings", R"([{"level": 2, "adsCooldown": 300, "timeRemoveAds": 1800}])");
        WithoutCampaigns();
    }

    // Seconds until the next ad break; empty if none comes within the limit.
    std::optional<double> SecondsToBreak(double limit = 400) {
        const double start = Clock::RealSeconds();
        while (!Exists("TestAd") && Clock::RealSeconds() - start < limit) Step(Http::IsBusy() ? 0.004 : 1);
        return Exists("TestAd") ? std::optional(Clock::RealSeconds() - start) : std::nullopt;
    }
    void SitThroughBreak() {
        ASSERT_TRUE(SecondsToBreak());
        FinishAd(false);
    }
    // Also closes the offer to remove ads, which follows the first break.
    void CloseThanks() {
        Press("Gift/Panel/Ok");
        Press("RemoveAdPanel/Panel/Close");
    }
    void TapParrot() {
        Hurry([this] { return Exists("Bird/Bubble"); });
        Look("Parrot");
        Tap("Bird/Body");
    }
    int Wealth() const { return Owned("ss_001") + Owned("ss_003") + Owned("ss_000"); }
};
}

TEST_F(BreaksTest, NoAdBreakBelowMinimumLevel) {
    StartOnline({.level = 1});
    EXPECT_FALSE(SecondsToBreak());
}

TEST_F(BreaksTest, AdBreakFollowsEachCooldownAndParrotPaysOnce) {
    service.Operate("unset", "panel_reward_ads_full");
    StartOnline({.level = 2});
    for (int i = 0; i < 2; ++i) {
        EXPECT_NEAR(SecondsToBreak().value_or(0), 308, 8);
        FinishAd(false);
    }
    EXPECT_FALSE(Exists("AdBreak/Now"));
    EXPECT_FALSE(Exists("AdBreak/Gift"));

    RestartOnline();
    EXPECT_EQ(TextOf("Bubble/Count"), "2");
    const int before = Wealth();
    TapParrot();
    CollectRewards();
    EXPECT_GE(Wealth(), before + 2);
    Hurry([this] { return !Exists("Parrot/Bird"); });
    RestartOnline();
    EXPECT_FALSE(Exists("Parrot/Bird"));
}

TEST_F(BreaksTest, TravelDoesNotResetCooldown) {
    StartOnline({.level = 2});
    Hurry(200);
    SceneController::Instance().LoadScene("MAP_1");
    Hurry(5);
    EXPECT_NEAR(SecondsToBreak().value_or(0), 103, 10);
}

TEST_F(BreaksTest, OvernightAbsenceRestartsCooldown) {
    StartOnline({.level = 2});
    Hurry(200);
    Away(8h);
    PlayUntilScene("MAP_1");
    EXPECT_GT(SecondsToBreak().value_or(0), 290);
}

// Time away does not count towards the cooldown, and no ad break comes in the first 2 minutes after it.
TEST_F(BreaksTest, NoAdBreakRightAfterHourAway) {
    service.Operate("set", "ad_full_settings",
                    R"([{"level": 2, "adsCooldown": 300, "timeRemoveAds": 1800, "cooldownAfterAdsReward": 120}])");
    StartOnline({.level = 2});
    Hurry(100);
    Away(1h);
    EXPECT_NEAR(SecondsToBreak().value_or(0), 208, 10);
    FinishAd(false);
    CloseThanks();
    Hurry(280);
    Away(1h);
    EXPECT_NEAR(SecondsToBreak().value_or(0), 125, 10);
}

TEST_F(BreaksTest, NewsWaitUntilThanksAreClosed) {
    StartOnline({.level = 2});
    SitThroughBreak();
    Await("Gift/Panel/Ok");
    LetNewsAppear(true);
    NewsQueue::EventEnded({.kind = "minigame", .event = "smash", .prizes = {{"m_21", 2}}});
    Hurry(5.0);
    EXPECT_EQ(UIHolder::Instance()->GetPopupActive(), 0);
    CloseThanks();
    Await("StartAndEndUI/Panel/Over/Finish");
}

TEST_F(BreaksTest, DialogStartedDuringAdBreakComesBeforeThanks) {
    StartOnline({.level = 2});
    ASSERT_TRUE(SecondsToBreak());
    DialogController::Instance()->ShowInTutorial("d_bell");
    FinishAd(false);
    Reader player;
    for (int second = 0; second < 60 && !(second > 1 && Reader::IsIslandFree()); ++second) {
        Hurry(1.0);
        player.ReadOn();
    }
    EXPECT_TRUE(player.Story().starts_with("d_bell 2, AdBreak 1")) << player.Story();
}

TEST_F(BreaksTest, FailedAdBreakEarnsNothingAndNextOneIsShown) {
    service.Operate("ad-unit", interstitialUnit, R"({"loads": ["broken", "fill"]})");
    StartOnline({.level = 2});
    EXPECT_FALSE(SecondsToBreak());
    EXPECT_FALSE(Exists("AdBreak/Now"));
    EXPECT_EQ(DataController::Data().adsFullRewardCount, 0);
    EXPECT_TRUE(SecondsToBreak());
}

TEST_F(BreaksTest, AdBreakWaitsWhilePlayerIsBusy) {
    StartOnline({.level = 2});
    Hurry([this] { return Exists("AdBreak/Soon"); }, 400);
    SceneObject& signIn = Scenes::Active()->NewObject("SignIn");
    signIn.Add<NoAdBreak>();
    EXPECT_FALSE(SecondsToBreak(60));
    EXPECT_FALSE(Exists("AdBreak/Soon"));
    signIn.SetActive(false);
    EXPECT_TRUE(SecondsToBreak(15));
}

TEST_F(BreaksTest, VideoRemovesAdBreaksForHalfHour) {
    StartOnline({.level = 2});
    EXPECT_FALSE(Exists("RightColumn/RemoveAds"));
    SitThroughBreak();
    Press("Gift/Panel/Ok");
    Press("Suggestion/Watch");
    FinishAd();
    EXPECT_THAT(TextOf("Panel/Window/Text"), testing::HasSubstr("30 minutes"));
    Press("RemoveAdPanel/Panel/Close");
    Await("RightColumn/RemoveAds");
    EXPECT_FALSE(Exists("RightColumn/RemoveAds/Badge"));

    Step(1500);
    EXPECT_NEAR(SecondsToBreak().value_or(0), 305, 10);
}

TEST_F(BreaksTest, PurchaseRemovesAdBreaksForGood) {
    service.Operate("unset", "panel_reward_ads_full");
    StartOnline({.level = 2});
    SitThroughBreak();
    Press("RightColumn/RemoveAds");
    Press("RemoveAdPanel/Panel/Buy");
    Press("Gems2/Buy");
    Press("Choice/Pay");
    Hurry(AdsFullUI::NoMoreAdsFull);
    Hurry(3.0);
    UIHolder::Instance()->CloseAllPopups();
    Hurry([this] { return Exists("RemoveAdPanel/Panel/Thanks"); });
    Press("Thanks/Ok");
    EXPECT_FALSE(Exists("RightColumn/RemoveAds"));
    EXPECT_TRUE(UIHolder::Instance()->IsUIActive());
    EXPECT_FALSE(SecondsToBreak());
}

TEST_F(BreaksTest, ComebackGiftSurvivesRestartAndIsPaidOnce) {
    service.Operate("comeback", R"([{"id": "ss_001", "count": "25"}])");
    StartOnline();
    const int gems = Owned("ss_001");
    Hurry([this] { return Exists("Bird/Bubble"); });
    RestartOnline();
    EXPECT_EQ(Owned("ss_001"), gems);
    TapParrot();
    CollectRewards();
    RestartOnline();
    Hurry(2.0);
    EXPECT_EQ(Owned("ss_001"), gems + 25);
    EXPECT_FALSE(Exists("Parrot/Bird"));
}

TEST_F(BreaksTest, ComebackGiftWithLostAnswerIsPaidAtNextStart) {
    service.Operate("comeback", R"([{"id": "ss_001", "count": "25"}])");
    service.Operate("reply", "/backend/api/user/notification/datas", "200", R"([{"id": "notice-1", "customData":
        {"push_reward_comeback": "[{\"id\": \"ss_001\", \"count\": \"25\"}, {\"id\": \"zz_1\", \"count\": \"3\"}]"}}])");
    service.Operate("cut", "1", "/backend/api/user/notification/claim");
    StartOnline();
    const int gems = Owned("ss_001");
    Hurry(3.0);
    EXPECT_FALSE(Exists("Bird/Bubble"));
    RestartOnline();
    TapParrot();
    CollectRewards();
    EXPECT_EQ(Owned("ss_001"), gems + 25);
    EXPECT_FALSE(FindById(DataController::Data().inventory, "zz_1"));
    RestartOnline();
    Hurry(2.0);
    EXPECT_FALSE(Exists("Parrot/Bird"));
}
