#include "game/offers/fund/GrowthPackPanel.h"
#include "game/shell/SceneRoles.h"
#include "runtime/ui/Button.h"
#include "tests/game/offers/OfferTest.h"

using namespace testing;

namespace {
class PiggyBankTest : public OfferTest {
protected:
    void StartWith(int gemsInBank) {
        StartGameAt({.level = 4, .quests = {"q5_01"}, .items = {{"ss_001", 100}}, .changeSave = [=](GameData& data) {
                         data.piggyBankState.progress = gemsInBank;
                         data.piggyBankState.hasShowTut = true;
                     }});
    }
    static const PiggyBankState& Bank() { return DataController::Data().piggyBankState; }
};
using EnergyLadderTest = OfferTest;
using DeepSeaTest = OfferTest;
using GrowthFundTest = OfferTest;
}

TEST_F(PiggyBankTest, QuestUnlocksBankThatCollectsShareOfSpentGems) {
    StartGameAt({.level = 4, .items = {{"ss_001", 100}}});
    DataWrapperItem::RemoveItem("ss_001", 30);
    EXPECT_FALSE(Exists("RightColumn/PiggyBank"));
    Complete("q5_01");
    for (const auto [spent, inBank] : {std::pair{25, 2}, {35, 6}, {3, 7}}) {
        DataWrapperItem::RemoveItem("ss_001", spent);
        EXPECT_EQ(Bank().progress, inBank) << spent;
    }
    Await("PiggyBank/Label", "7/480");
    Press("RightColumn/PiggyBank");
    Press("PiggyHelp/Ok");
    Play(100ms);
    Tap("Body/Buy");
    Play(100ms);
    EXPECT_FALSE(Exists("PurchaseSheet")) << "the bank can only be bought when it is full";
}

TEST_F(PiggyBankTest, FullBankExpiresAndReturnsAfterCooldown) {
    StartWith(479);
    Tap("r_21 at -6,-25");
    Press("HarvestBubble/Bubble");
    Await("PiggyPanel/Panel/Body/Progress", "Full");
    Wait(24h);
    AwaitGone("PiggyPanel");
    EXPECT_FALSE(Exists("RightColumn/PiggyBank"));
    Restart(55min);
    EXPECT_FALSE(Exists("RightColumn/PiggyBank"));
    Wait(5min);
    Await("PiggyBank/Label", "0/480");
}

