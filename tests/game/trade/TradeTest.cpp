#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/MessageManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/TimeManager.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/story/ArrowFind.h"
#include "game/trade/OrderBoard.h"
#include "game/travel/Travel.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

namespace {
class TradeTest : public WithAds<GameTest> {
protected:
    void OpenBoat() {
        Look("TradeBoat");
        Press("TradeBoat/Moored");
        Play(0.6s);
    }
    void StartAtBoat(std::vector<CountObject> items = {}) {
        StartGameAt({.level = 5, .quests = {"q3_03"}, .items = std::move(items)});
        DataWrapperItem::SetGem(200);
        OpenBoat();
    }
    void StartInVillage() {
        StartGameAt({.level = 5, .quests = {"q3_03"}});
        Travel::GoToMap(2);
        PlayUntilScene("MAP_2");
        AwaitGone("Curtain");
        FindByName("b_24")->Get<BuildingObject>()->RaiseLevel();
        DataWrapperItem::SetGem(200);
        Look("b_24");
        Press("b_24");
        Await("Request7/Buy");
    }
    void FillFirstOrder() {
        Play(0.6s);
        Press(Exists("Request0/Open/Give") ? "Request0/Open/Give" : "Request0/Open/Buy");
    }
    const OrderBoard boat{"os_1"}, village{"os_2"};
};
}

TEST_F(TradeTest, TenOrdersOpenFourBoxesAndGemsBringNewOrders) {
    StartAtBoat();
    for (int filled = 1; filled <= 10; ++filled) {
        FillFirstOrder();
        ASSERT_EQ(Exists("PopupGift"), filled >= 4 && filled % 2 == 0) << filled;
        if (!Exists("PopupGift")) continue;
        Play(3.3s);
        Tap("PopupGift");
        AwaitGone("PopupGift");
        EXPECT_TRUE(Exists("Box" + std::to_string(filled) + "/Opened"));
        EXPECT_EQ(Exists("Box10/Opened"), filled == 10);
    }
    EXPECT_EQ(Owned("ss_003"), 150);
    Press("TradeBoatUI/Panel/Close");
    Await("Ways/End");
    EXPECT_TRUE(Exists("TradeBoat/Away"));
    const int gems = Owned("ss_001");
    Tap("Ways/End");
    EXPECT_EQ(Owned("ss_001"), gems - 24);
    AwaitGone("TradeBoatWaitUI");
    OpenBoat();
    EXPECT_EQ(boat.State()->orders.size(), 10u);
    FillFirstOrder();
    Restart();
    EXPECT_EQ(boat.State()->point, 1);
    EXPECT_EQ(Owned("ss_003"), 150);
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, "order_10")->count, 1);
}

TEST_F(TradeTest, GemsBuyOnlyMissingItemsAndDoubleTapBuysOnce) {
    StartAtBoat({{"m_21", 1}});
    const Vector2 buy = PlaceToTap("Request0/Open/Buy");
    Tap("Request0/Open/Buy");
    Play(0.2s);
    TapAt(buy);
    EXPECT_EQ(boat.State()->point, 1);
    EXPECT_EQ(Owned("ss_001"), 199);
    EXPECT_EQ(Owned("m_21"), 0);
}

TEST_F(TradeTest, TapJustAfterRenewalDoesNotBuyNewOrder) {
    StartAtBoat();
    boat.State()->initTimeStamp = TimeManager::UnixTimeNow() - 240 * 60 + 2;
    Play(1s);
    const Vector2 buy = PlaceToTap("Request0/Open/Buy");
    PlayUntil([&] { return boat.SecondsLeft() > 2; });
    TapAt(buy);
    EXPECT_EQ(Owned("ss_001"), 200);
    Play(0.6s);
    TapAt(buy);
    EXPECT_LT(Owned("ss_001"), 200);
}

TEST_F(TradeTest, UnknownOrdersInSaveAreReplaced) {
    StartGameAt({.level = 5, .quests = {"q3_03"}});
    DataWrapperItem::SetGem(200);
    boat.State()->point = 5;
    for (const auto& order : boat.State()->orders) order->id = "gone";
    OpenBoat();
    EXPECT_EQ(boat.State()->orders.size(), 10u);
    FillFirstOrder();
    EXPECT_EQ(boat.State()->point, 6);
}

TEST_F(TradeTest, MoreTapsOnGiveDoNotBuyNextOrder) {
    StartInVillage();
    const CountObject asked = village.State()->orders[0]->requirement;
    village.State()->orders[1]->requirement = asked;
    DataWrapperItem::SetItem(asked.id, asked.count);
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    const Vector2 finger = PlaceToTap("Request0/Give"), sameItem = PlaceToTap("Request1/Give");
    TapAt(finger);
    for (const auto pause : {0.38s, 0.3s, 0.3s}) {  // a double tap, and a player who goes on giving
        Play(pause);
        for (const Vector2 place : {finger, sameItem}) TapAt(place);
        EXPECT_EQ(Owned("ss_001"), 200);
    }
    ASSERT_TRUE(Exists("Request0/Buy") && Exists("Request1/Buy"));
    HoldAt(finger, 600ms);  // pressed while the price is locked
    EXPECT_EQ(Owned("ss_001"), 200);
    for (int bought = 0; bought < 2; ++bought) {
        const int gems = Owned("ss_001");
        TapAt(finger);
        EXPECT_LT(Owned("ss_001"), gems);
        Play(600ms);
    }
}

