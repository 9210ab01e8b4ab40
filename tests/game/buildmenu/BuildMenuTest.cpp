// The build menu: tabs and badges, placing a building, and purchases with gems and videos.
#include "game/buildmenu/BuildingUI.h"
#include "game/buildmenu/tabs/TabEnergy.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/BuildMenu.h"
#include "game/travel/Travel.h"
#include "runtime/drawing/Camera.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

class BuildMenuTest : public WithAds<GameTest> {
protected:
    void OpenTab(const std::string& tab) {
        if (!Exists("BuildingUI")) {
            Play(0.6s);
            Tap("Buttons/Build");
            Play(0.4s);
        }
        Tap("Tabs/" + tab);
        Play(0.7s);
    }
    void Answer(const std::string& button) {
        Play(1.1s);
        Tap("MoveObjectUI/Panel/" + button);
        Play(0.5s);
    }
    static std::vector<std::string> Cards(const std::string& page) {
        std::vector<std::string> ids;
        for (const SceneObject* card : FindByName(page + "/Cards")->Children())
            if (card->IsActive()) ids.push_back(card->name);
        return ids;
    }
};

TEST_F(BuildMenuTest, KilnPlacedFromCardSurvivesRestart) {
    StartGameAt({.level = 3});
    OpenTab("Buildings");
    EXPECT_THAT(Cards("Buildings"), testing::ElementsAre("b_07", "b_01", "b_11", "b_15", "b_16", "b_17", "b_18", "b_05", "b_06"));
    EXPECT_TRUE(Exists("Cards/b_07/Hand"));
    Tap("Cards/b_07");
    Play(1s);
    EXPECT_FALSE(CanBeTapped(*FindByName("Buttons/Storage")))
        << "the closing menu shows the buttons again, but the placement bar covers them";
    Answer("No");
    EXPECT_FALSE(Exists("b_07"));
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_07"), -1);

    OpenTab("Buildings");
    Tap("Cards/b_07");
    Answer("Yes");
    Restart();
    EXPECT_TRUE(Exists("BuildingObject/b_07"));
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_07"), 0);
    Await("Buttons/Build");
    OpenTab("Buildings");
    EXPECT_FALSE(Exists("Cards/b_07"));
}

TEST_F(BuildMenuTest, LockedCardShowsRequiredLevelAndIgnoresTap) {
    StartGameAt({.level = 3});
    OpenTab("Buildings");
    EXPECT_EQ(TextOf("b_11/Lock"), "Level 6");
    EXPECT_EQ(TextOf("b_01/Lock"), "Level 4");
    Tap("Cards/b_11");
    Play(0.2s);
    EXPECT_TRUE(Exists("BuildingUI"));
    EXPECT_FALSE(Exists("MoveObjectUI"));
}

TEST_F(BuildMenuTest, OnlyEnergyAndTicketsAreSoldAbroad) {
    StartGameAt({.level = 6, .quests = {"qs_daophu1"}});
    DataWrapperStorage::AddObjectToStorage("d_01", 1);
    EXPECT_TRUE(Exists("Buttons/Build/Badge"));
    Travel::GoToMap(2);
    PlayUntilScene("MAP_2");
    EXPECT_FALSE(Exists("Buttons/Build/Badge"));
    OpenBuildMenu(0);
    EXPECT_TRUE(Exists("Pages/Energy"));
    EXPECT_FALSE(Exists("Tabs/Buildings"));
    OpenBuildMenu(BuildMenu::Ticket);
    EXPECT_TRUE(Exists("Pages/Tickets"));
}

TEST_F(BuildMenuTest, UnlockedItemsAreMarkedNewUntilTheirTabIsSeen) {
    StartGameAt({.level = 5});
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    Restart();
    Await("Buttons/Build");
    EXPECT_TRUE(Exists("Buttons/Build/Badge"));
    OpenTab("Buildings");
    EXPECT_TRUE(Exists("b_07/New"));
    EXPECT_FALSE(Exists("b_11/New"));
    EXPECT_TRUE(Exists("Tabs/Animals/Badge"));
    OpenTab("Animals");
    EXPECT_TRUE(Exists("a_02/New"));
    OpenTab("Decorations");
    EXPECT_FALSE(Exists("Tabs/Animals/Badge"));
    EXPECT_FALSE(Exists("Buttons/Build/Badge"));
    OpenTab("Buildings");
    EXPECT_FALSE(Exists("b_07/New"));
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    EXPECT_FALSE(Exists("Buttons/Build/Badge"));
}

TEST_F(BuildMenuTest, GemsBuyEnergyAndMaterialsUntilTheyRunOut) {
    StartGameAt({.level = 3});
    DataWrapperItem::SetGem(20);
    const int energy = Owned("ss_000"), wood = Owned("m_21");
    OpenTab("Energy");
    Tap("energy_1/Open/Buy");
    EXPECT_EQ(Owned("ss_000"), energy + 30);
    OpenTab("Materials");
    Tap("m_21/Open/Buy");
    Tap("m_21/Open/Buy");
    Play(0.3s);
    EXPECT_EQ(Owned("m_21"), wood + 20);
    EXPECT_EQ(Owned("ss_001"), 2);
    EXPECT_FALSE(Exists("BuildingUI"));
    EXPECT_EQ(PlayerPrefController::DemandIAP.Get(), "buy_material");
}

