#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/offers/sales/QuestSale.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/offers/sales/SaleConversion.h"
#include "game/offers/sales/SaleGem.h"
#include "game/rewards/ItemProp.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "runtime/drawing/Camera.h"
#include "tests/game/offers/OfferTest.h"
#include "tests/support/Abroad.h"

using namespace testing;

namespace {
class SalesTest : public OfferTest {
protected:
    static std::vector<std::string> OnSale() {
        std::vector<std::string> names;
        for (const auto& sale : SaleCollectionPanel::Instance()->GetActivePanels()) names.push_back(sale->ActivePack()->name);
        return names;
    }
    void CloseSales() { Close("SaleCollectionPanel"); }
    static void Explode() { MessageManager::SendMessage({QenMessageType::OnActivateBomb, true}); }
};

struct Player {
    const char* name;
    int level;
    int gems;
    std::vector<std::string> quests;
    std::vector<std::string> bought;
    std::vector<std::string> onSale;
};
void PrintTo(const Player& player, std::ostream* out) { *out << player.name; }
class SaleEligibilityTest : public SalesTest, public WithParamInterface<Player> {};
}

INSTANTIATE_TEST_SUITE_P(, SaleEligibilityTest,
                         Values(Player{"Beginner", 3, 10, {"q4_02"}, {}, {}}, Player{"BuyerBelowTheLevel", 5, 200, {}, {"gems_1"}, {}},
                                Player{"NonBuyerBeforeTheEnergySale", 6, 200, {"q6_01"}, {}, {}},
                                Player{"NonBuyerAfterTheEnergySale", 6, 200, {"q6_02"}, {}, {"sale_convert_energy"}},
                                Player{"BuyerWith50Gems", 6, 50, {"q6_02"}, {"gems_1"}, {"sale_day_energy_t3"}},
                                Player{"BuyerWith49Gems", 6, 49, {}, {"gems_1"}, {"sale_day_gem_t3"}},
                                Player{"NonBuyerOfLevel8", 8, 0, {}, {}, {"sale_noel_1"}},
                                Player{"NonBuyerOfLevel11", 11, 0, {}, {}, {"sale_noel_2"}},
                                Player{"BuyerOfGems3", 8, 0, {}, {"gems_3"}, {"sale_day_gem_t4", "sale_noel_4"}},
                                Player{"BuyerOfGems6", 8, 900, {}, {"gems_6", "gems_1"}, {"sale_day_energy_t6", "sale_noel_6"}}),
                         PrintToStringParamName());