TEST_F(TradeTest, BoughtOrderThatTakesItemsOfAnotherLocksItsPrice) {
    StartInVillage();
    CountObject& asked = village.State()->orders[1]->requirement;
    village.State()->orders[0]->requirement = {asked.id, asked.count + 1};
    DataWrapperItem::SetItem(asked.id, asked.count);
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    Play(1s);
    const Vector2 give = PlaceToTap("Request1/Give");
    Tap("Request0/Buy");
    const int gems = Owned("ss_001");
    Play(0.8s);
    TapAt(give);
    EXPECT_EQ(Owned("ss_001"), gems);
    Play(0.8s);
    TapAt(give);
    EXPECT_LT(Owned("ss_001"), gems);
}

TEST_F(TradeTest, OpenVillageOrdersUpdateWhenItemsArrive) {
    StartInVillage();
    const CountObject asked = village.State()->orders[0]->requirement;
    DataWrapperItem::SetItem(asked.id, asked.count);
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    EXPECT_TRUE(Exists("Request0/Give"));
}

TEST_F(TradeTest, QuickTapsFillOrdersButDoubleTapOnGiftDoesNot) {
    StartGameAt({.level = 5, .quests = {"q3_03"}});
    const auto ownAllThatIsAsked = [this] {
        for (const auto& order : boat.State()->orders) DataWrapperItem::SetItem(order->requirement.id, 99);
    };
    ownAllThatIsAsked();
    OpenBoat();
    for (const std::string request : {"Request0", "Request1", "Request2", "Request3"}) {
        TapAt(PlaceToTap(request + "/Open/Give"));
        Play(0.25s);
    }
    EXPECT_EQ(boat.State()->point, 4);

    Await("PopupGift");
    ownAllThatIsAsked();
    Play(4s);
    const Vector2 finger = PlaceToTap("Request0/Open/Give");
    TapAt(finger);
    Play(0.2s);
    TapAt(finger);
    EXPECT_EQ(boat.State()->point, 4);
}

TEST_F(TradeTest, RefreshedOrderIsReplacedAfterHalfHour) {
    StartAtBoat();
    EXPECT_FALSE(Exists("Request0/Open/Refresh"));
    boat.State()->initTimeStamp -= 240 * 60;
    Press("Request0/Open/Refresh");
    EXPECT_TRUE(Exists("Request0/Locked"));
    Clock::Sleep(1795);
    Play(2s);
    EXPECT_TRUE(Exists("Request0/Locked"));
    Play(5s);
    EXPECT_TRUE(Exists("Request0/Open"));
}

TEST_F(TradeTest, VideoShortensWaitAndClockSetBackDoesNotLengthenIt) {
    StartGameAt({.level = 12, .quests = {"q3_03"}});
    StartAds();
    boat.State()->point = 10;
    boat.State()->initTimeStamp += 100'000;
    EXPECT_EQ(boat.SecondsLeft(), 240 * 60);
    boat.State()->initTimeStamp -= 220 * 60;
    Look("TradeBoat");
    Press("TradeBoat/Away");
    Await("Ways/Watch");
    WatchAd("Ways/Watch");
    Play(2s);
    EXPECT_FALSE(Exists("TradeBoatWaitUI"));
    EXPECT_TRUE(Exists("TradeBoat/Moored"));
}

TEST_F(TradeTest, BoatAppearsWithItsQuestAndCanBeFound) {
    StartGameAt({.level = 5, .quests = {"q3_02"}});
    EXPECT_FALSE(Exists("TradeBoat/Moored"));
    DataWrapperQuest::CompleteQuest("q3_03");
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q3_03"});
    EXPECT_TRUE(Exists("TradeBoat/Moored"));
    FindSource("os_1");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "TradeBoat");
}

TEST_F(TradeTest, FirstBoatOrdersAreEasyEvenAfterTravel) {
    StartGameAt({.level = 3, .quests = {"q3_03"}});
    Travel::GoToMap(2);
    PlayUntilScene("MAP_2");
    village.Renew();
    Travel::GoToMap(1);
    PlayUntilScene("MAP_1");
    const auto orders = boat.State()->orders;
    EXPECT_EQ(orders.size(), 10u);
    for (const auto& order : orders) EXPECT_LE(order->requirement.count, 5) << order->id;
    EXPECT_EQ(ConfigWrapperOrder::GetOrderData("os_1", orders.front()->id)->level, 100);
}

TEST_F(TradeTest, VillagePaysOnceAtGoalAndKeepsSurplusPoints) {
    StartInVillage();
    village.State()->point = 8;
    Tap("Request7/Buy");
    Press("RewardPanel/Panel/Collect");
    Play(3s);
    EXPECT_EQ(village.State()->point, 1);
    EXPECT_EQ(Owned("ss_003"), 50);
    EXPECT_FALSE(Exists("TribalOrderUI/Block"));
    EXPECT_FALSE(Exists("Request7"));

    Press("TribalOrderUI/Panel/Close");
    village.State()->initTimeStamp -= 480 * 60;
    village.State()->orders[0]->id = "gone";
    AwaitGone("TribalOrderUI");
    Press("b_24");
    Await("Request7");
    EXPECT_EQ(village.State()->point, 1);
    EXPECT_NE(village.State()->orders[0]->id, "gone");
}