TEST_F(BuildMenuTest, DecorationWithoutEnoughGemsOpensGemSale) {
    StartGameAt({.level = 5});
    DataWrapperItem::SetGem(3);
    OpenTab("Decorations");
    BuildingUI::Instance()->ShowHandAt("d_05");
    Play(1s);
    Tap("d_05/Open/Gems");
    Await("FlashSaleGem");
}

TEST_F(BuildMenuTest, LateSecondTapOnDecorationDoesNotBuyIt) {
    StartGameAt({.level = 5, .items = {{"ss_001", 50}}});
    OpenTab("Decorations");
    BuildingUI::Instance()->ShowHandAt("d_05");
    Play(1s);
    Tap("d_05/Open/Gems");
    Play(420ms);
    TapAt(PlaceToTap("MoveObjectUI/Panel/Yes"));
    EXPECT_EQ(Owned("ss_001"), 50);
    Tap("MoveObjectUI/Panel/Yes");
    EXPECT_EQ(Owned("ss_001"), 35);
}

TEST_F(BuildMenuTest, VideoGivesEnergyAndHidesItsCard) {
    StartGameAt({.level = 3});
    StartAds();
    const int energy = Owned("ss_000");
    OpenTab("Energy");
    WatchAd("Free/Open/Watch");
    EXPECT_EQ(Owned("ss_000"), energy + 15);
    EXPECT_FALSE(Exists("Cards/Free"));
}

TEST_F(BuildMenuTest, TutorialEnergyGiftIsPaidOnceBelowVideoLevel) {
    StartGameAt({.level = 2});
    std::erase(DataController::Data().tutorials, "tt_energy");
    DataWrapperTutorialDialog::CompleteDialog("d_energy");
    const int energy = Owned("ss_000");
    OpenBuildMenu(BuildMenu::Energy);
    Play(0.5s);
    EXPECT_FALSE(DataWrapperTutorialDialog::HasDialogPlayed("d_energy"));
    Tap("Free/Open/Gift");
    BuildingUI::Instance()->EnergyTab()->OnClickFreeEnergy();
    Play(0.1s);
    EXPECT_EQ(Owned("ss_000"), energy + 15);
    EXPECT_FALSE(Exists("BuildingUI"));
}

TEST_F(BuildMenuTest, FirstPurchaseUnlocksDailyEnergy) {
    StartGameAt({.level = 5, .changeSave = [](GameData& data) { data.firstIAPActive = true; }});
    OpenTab("Energy");
    Tap("Daily/Open/Offer");
    Play(0.5s);
    Tap("PopupFirstIAP/Panel/Close");
    Play(0.5s);

    DataController::Data().hasFirstIAPBoost = true;
    BuildingUI::Instance()->EnergyTab()->HandleMessage({QenMessageType::OnBuyIAP});
    const int energy = Owned("ss_000");
    Tap("Daily/Open/Claim");
    EXPECT_EQ(Owned("ss_000"), energy + 30);
    EXPECT_FALSE(Exists("Daily/Open/Claim"));
    EXPECT_TRUE(Exists("Daily/Open/Countdown"));
    *TimeManager::alterTime += 24 * 3600;
    Play(1.1s);
    EXPECT_TRUE(Exists("Daily/Open/Claim"));
}

TEST_F(BuildMenuTest, ClaimedDailyEnergySurvivesTutorialRestart) {
    StartGameAt({.level = 5, .changeSave = [](GameData& data) { data.firstIAPActive = data.hasFirstIAPBoost = true; }});
    OpenTab("Energy");
    const int energy = Owned("ss_000");
    DataController::SaveBackUp();
    Tap("Daily/Open/Claim");
    Kill();
    StartGame();
    Play(1s);
    EXPECT_EQ(Owned("ss_000"), energy + 30);
}

TEST_F(BuildMenuTest, TabsShowBalanceOfTheirCurrency) {
    StartGameAt({.level = 4, .items = {{"ss_003", 50}, {"ss_005", 3}}});
    for (const auto& [tab, owned] : {std::pair{"Energy", "3"}, {"Decorations", "50"}, {"Tickets", "3"}}) {
        OpenTab(tab);
        EXPECT_EQ(TextOf("Purse/Text"), owned) << tab;
    }
}

TEST_F(BuildMenuTest, DoubleTapOnCloseDoesNotOpenBuildingBehindMenu) {
    StartGameAt({.level = 3});
    OpenTab("Buildings");
    const Vector2 place = PlaceToTap("BuildingUI/All/Sheet/Close");
    SceneObject& house = *FindByName("b_03");
    house.SetPosition(house.Position() + Camera::Main()->ScreenToWorld(place) - Camera::Main()->ScreenToWorld(PlaceToTap("b_03")));
    TapAt(place);
    Play(0.15s);
    TapAt(place);
    Play(0.5s);
    EXPECT_FALSE(Exists("BuildingUI") || Exists("UpgradeHouseUI"));
    TapAt(place);
    EXPECT_TRUE(Exists("UpgradeHouseUI"));
}
