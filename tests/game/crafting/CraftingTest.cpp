#include "game/characters/CharacterController.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/story/ArrowFind.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "tests/game/crafting/WorkshopTest.h"
#include "tests/support/WatchAds.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
class CraftingTest : public WithAds<WorkshopTest> {
protected:
    // A rope (t_09) takes 6 minutes and 4 fibres (m_20).
    void StartAtWorkshop(int level = 6, std::vector<CountObject> items = {{"m_20", 20}, {"m_21", 10}, {"m_22", 10}}) {
        StartGameAt({.level = level, .items = std::move(items), .buildings = {{"b_04", 1}, {"b_09", 1}}});
        Visit("b_04");
    }
};
}

TEST_F(CraftingTest, DraggedCardIsCraftedAndCollectedFromBubble) {
    StartAtWorkshop();
    DragCard("t_09", "CraftingUI/Panel/Title");
    EXPECT_EQ(Owned("m_20"), 20);
    DragCard("t_09");
    EXPECT_EQ(Owned("m_20"), 16);
    Leave("CraftingUI");
    Tap("b_04/Bubbles/Row/Bubble");
    EXPECT_EQ(Owned("t_09"), 0);

    Restart();
    Wait(6min);
    Look("b_04");
    Tap("b_04/Bubbles/Row/Bubble/Ready");
    Play(100ms);
    EXPECT_FALSE(Exists("b_04/Bubbles"));
    Restart();
    EXPECT_EQ(Owned("t_09"), 1);
    EXPECT_EQ(Owned("m_20"), 16);
    EXPECT_THAT(TimesLeft("b_04"), IsEmpty());
}

TEST_F(CraftingTest, FirstAxeIsInstantAndFirstPickaxeTakesHalfMinute) {
    StartAtWorkshop();
    Tap("Cards/t_01");
    EXPECT_EQ(TextOf("Material1/Count"), "<color=#2E9C00>10</color>/2");
    EXPECT_THAT(TimesLeft("b_04"), IsEmpty());
    Tap("Cards/t_01");
    Tap("Slots/t_01/Ready");
    EXPECT_EQ(Owned("t_01"), 1);
    DragCard("t_02");
    DragCard("t_01");
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(30), About(330)));
}

TEST_F(CraftingTest, LockedCardShowsRecipeThenLevelAndStartsNothing) {
    StartGameAt({.level = 5, .items = {{"ss_001", 100}}, .buildings = {{"b_04", 1}, {"b_09", 2}}});
    Visit("b_09");
    Tap("Cards/t_14");
    EXPECT_TRUE(Exists("Material1/Count") && !Exists("Notify"));
    Tap("Cards/t_14");
    EXPECT_EQ(TextOf("Notify"), "Opens at level 7");
    Play(500ms);
    EXPECT_FALSE(Exists("ResourceMissingMultiple"));
    EXPECT_THAT(TimesLeft("b_09"), IsEmpty());
}

TEST_F(CraftingTest, FinishCostsOneGemPerFiveMinutesAndLastHalfMinuteIsFree) {
    StartAtWorkshop(6, {{"m_20", 20}, {"ss_001", 20}});
    for (const auto& [left, price] : {std::pair{30, 0}, {31, 1}, {300, 1}, {301, 2}}) {
        DragCard("t_09");
        const int gems = Owned("ss_001");
        Crafts::ReduceTime("b_04", TimesLeft("b_04").front() - left);
        CraftingUI::Instance()->Slots().front()->OnClickComplete();
        EXPECT_EQ(gems - Owned("ss_001"), price) << left;
        Play(100ms);
        Tap("Slots/t_09/Ready");
    }
    EXPECT_EQ(Owned("t_09"), 4);

    DataWrapperItem::SetGem(1);
    DragCard("t_09");
    Tap("Slots/t_09/Running/Finish");
    EXPECT_EQ(Owned("ss_001"), 1);
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(360)));
}

TEST_F(CraftingTest, TapOnFreeButtonDoesNotBuyNextCraft) {
    StartAtWorkshop(6, {{"m_20", 20}, {"ss_001", 20}});
    for (int i = 0; i < 2; ++i) DragCard("t_09");
    Crafts::ReduceTime("b_04", TimesLeft("b_04").front() - 2);
    Play(1s);
    ASSERT_EQ(TextOf("Slots/t_09/Running/Finish/Price"), "Free");
    const Vector2 finish = PlaceToTap("Slots/t_09/Running/Finish");
    Pointer::Move(finish);
    Pointer::Press();
    PlayUntil([&] { return TextOf("Slots/t_09/Running/Finish/Price") == "2"; });
    Pointer::Release();
    Play(100ms);
    EXPECT_EQ(Owned("ss_001"), 20) << "pressed before the craft changed";
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 20) << "pressed just afterwards";
    Play(1500ms);
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 18);
}