TEST_P(SaleEligibilityTest, SalesOnArrivalMatchPlayer) {
    const Player& player = GetParam();
    StartGameAt({.level = player.level, .quests = player.quests, .items = {{"ss_001", player.gems}}, .changeSave = [&](GameData& data) {
                     data.iapPackBought = player.bought;
                 }});
    EXPECT_EQ(OnSale(), player.onSale);
    EXPECT_EQ(Exists("RightColumn/Sales"), !player.onSale.empty());
    EXPECT_THAT(Scenes::FindAll<SaleCollectionPanel>(true), SizeIs(1)) << "two panels would open each offer twice";
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(SalesTest, QuestStartsSaleThatSurvivesRestartAndExpires) {
    StartGameAt({.level = 5});
    Complete("q6_02");
    Await("SaleEnergy/Amount", "200");
    EXPECT_EQ(TextOf("SaleEnergy/Showcase/Items/Item1"), "15");
    EXPECT_FALSE(Exists("SaleEnergy/Showcase/Items/Item3"));
    CloseSales();
    Await("Sales/Label", "03h 59m 30s");

    Restart(3h);
    Play(2s);
    EXPECT_EQ(OfferInFront(), "") << "an offer that was just seen does not open on arrival";
    Complete("q9_01");
    EXPECT_THAT(OnSale(), ElementsAre("sale_energy_1")) << "a running sale does not restart";
    Restart(50min);
    Play(2s);
    EXPECT_EQ(OfferInFront(), "");

    Press("RightColumn/Sales");
    Await("TabEnergy");
    Wait(10min);
    AwaitGone("SaleCollectionPanel");
    EXPECT_FALSE(Exists("RightColumn/Sales"));
}

TEST_F(SalesTest, PurchaseEndsSaleAndBuyerGetsNoMoreQuestSales) {
    StartGameAt({.level = 5});
    Complete("q6_02");
    Complete("q7_02");
    Press("TabGemQuest");
    Buy("SaleGemQuest/Buy");
    EXPECT_EQ(Gems(), 120);
    Await("SaleEnergy/Buy");
    EXPECT_FALSE(Exists("TabGemQuest"));
    Complete("q10_02");
    EXPECT_THAT(OnSale(), ElementsAre("sale_energy_1"));
}

// A tap on the plus beside the gems opens a running sale first, and the shop after it.
TEST_F(SalesTest, ShopWaitsForThanksAfterFirstPurchase) {
    StartGameAt({.level = 5, .quests = {"qs_daophu1"}});
    Complete("q7_02");
    CloseSales();
    Close("PopupFirstIAP");  // opened by itself
    Press("Gems/Plus");
    Buy("SaleGemQuest/Buy");
    Await("Thanks/Ok");
    Play(2s);
    EXPECT_FALSE(Exists("ShopPanel"));
    Press("Thanks/Ok");
    Await("ShopPanel/Panel/Close");
}

TEST_F(SalesTest, SeasonSaleStartsAtItsLevelAndIsSoldOnce) {
    StartGameAt({.level = 7});
    DataController::Data().level = 8;
    MessageManager::SendMessage({QenMessageType::OnLevelUp});
    Play(2s);
    if (Exists("LevelupUI")) Press("LevelupUI/Close");
    Await("SaleEvent/Buy");
    EXPECT_EQ(TextOf("Sales/Label"), "Hot Sale");
    EXPECT_TRUE(Exists("Sales/Plate/Season"));
    const int gems = Gems();
    Buy("SaleEvent/Buy");
    Press("RewardPanel/Panel/Collect");
    AwaitGone("RewardPanel");
    EXPECT_EQ(Gems(), gems + 100);
    Restart();
    EXPECT_THAT(OnSale(), Not(Contains(StartsWith("sale_noel"))));
}

TEST_F(SalesTest, InvalidConfigDisablesOnlyItsOwnSale) {
    ChangeContent("texts/Config/ConfigSaleEvent.json", "sale_noel", "another");
    ChangeContent("texts/GeneralValueConfig.json", R"("level_sale_day": "6")", R"("level_sale_day": "six")");
    StartGameAt({.level = 9, .changeSave = [](GameData& data) { data.iapPackBought = {"gems_1"}; }});
    Explode();
    EXPECT_THAT(OnSale(), ElementsAre("sale_bomb_4"));
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(SalesTest, SaleStartedWithClockAheadLastsNormalTime) {
    StartGameAt({.level = 5});
    Complete("q6_02");
    Await("SaleEnergy/Amount", "200");
    Restart(-365 * 24h);
    Await("Sales/Label", "03h 59m 30s");
}

TEST_F(SalesTest, LastBombStartsBombSaleOncePerCooldown) {
    StartGameAt({.level = 6, .items = {{"bomb_2", 1}}});
    Explode();
    EXPECT_THAT(OnSale(), IsEmpty());
    DataWrapperItem::SetItem("bomb_2", 0);
    ItemProp::Spawn({{"m_21", 10}}, ItemProp::OnScreen(Camera::Main()->Object().Position()));
    Explode();
    Play(1s);
    EXPECT_EQ(OfferInFront(), "") << "the offer waits until all rewards have arrived at their counters";
    CloseSales();
    Explode();
    CloseSales();
    Explode();
    EXPECT_EQ(OfferInFront(), "");

    Wait(1h);
    PlayerPrefController::DemandIAP = "buy_bomb";
    Press("Gems/Plus");
    Press("FlashSaleGem/Panel/Close");
    Press("Confirm/No");
    Close("ShopPanel");
    Buy("Pack2/Buy");
    EXPECT_EQ(Owned("bomb_2"), 4);
    AwaitGone("SaleCollectionPanel");
}

TEST_F(SalesTest, ExpiredDailyPackIsReplacedAndBoughtOneStartsPause) {
    StartGameAt({.level = 6, .items = {{"ss_001", 60}}, .changeSave = [](GameData& data) { data.iapPackBought = {"gems_1"}; }});
    ASSERT_THAT(OnSale(), ElementsAre("sale_day_energy_t3"));
    DataWrapperItem::SetGem(0);
    DataController::SaveData(true);
    Restart(23h);
    EXPECT_THAT(OnSale(), ElementsAre("sale_day_energy_t3"));
    Restart(2h);
    EXPECT_THAT(OnSale(), ElementsAre("sale_day_gem_t3")) << "the tab of the expired offer is gone";

    Buy("SaleDayGem/Buy");
    AwaitGone("SaleCollectionPanel");
    Restart(20h);
    EXPECT_THAT(OnSale(), IsEmpty());
    Restart(20h);
    EXPECT_THAT(OnSale(), IsEmpty()) << "the pause starts when the game removes the bought offer";
    Restart(5h);
    EXPECT_THAT(OnSale(), ElementsAre("sale_day_energy_t3"));
}

TEST_F(SalesTest, ConversionPackGrowsDailyAndLateOrderPaysShownItems) {
    StartGameAt({.level = 5, .quests = {"q6_02"}});
    Restart(24h);
    Restart(10min);
    Press("RightColumn/Sales");
    Await("Feast/Items/Item1", "210");
    const int energy = Energy();
    DataController::SaveBackUp();
    Pay("SaleConversion/Buy");
    Play(1s);
    DataController::ClearBackUp();
    Restart(24h);
    AwaitClosedOrders(1);
    EXPECT_EQ(Energy(), energy + 210);
    EXPECT_EQ(Gems(), 30);
    EXPECT_THAT(OnSale(), IsEmpty());
}

TEST_F(SalesTest, ConversionPackStaysAtLastStep) {
    Preferences::SetInt("SaleConversion_index", 11);
    StartGameAt({.level = 5, .quests = {"q6_02"}});
    Restart(1min);
    Press("RightColumn/Sales");
    Buy("SaleConversion/Buy");
    EXPECT_THAT(DataController::Data().iapPackBought, ElementsAre("sale_convert_energy10"));
    EXPECT_EQ(Gems(), 70);
}

TEST_F(SalesTest, ConversionPackContainsToolsForOpenQuest) {
    StartGameAt({.level = 5, .quests = {"q2_12"}});
    SaleCollectionPanel::Instance()->SpawnByCheat(6, "");
    Press("RightColumn/Sales");
    Buy("SaleConversion/Buy");
    EXPECT_THAT(DataController::Data().iapPackBought, ElementsAre("sale_convert_tool"));
    EXPECT_EQ(Owned("t_01"), 1);
    EXPECT_GE(Gems(), 50);
}

TEST_F(SalesTest, ConversionPackHasQuestToolsAfterEnergySaleEnds) {
    StartGameAt({.level = 8, .quests = {"q8_01", "q7_03"}});
    ASSERT_TRUE(SaleCollectionPanel::Instance()->GetSale<SaleEnergy>()->HasEnd());
    SaleCollectionPanel::Instance()->SpawnByCheat(6, "");
    EXPECT_THAT(SaleCollectionPanel::Instance()->GetSale<SaleConversion>()->ActivePack()->items, ElementsAre("ss_001", "t_05"));
}

using SalesAbroadTest = Abroad<SalesTest>;
TEST_F(SalesAbroadTest, ToolsFromPackFulfilQuestAtHome) {
    StartOnIsland(2, {.level = 5, .quests = {"q2_12"}});
    SaleCollectionPanel::Instance()->SpawnByCheat(6, "");
    Press("RightColumn/Sales");
    Buy("SaleConversion/Buy");
    KillAndRestart();
    AwaitThat([] { return DataWrapperQuest::IsQuestCompleted("q2_13"); }, "the quest for \"t_01\"");
}

TEST_F(SalesTest, BudgetBuysMissingToolsFirstThenGems) {
    StartNewGame();
    const int axe = int(ConfigWrapperItem::GetItemCost("t_01"));
    ASSERT_EQ(float(axe), ConfigWrapperItem::GetItemCost("t_01"));
    const auto spend = SaleConversion::SpendOnTools;
    using Items = std::vector<CountObject>;
    EXPECT_EQ(spend(4 * axe + 57, {{"t_01", 4}}), (Items{{"ss_001", 60}, {"t_01", 4}}));
    EXPECT_EQ(spend(4 * axe + 64, {{"t_01", 1}, {"t_01", 3}}), (Items{{"ss_001", 60}, {"t_01", 4}}));
    EXPECT_EQ(spend(5 * axe, {{"t_01", 6}, {"t_02", 1}}), (Items{{"ss_001", 50}, {"t_01", 5}}));
}

TEST_F(SalesTest, GemSaleStartsOnRequestAndIconShowsNearestEnd) {
    StartGameAt({.level = 5});
    Complete("q6_02");
    const auto sale = SaleCollectionPanel::Instance()->GetSale<SaleGem>();
    EXPECT_TRUE(sale->CheckActivate());
    Wait(90s);
    EXPECT_FALSE(sale->CheckActivate());
    EXPECT_EQ(TextOf("Sales/Badge"), "2");
    EXPECT_THAT(TextOf("Sales/Label"), StartsWith("01h 58m"));
}

TEST_F(SalesTest, MissingGemsOpenSaleOncePerRunThenShop) {
    StartGameAt({.level = 5});
    Complete("q7_02");
    CloseSales();
    Press("Gems/Plus");
    Await("SaleGemQuest/Buy");
    CloseSales();
    Close("ShopPanel");
    Press("Gems/Plus");
    EXPECT_EQ(OfferInFront(), "ShopPanel");
}

TEST_F(SalesTest, EnergyAndGemsTogetherOpenSaleOncePerRun) {
    StartGameAt({.level = 5});
    Complete("q6_02");
    CloseSales();
    OpenEnergyOffers();
    Await("SaleEnergy/Buy");
    CloseSales();
    OpenGemOffers();
    EXPECT_EQ(OfferInFront(), "FlashSaleGem");
}