TEST_F(PiggyBankTest, CancelledCraftStopsTimerOfFullBank) {
    StartWith(480);
    Close("PiggyPanel");  // opened by itself at the start
    MessageManager::SendMessage({QenMessageType::OnAlterCrafting});
    MessageManager::SendMessage({QenMessageType::OnAlterCrafting, "ss_000", 20});
    Wait(25h);
    EXPECT_EQ(TextOf("PiggyBank/Label"), "478/480");
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(PiggyBankTest, PaidBankIsEmptiedAfterKill) {
    StartWith(480);
    DataController::CheckSaveData(true);
    store.Operate("store-lose-answer");
    Pay("Body/Buy");
    Await("Notify", Strings::Get("store_no_answer"));
    KillAndRestart();
    AwaitClosedOrders(1);
    KillAndRestart();
    EXPECT_EQ(Gems(), 580);
    EXPECT_FALSE(Exists("RightColumn/PiggyBank"));
    Wait(1h);
    Await("PiggyBank/Label", "0/1300");
}

TEST_F(EnergyLadderTest, StepsAreTakenInOrderAndOnlyOnce) {
    StartGameAt({.level = 4, .items = {{"ss_001", 20}}});
    const int energy = Energy();
    OpenEnergyOffers();
    Press("Step0/Buy");
    Press("RewardPanel/Panel/Collect");
    Press("Step1/Buy");
    FindByName("Step1/Buy")->Get<Button>()->Click();
    Press("RewardPanel/Panel/Collect");
    EXPECT_EQ(Gems(), 12);
    EXPECT_TRUE(Exists("Hill/Arrow1"));
    Press("Step2/Buy");
    Press("RewardPanel/Panel/Collect");
    Press("Step3/Buy");
    Close("ShopPanel");  // opened because gems are missing

    DataWrapperItem::SetGem(100);
    Press("RightColumn/Ladder");
    Press("Step3/Buy");
    Press("RewardPanel/Panel/Collect");
    Await("Step4/Buy");
    EXPECT_FALSE(Exists("Hill/Arrow1"));
    Press("Step4/Buy");
    Press("RewardPanel/Panel/Collect");
    AwaitGone("SaleProgressEnergyPanel");
    EXPECT_EQ(Energy(), energy + 150);
    EXPECT_FALSE(Exists("RightColumn/Ladder"));

    Restart(25h);
    Press("Energy/Plus");
    EXPECT_EQ(OfferInFront(), "FlashEnergyGem") << "the cooldown starts at the planned end";
    Restart(2h);
    Press("Energy/Plus");
    Await("Step0/Buy");
}

TEST_F(EnergyLadderTest, FreeStepAfterPaidOneIsGivenOnceWhenTimeIsUp) {
    StartGameAt({.level = 4, .items = {{"ss_000", 500}, {"ss_001", 20}}});
    OpenEnergyOffers();
    for (const std::string step : {"Step0/Buy", "Step1/Buy"}) {
        Press(step);
        Press("RewardPanel/Panel/Collect");
    }
    const int energy = Energy();
    Wait(3h);
    EXPECT_FALSE(Exists("RewardPanel")) << "the player can still claim the free step in the open popup";
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    Press("RewardPanel/Panel/Collect");
    for (int visit = 0; visit < 2; ++visit, Restart()) {
        Play(5s);
        EXPECT_EQ(Energy(), energy + 10) << visit;
        EXPECT_FALSE(Exists("RewardPanel")) << visit;
    }
}

TEST_F(DeepSeaTest, DiveAdvancesStepByStepAndEndsForGood) {
    StartGameAt({.level = 5});
    Complete("q8_02");
    Press("Depth0/Claim");
    EXPECT_TRUE(Exists("Depth5"));
    EXPECT_FALSE(Exists("Depth6"));
    EXPECT_FALSE(Exists("Depth2/Claim"));
    DataController::CheckSaveData(true);
    DataController::SaveBackUp();
    Pay("Depth1/Buy");
    Play(1s);
    KillAndRestart();
    Press("RewardPanel/Panel/Collect");
    Restart();

    Press("RightColumn/DeepSea");
    for (const std::string step : {"2/Claim", "3/Claim", "4/Buy", "5/Claim", "6/Buy", "7/Claim"})
        step.ends_with("Buy") ? Buy("Depth" + step) : Press("Depth" + step);
    AwaitGone("SaleDeepSeaPanel");
    EXPECT_EQ(Gems(), 30 + 10 + 90 + 220);
    EXPECT_FALSE(Exists("RightColumn/DeepSea"));
    EXPECT_TRUE(DataController::Data().saleDeepSeaState.isCompleted);
}

TEST_F(DeepSeaTest, NothingCanBeClaimedWhenTimeIsUp) {
    ChangeContent("texts/ConfigSaleDeepSea.json", "1440", "2");
    StartGameAt({.level = 5});
    Complete("q8_02");
    Await("Depth0/Claim");
    Wait(2min);
    EXPECT_EQ(TextOf("Sea/Countdown"), "Time is up");
    EXPECT_FALSE(Exists("RightColumn/DeepSea"));
    Tap("Depth0/Claim");
    EXPECT_EQ(DataController::Data().saleDeepSeaState.currentPackIndex, 0);
}

class DeepSeaEndTest : public DeepSeaTest, public WithParamInterface<const char*> {};
INSTANTIATE_TEST_SUITE_P(, DeepSeaEndTest, Values("playing", "killed", "paid_late", "clock_ahead"),
                         [](const auto& info) { return std::string(info.param); });

// The two free steps after the first one that is sold give 10 gems and 2 tools.
TEST_P(DeepSeaEndTest, StepsOpenedByPurchaseAreGivenOnce) {
    const std::string_view way = GetParam();
    StartGameAt({.level = 5});
    Complete("q8_02");
    Press("Depth0/Claim");
    if (way == "paid_late") {
        store.Operate("store-lose-answer");
        Pay("Depth1/Buy");
        Await("Notify", Strings::Get("store_no_answer"));
        Restart(25h);
        Press("RewardPanel/Panel/Collect");  // the contents of the bought pack
        AwaitGone("RewardPanel");
    } else Buy("Depth1/Buy");
    if (way == "playing") Wait(25h);
    if (way == "killed") {
        Wait(25h);
        DataController::CheckSaveData(true);
        KillAndRestart();
    }
    if (way == "clock_ahead") {
        Restart(365 * 24h);
        Play(2s);
        Restart(-365 * 24h);
        Press("RightColumn/DeepSea");
        Await("Depth4/Buy");  // the next step is one that costs money
        Close("SaleDeepSeaPanel");
    }
    Press("RewardPanel/Panel/Collect");
    for (int visit = 0; visit < 2; ++visit, Restart()) {
        Play(5s);
        EXPECT_EQ(Gems(), 30 + 10) << visit;
        EXPECT_EQ(Owned("t_05"), 2) << visit;
        EXPECT_FALSE(Exists("RewardPanel")) << visit;
    }
}

TEST_F(DeepSeaTest, OnlyBuyersSeeOfferInLaterSessions) {
    StartGameAt({.level = 5});
    Complete("q8_02");
    EXPECT_TRUE(Exists("RightColumn/DeepSea"));
    Restart();
    EXPECT_FALSE(Exists("RightColumn/DeepSea"));
    DataController::Data().iapPackBought = {"gems_1"};
    Restart();
    EXPECT_TRUE(Exists("RightColumn/DeepSea"));
}

TEST_F(GrowthFundTest, RewardNeedsPurchaseAndLevelAndIsPaidOnce) {
    StartGameAt({.level = 5});
    const auto claim = [](const std::string& card) { FindByName(card)->Get<GrowthPackElement>()->OnClickClaim(); };
    const int energy = Energy();
    Complete("q4_03");
    Await("GrowthPackPanel/Panel/Banner/Burst", "201%\nValue");
    claim("Level2");
    EXPECT_EQ(Energy(), energy);
    Buy("Level2/Unlock");
    Press("Level4/Claim");
    claim("Level4");
    claim("Level6");
    EXPECT_TRUE(Exists("Level6/Locked"));
    EXPECT_EQ(Energy(), energy + 50 + 200);
}

TEST_F(GrowthFundTest, NextFundFollowsLastClaimAndOpensByItselfOnce) {
    StartGameAt({.level = 5, .changeSave = [](GameData& data) {
                     data.iapPackBought = {"growth_pack_1"};
                     data.growthPackClaim = {1, 3, 4, 5, 6};
                     Preferences::Delete("growth_pack_auto_show_on_load_map_time_stamp");
                 }});
    Play(2s);
    EXPECT_TRUE(Exists("Fund/Badge"));
    Press("RightColumn/Fund");
    Press("Level4/Claim");
    AwaitGone("GrowthPackPanel");
    EXPECT_FALSE(Exists("RightColumn/Fund"));
    Restart();
    Await("GrowthPackPanel/Panel/Title", "Growth Fund II");
    Restart(1h);
    Play(2s);
    EXPECT_EQ(OfferInFront(), "");
}

TEST_F(GrowthFundTest, FundShownWithClockAheadOpensAgainNextDay) {
    StartGameAt({.level = 5});
    for (const auto& [later, popup] : {std::pair{365 * 24h, "GrowthPackPanel"}, {-365 * 24h, ""}, {23h, ""}, {2h, "GrowthPackPanel"}}) {
        Restart(later);
        Play(2s);
        EXPECT_EQ(OfferInFront(), popup) << later.count();
    }
}
