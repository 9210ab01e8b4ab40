#include "game/rewards/ItemProp.h"
#include "game/shell/BuildMenu.h"
#include "runtime/base/Tween.h"
#include "tests/game/ads/AdsTest.h"

using WatchButtonTest = AdsTest;

TEST_F(WatchButtonTest, WatchedVideoPaysOnceAndOneClosedEarlyPaysNothing) {
    StartGameAt({});
    PlaceButton("energy");
    EXPECT_TRUE(Exists("Offer/Ticket"));
    StartAds();
    EXPECT_TRUE(Exists("Offer/Film"));

    WatchAd("Offer");
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(closings, 1);
    Step(2);
    WatchAd("Offer", false);
    EXPECT_EQ(rewards, 1);
    EXPECT_EQ(closings, 2);
    EXPECT_EQ(Ads().GetAdsCount("energy"), 1);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(WatchButtonTest, TicketsReplaceVideosAndLastOneOpensTicketOffer) {
    StartGameAt({.items = {{"ss_005", 2}, {"ss_001", 20}}});
    const int gems = Owned("ss_001");
    PlaceButton("energy");
    Tap("Offer");
    Play(1s);
    EXPECT_FALSE(Exists("BuyTicketUI"));
    Tap("Offer");
    EXPECT_EQ(rewards, 2);
    EXPECT_EQ(Ads().GetAdsCount("energy"), 2);

    Await("BuyTicketUI/Panel/Buy");
    Tap("BuyTicketUI/Panel/Buy");
    EXPECT_EQ(Owned("ss_005"), 3);
    EXPECT_EQ(Owned("ss_001"), gems - 12);
}

TEST_F(WatchButtonTest, ButtonWithoutVideosLeftOpensTicketTab) {
    StartGameAt({.level = 5, .items = {{"ss_001", 12}}});
    StartAds();
    PlaceButton("mineral_supply");
    Ads().OnWatchAdsCompleted("mineral_supply");  // its only video of the day
    Tap("Offer");
    button->Object().SetActive(false);
    Await("ticket_3/Buy");
    Play(500ms);
    const Vector2 place = PlaceToTap("ticket_3/Buy"), swipe{50, 0};
    Drag(place, place + swipe);
    EXPECT_EQ(Owned("ss_005"), 0) << "a swipe buys nothing";
    Tap("ticket_3/Buy");
    for (int i = 0; i < 3; ++i) WatchAd("ticket_ad/Watch");
    EXPECT_EQ(Owned("ss_005"), 6);
    EXPECT_EQ(Owned("ss_001"), 0);
    EXPECT_FALSE(Exists("ticket_ad/Watch"));
    EXPECT_THAT(TextOf("ticket_ad/Reset"), testing::HasSubstr("13h 59m"));

    Clock::Sleep(14 * 3600);
    Play(2s);
    EXPECT_EQ(TextOf("ticket_ad/Remaining"), "Left today: 3");
}

TEST_F(WatchButtonTest, FlyingTicketsStopWhenTheirTabCloses) {
    StartGameAt({.level = 5, .items = {{"ss_001", 12}}});
    OpenBuildMenu(BuildMenu::Ticket);
    Await("ticket_3/Buy");
    Play(500ms);
    Tap("ticket_3/Buy");
    const auto flying = ItemProp::ActiveItemProps();
    ASSERT_EQ(flying.size(), 3u);

    Tap("Tabs/Energy");
    EXPECT_THAT(ItemProp::ActiveItemProps(), testing::IsEmpty());
    for (const Handle<ItemProp>& prop : flying) EXPECT_FALSE(Tween::IsAnyRunning(&prop->Object()));
}

TEST_F(WatchButtonTest, ButtonHiddenWhileWaitingStillNoticesVideo) {
    StartGameAt({});
    PlaceButton("energy");
    button->Object().SetActive(false);
    button->Object().SetActive(true);
    StartAds();
    EXPECT_TRUE(Exists("Offer/Film"));
}

TEST_F(WatchButtonTest, LevelSixGivesTwoTicketsOnceWithExplanation) {
    StartGameAt({.level = 6, .changeSave = [](GameData& data) { data.flags.clear(); }});
    Await("BuyTicketTutUI/Panel/Ok");
    Tap("BuyTicketTutUI/Panel/Ok");
    Restart();
    Play(2s);
    EXPECT_EQ(Owned("ss_005"), 2);
    EXPECT_FALSE(Exists("BuyTicketTutUI"));
}
