#include "game/island/CameraController.h"
#include "game/objects/loot/Loot.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/treasures/instant/HarvestMineralAdsUI.h"
#include "tests/support/WithTreasures.h"

namespace {
class DailyTreasureTest : public WithTreasures<GameTest> {
protected:
    void HarvestForVideo(std::string_view name) {
        Visit(name);
        WatchAd("HarvestBubble/Bubble");
    }
};
}

TEST_F(DailyTreasureTest, FreeTreasureReturnsNextDay) {
    Begin();
    Visit("r_1_001");
    EXPECT_FALSE(Exists("r_1_001/Bubble/Open/Ways/Buy"));
    EXPECT_FALSE(Exists("r_1_001/Bubble/Open/Ways/Watch"));
    Tap("r_1_001/Bubble/Open/Ways/Free");
    EXPECT_EQ(Owned("m_25"), 4);
    Reopen();
    EXPECT_EQ(Owned("m_25"), 4);
    EXPECT_FALSE(Exists("r_1_001"));
    Away(24h);
    Reopen();
    EXPECT_TRUE(Exists("r_1_001"));
    DeactivateMineralsInArea({{-17, -23}});
    Play(100ms);
    EXPECT_FALSE(Exists("r_1_001")) << "the treasure is removed when something is built there";
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(DailyTreasureTest, EachVideoLowersPriceOfCart) {
    ChangeContent("texts/Config/ConfigResourceAds.json", R"("price": 6, "adsCount": 2)", R"("price": 10, "adsCount": 3)");
    Begin();
    StartAds();
    Visit("r_71");
    for (const char* price : {"10", "7", "4"}) {
        EXPECT_EQ(TextOf("r_71/Bubble/Open/Ways/Buy/Price/Amount"), price);
        EXPECT_EQ(Owned("m_23"), 0);
        WatchAd("r_71/Bubble/Open/Ways/Watch");
    }
    EXPECT_EQ(Owned("m_23"), 8);
    EXPECT_FALSE(Exists("r_71"));
}

TEST_F(DailyTreasureTest, BubbleClosesTenSecondsAfterTapElsewhereUnlessUsed) {
    Begin({{"ss_001", 30}});
    StartAds();
    Visit("r_71");
    Tap("at 9,-33");
    Tap("r_71/Bubble/Open/Ways/Buy");
    EXPECT_EQ(Owned("ss_001"), 30) << "the first tap only wakes the bubble";
    Tap("at 9,-33");
    WatchAd("r_71/Bubble/Open/Ways/Watch");
    Play(11s);
    EXPECT_EQ(TextOf("r_71/Bubble/Open/Ways/Watch/Text"), "1/2");
    Tap("at 9,-33");
    Play(9s);
    EXPECT_TRUE(Exists("r_71/Bubble/Open"));
    Play(2s);
    EXPECT_FALSE(Exists("r_71/Bubble/Open"));
}

TEST_F(DailyTreasureTest, SecondTapOnCartOnlyOpensItsBubble) {
    Begin({{"ss_001", 30}});
    const SceneObject& cart = *FindByName("r_71");
    CloudManager::Instance()->CheckCloudActive(GridBuildSystem::WorldToCell(cart.Position()), 6);
    const std::pair<float, std::chrono::milliseconds> cases[] = {{1.1f, 350ms}, {1.1f, 700ms}, {0.9f, 700ms}, {0, 350ms}};
    for (const auto& [aboveMiddle, pause] : cases) {  // if the cart is high on the screen, the camera moves
        SCOPED_TRACE(aboveMiddle);
        cart.GetInChildren<HarvestMineralAdsUI>()->Hide();
        CameraController::Instance()->MoveTo(cart.Position() - Vector3{0, aboveMiddle}, 0.1f);
        Play(1s);
        const Vector2 place = ScreenPointOf(cart) - Vector2{25, 0};
        TapAt(place);
        Play(pause);
        TapAt(place);
        Play(11s);
        EXPECT_TRUE(Exists("r_71/Bubble/Open"));
        EXPECT_EQ(Owned("ss_001"), 30);
    }
}

TEST_F(DailyTreasureTest, VideoDiscountEndsWithBoughtCart) {
    Begin({{"ss_001", 30}});
    StartAds();
    Visit("r_71");
    WatchAd("r_71/Bubble/Open/Ways/Watch");
    Tap("r_71/Bubble/Open/Ways/Buy");
    EXPECT_EQ(Owned("m_23"), 8);
    Away(24h);
    Reopen();
    Visit("r_71");
    EXPECT_EQ(TextOf("r_71/Bubble/Open/Ways/Buy/Price/Amount"), "6");
}

TEST_F(DailyTreasureTest, ToolsBeyondInventoryLimitDropAsLoot) {
    Begin({{"ss_001", 30}});
    DataWrapperItem::AddItem("m_22", DataWrapperInfo::MaxInventory() - DataWrapperItem::InventoryCount() - 1);
    const int gems = Owned("ss_001"), axes = Owned("t_01");
    Visit("r_72");
    Tap("r_72/Bubble/Open/Ways/Buy");
    Await("r_010");
    EXPECT_EQ(Owned("ss_001"), gems - 8);
    EXPECT_EQ(Owned("t_01"), axes + 1);
    EXPECT_THAT(Scenes::FindFirst<Loot>()->TotalItem(), testing::AllOf(testing::Ge(2), testing::Le(8)));
}

TEST_F(DailyTreasureTest, UnreachableTreasureCannotBeOpened) {
    StartGameAt({.level = 4});
    Visit("r_71");
    EXPECT_TRUE(Exists("Notify"));
    EXPECT_FALSE(Exists("r_71/Bubble/Open"));
}

TEST_F(DailyTreasureTest, VideoTreasureReturnsDailyButSuppliesDoNot) {
    ChangeContent("texts/ads_reward.json", R"("ss_001", "intValue": 2)", R"("ss_001", "intValue": 50)");
    Begin();
    StartAds();
    const int gems = Owned("ss_001");
    EXPECT_EQ(TextOf("r_006/Label/Amount"), "+50");
    HarvestForVideo("r_006");
    HarvestForVideo("r_136");
    Reopen();
    EXPECT_EQ(Owned("ss_001"), gems + 50);
    EXPECT_FALSE(Exists("r_006"));
    Away(24h);
    Reopen();
    EXPECT_TRUE(Exists("r_006"));
    EXPECT_FALSE(Exists("r_136"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(DailyTreasureTest, DoubleTapOnVideoTreasureSpendsNoTicket) {
    Begin({{"ss_005", 1}});
    CloudManager::Instance()->CheckCloudActive(GridBuildSystem::WorldToCell(FindByName("r_006")->Position()), 6);
    Look("r_006");
    Play(1s);
    Tap("r_006");
    Play(330ms);
    TapAt(PlaceToTap("r_006"));
    Play(400ms);
    EXPECT_EQ(Owned("ss_005"), 1);
    Tap("r_006");
    EXPECT_EQ(Owned("ss_005"), 0);
}

TEST_F(DailyTreasureTest, BubbleShowsTicketOnlyWhileOneIsOwned) {
    Begin({{"ss_005", 1}});
    Visit("r_006");
    const auto price = FindByName("HarvestBubble/Bubble/Open/Icon")->Get<Image>();
    EXPECT_EQ(price->GetSprite(), Sprite::Find("Icons/ss_005.png"));
    DataWrapperItem::RemoveItem("ss_005", 1);
    Play(100ms);
    EXPECT_EQ(price->GetSprite(), Sprite::Find("Icons/ss_002.png")) << "the ticket was spent elsewhere";
    DataWrapperItem::AddItem("ss_005", 1);
    Tap("HarvestBubble/Bubble");
    EXPECT_EQ(Owned("ss_005"), 0);
    EXPECT_FALSE(Exists("r_006"));
}

TEST_F(DailyTreasureTest, TreasureOnAdCooldownShowsOnlyNotice) {
    Begin();
    AdsController::Instance()->SetCoolDownAds("mineral_gem");
    Visit("r_006");
    EXPECT_TRUE(Exists("Notify"));
    EXPECT_FALSE(Exists("HarvestBubble"));
}
