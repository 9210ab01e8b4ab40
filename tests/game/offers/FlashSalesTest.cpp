#include "game/shell/BuildMenu.h"
#include "game/shell/SceneRoles.h"
#include "tests/game/offers/OfferTest.h"

namespace {
class FlashSalesTest : public OfferTest {
protected:
    // The energy ladder needs more gems than any player has here, so it does not come before the flash sales.
    void Start(int gems) {
        ChangeContent("texts/Config/ConfigProgressEnergy.json", R"("gemsAmount": 20)", R"("gemsAmount": 9999)");
        StartGameAt({.level = 4, .items = {{"ss_001", gems}}});
    }
    std::string RunOutOfEnergy() {
        CloseBuildMenu();
        Play(400ms);
        OpenEnergyOffers();
        return OfferInFront();
    }
    void Refuse(const std::string& offer) {
        Press(offer + "/Panel/Close");
        Press(offer + "/Confirm/No");
        AwaitGone(offer);
    }
};
}

TEST_F(FlashSalesTest, EnergyForMoneyKeepsCooldownAndDailyQuota) {
    Start(0);
    ASSERT_EQ(RunOutOfEnergy(), "FlashSale");
    Refuse("FlashSale");
    Wait(58min);
    EXPECT_EQ(RunOutOfEnergy(), "");
    for (int purchase = 0; purchase < 2; ++purchase) {
        Wait(1h);
        ASSERT_EQ(RunOutOfEnergy(), "FlashSale");
        const int energy = Energy(), shown = std::stoi(TextOf("FlashSale/Panel/Ground/Amount"));
        Buy("FlashSale/Panel/Buy");
        EXPECT_EQ(Energy(), energy + shown);
        AwaitGone("FlashSale");
    }
    Restart(10h);
    EXPECT_EQ(RunOutOfEnergy(), "") << "at most two offers a day";
    Wait(2h);
    EXPECT_EQ(RunOutOfEnergy(), "FlashSale");
}

TEST_F(FlashSalesTest, EnergyForGemsComesFirstAndSurvivesRestart) {
    Start(20);
    const int energy = Energy();
    ASSERT_EQ(RunOutOfEnergy(), "FlashEnergyGem");
    Press("FlashEnergyGem/Panel/Close");
    Press("Confirm/Back");
    Press("FlashEnergyGem/Panel/Buy");
    Await("RewardPanel/Panel/Collect");
    Restart();
    EXPECT_EQ(Gems(), 5);
    EXPECT_EQ(Energy(), energy + 70);
    Wait(2h);
    EXPECT_EQ(RunOutOfEnergy(), "FlashSale") << "the player has too few gems for the other offer";
}

TEST_F(FlashSalesTest, MissingGemsAtPurchaseOpenShop) {
    Start(20);
    ASSERT_EQ(RunOutOfEnergy(), "FlashEnergyGem");
    DataWrapperItem::SetGem(3);
    Press("FlashEnergyGem/Panel/Buy");
    EXPECT_EQ(OfferInFront(), "ShopPanel");
    EXPECT_EQ(Gems(), 3);
}

TEST_F(FlashSalesTest, BeginnersGetNoFlashSale) {
    StartGameAt({.level = 4, .items = {{"ss_001", 100}}});
    std::erase(DataController::Data().tutorials, "tt_energy");
    EXPECT_EQ(RunOutOfEnergy(), "");
    OpenGemOffers();
    EXPECT_EQ(OfferInFront(), "ShopPanel");
}

TEST_F(FlashSalesTest, EveryEnergyOfferEndsOnEnergyTab) {
    const auto expectTab = [this](const char* after) {
        Play(1s);
        EXPECT_TRUE(IsBuildMenuShowing()) << after;
        CloseBuildMenu();
        AwaitGone("BuildingUI");
    };
    StartGameAt({.level = 5});
    Press("Energy/Plus");
    Refuse("FlashSale");
    expectTab("a refused flash sale");
    Press("Energy/Plus");
    expectTab("nothing, within the cooldown");

    DataWrapperItem::SetGem(20);
    Press("Energy/Plus");
    Close("SaleProgressEnergyPanel");
    expectTab("the ladder");

    Complete("q6_02");
    Close("SaleCollectionPanel");
    OpenEnergyOffers();
    Await("SaleEnergy/Buy");
    EXPECT_FALSE(IsBuildMenuShowing());
    Close("SaleCollectionPanel");
    expectTab("a sale");
}