TEST_F(CraftingTest, MoreTapsOnFreeButtonDoNotBuyNextCraft) {
    StartAtWorkshop(6, {{"m_20", 20}, {"ss_001", 20}});
    for (int i = 0; i < 2; ++i) DragCard("t_09");
    Crafts::ReduceTime("b_04", TimesLeft("b_04").front() - 20);
    Play(1s);
    const Vector2 finish = PlaceToTap("Slots/t_09/Running/Finish");
    TapAt(finish);
    for (int tap = 0; tap < 2; ++tap) {
        Play(600ms);
        ASSERT_EQ(TextOf("Slots/t_09/Running/Finish/Price"), "2");
        TapAt(finish);
        EXPECT_EQ(Owned("ss_001"), 20);
    }
    Play(400ms);
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 18);
}

TEST_F(CraftingTest, TapToCollectFinishedCraftDoesNotBuyNextCraft) {
    StartAtWorkshop(6, {{"m_20", 20}, {"ss_001", 20}});
    for (int i = 0; i < 2; ++i) DragCard("t_09");
    Play(1s);
    const Vector2 finish = PlaceToTap("Slots/t_09/Running/Finish");
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 18);
    Play(1s);
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 18);
    Play(1s);
    TapAt(finish);
    EXPECT_EQ(Owned("ss_001"), 16);
}

TEST_F(CraftingTest, FullQueueAcceptsNothingUntilCraftIsCancelledOrReady) {
    StartAtWorkshop();
    for (int i = 0; i < 4; ++i) DragCard("t_09");
    EXPECT_EQ(Owned("m_20"), 8);
    Tap("Slots/t_09[2]/Waiting/Cancel");
    EXPECT_EQ(Owned("m_20"), 12);
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(360), About(720)));

    DragCard("t_09");
    Wait(6min);
    DragCard("t_09");
    EXPECT_EQ(Owned("t_09"), 1);
    EXPECT_EQ(Owned("m_20"), 4);
}

TEST_F(CraftingTest, CancelledCraftStaysCancelledAfterKill) {
    StartAtWorkshop();
    for (int i = 0; i < 2; ++i) DragCard("t_09");
    DataController::CheckSaveData(true);
    Tap("Slots/t_09[2]/Waiting/Cancel");
    DataController::SaveData(false);  // a save of the player's record only, without the island
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    EXPECT_EQ(Owned("m_20"), 16);
    EXPECT_EQ(TimesLeft("b_04").size(), 1u);
}

TEST_F(CraftingTest, CraftStaysReadyWhenInventoryOrTableIsFull) {
    StartAtWorkshop(6, {{"m_20", 4}, {"m_25", 4}, {"t_10", 3}});
    DragCard("t_09");
    DataWrapperItem::AddItem("m_21", DataWrapperInfo::MaxInventory());
    Wait(6min);
    Tap("Slots/t_09/Ready");
    Await("Notify", Strings::Get("Max storage"));
    EXPECT_EQ(Owned("t_09"), 0);

    Tap("CraftingUI/Panel/Next");
    Play(1s);
    DragCard("t_10");
    Wait(3min);
    Tap("Slots/t_10/Ready");
    AwaitGone("CraftingUI");
    EXPECT_EQ(Owned("t_10"), 3);
    EXPECT_THAT(TimesLeft("b_09"), ElementsAre(0));
}

TEST_F(CraftingTest, BuyingMissingIngredientsStartsCraft) {
    StartGameAt({.level = 6, .quests = {"q2_09"}, .items = {{"m_20", 1}, {"ss_001", 50}}, .buildings = {{"b_04", 1}}});
    Visit("b_04");
    DragCard("t_09");
    Play(500ms);
    Tap("ResourceMissingMultiple/Panel/Buy");
    EXPECT_EQ(Owned("m_20"), 0);
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(360)));
}

TEST_F(CraftingTest, RecipeAbovePlayerLevelCannotBeCrafted) {
    StartAtWorkshop(2);
    DragCard("t_09");
    EXPECT_THAT(TimesLeft("b_04"), IsEmpty());
}

TEST_F(CraftingTest, BoostersAndVideosShortenOnlyRunningCraft) {
    StartAtWorkshop(14, {{"m_20", 20}, {"bs_02", 2}});
    EXPECT_FALSE(Exists("Queue/Boost"));
    StartAds();
    for (int i = 0; i < 3; ++i) DragCard("t_09");
    WatchAd("Queue/Watch");
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(360), About(720), 0));

    DataController::Data().level = 15;
    CraftingUI::Instance()->Init("b_04");
    Play(1s);
    Tap("Queue/Boost");
    Play(500ms);
    Tap("Boosters/List/bs_02/Open/Use");
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(360), 0, 0));
    EXPECT_EQ(Owned("bs_02"), 1);
}

TEST_F(CraftingTest, FirstPurchaseGivesFourthSlotOnlyToWorkshop) {
    StartGameAt({.level = 6, .items = {{"m_20", 20}}, .buildings = {{"b_04", 1}, {"b_09", 1}}, .changeSave = [](GameData& data) {
                     data.firstIAPActive = data.hasFirstIAPBoost = true;
                 }});
    Visit("b_04");
    for (int i = 0; i < 5; ++i) DragCard("t_09");
    EXPECT_EQ(TimesLeft("b_04").size(), 4u);
    Tap("CraftingUI/Panel/Previous");
    EXPECT_EQ(CraftingUI::Instance()->IdBuilding(), "b_09");
    EXPECT_EQ(CraftingUI::Instance()->Slots().size(), 3u);
}

TEST_F(CraftingTest, UpgradedBuildingCraftsFasterAndYieldsMore) {
    ChangeContent("texts/Map_1/Configs/ConfigBuildings.json", R"("craftTimeReduceRate": 25)",
                  R"("craftTimeReduceRate": 25, "craftRate": 250)");
    StartGameAt({.level = 12, .items = {{"m_20", 4}}, .buildings = {{"b_04", 3}}});
    Visit("b_04");
    DragCard("t_09");
    EXPECT_THAT(TimesLeft("b_04"), ElementsAre(About(270)));
    Wait(270s);
    Tap("Slots/t_09/Ready");
    EXPECT_EQ(Owned("t_09"), 2);
}

TEST_F(CraftingTest, DragHintIsShownToBeginnerUntilCraftStarts) {
    StartAtWorkshop(3);
    Await("CraftingUI/Hint");
    DragCard("t_09");
    EXPECT_FALSE(Exists("CraftingUI/Hint"));
}

TEST_F(CraftingTest, FindPointsBeginnerAtMissingStone) {
    StartGameAt({.level = 3, .quests = {"q2_09"}, .items = {{"m_21", 2}, {"m_22", 1}}, .buildings = {{"b_04", 1}}});
    Visit("b_04");
    Tap("Cards/t_02");
    Tap("Cards/t_02");
    Tap("Element1/Find");
    Play(1s);
    EXPECT_TRUE(ArrowFind::Instance()->IsActive());
}

TEST_F(CraftingTest, GardenShowsSeedlingsThenRipeCrop) {
    StartGameWithPlaced("b_05", {.level = 13, .items = {{"m_20", 4}}});
    const auto crop = [] { return FindByName("Look/Crop")->Get<SpriteRenderer>()->GetSprite(); };
    Visit("b_05");
    DragCard("t_20");
    EXPECT_TRUE(crop() == Sprite::Find("Crafting/seedlings"));
    Wait(25min);
    EXPECT_TRUE(crop() == Sprite::Find("Crafting/melons"));
    Tap("Slots/t_20/Ready");
    EXPECT_FALSE(crop());
}

TEST_F(CraftingTest, GraysonCraftsBoostersThatTakeNoInventorySpace) {
    StartGameAt({.level = 15,
                 .items = {{"m_20", 3}, {"m_25", 2}, {"m_21", 500}},
                 .buildings = {{"b_121", 1}},
                 .bridges = {"br_1_5"},
                 .changeSave = [](GameData&) { DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson); }});
    CharacterController::Instance()->GetCharacter(CharacterName::Grayson)->OnTouch();
    Play(1200ms);
    EXPECT_FALSE(Exists("CraftingUI/Panel/Upgrade"));
    DragCard("bs_01");
    Wait(2min);
    Tap("Slots/bs_01/Ready");
    EXPECT_EQ(Owned("bs_01"), 1);
}
