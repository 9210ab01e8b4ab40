// A paid pack is granted exactly once, whatever happens.
#include "game/core/MessageManager.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/DataController.h"
#include "game/save/files/SaveCodec.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/CustomPack.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "game/store/shop/ShopPanel.h"
#include "runtime/base/Http.h"
#include "runtime/ui/CanvasGroup.h"
#include "tests/support/WithStore.h"

using namespace testing;

namespace {
class PurchaseTest : public WithStore<GameTest> {
protected:
    PurchaseTest() {
        StartGameAt({.items = {{"ss_001", 10}}});
        DataController::CheckSaveData(true);
        OpenShop();
    }
    void OpenShop() { Press("Gems/Plus"); }
    int Gems() const { return Owned("ss_001"); }
    GameData Saved() const { return FromJson<GameData>(SaveCodec::Decode(*Files::Read(Files::DataFolder() / "data.dat"))); }
    // Plays until the store has answered. Nothing is granted at that moment.
    void AwaitAnswer() {
        const auto sheet = FindByName("PurchaseSheet")->Get<CanvasGroup>();
        PlayUntil([&] { return !sheet->IsInteractable(); });
    }
    void ExpectOnePackForGood() {
        for (int start = 0; start < 2; ++start) {
            KillAndRestart();
            AwaitClosedOrders(1);
            Play(1s);
            EXPECT_EQ(Gems(), 150);
            EXPECT_THAT(DataController::Data().iapPackBought, ElementsAre("gems_2"));
        }
    }
};
}

TEST_F(PurchaseTest, BoughtGemsReachCounterSaveAndStoreOrder) {
    Await("Gems2/Buy", "$4.99");
    EXPECT_TRUE(Exists("Panel/RemoveAds"));
    Buy("Gems2/Buy");
    EXPECT_EQ(TextOf("Counter/Text"), "10") << "the counter increases when the flying gems arrive";
    EXPECT_THAT(FindByName("Gems2/Buy")->Get<CustomPack>()->rewards, IsEmpty());
    EXPECT_FALSE(Exists("Panel/RemoveAds"));
    Await("Counter/Text", "150");
    EXPECT_THAT(Saved().storeOrders, ElementsAre(Orders()[0]["id"].AsText()));
    EXPECT_EQ(Orders()[0]["product"].AsText(), "mirel.tier.499");
    ExpectOnePackForGood();
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(PurchaseTest, KillBeforePaymentGrantsNothing) {
    Press("Gems2/Buy");
    Await("Choice/Pay");
    KillAndRestart();
    Play(1s);
    EXPECT_EQ(Gems(), 10);
    EXPECT_THAT(Orders(), IsEmpty());
}

TEST_F(PurchaseTest, KillBetweenPaymentAndGrantStillGrantsPackOnce) {
    Pay("Gems2/Buy");
    AwaitAnswer();
    ASSERT_EQ(Gems(), 10);
    KillAndRestart();
    Await("RewardPanel/Panel/Collect");
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, KillRightAfterGrantKeepsOnePack) {
    Pay("Gems2/Buy");
    PlayUntil([this] { return Gems() > 10; });
    ASSERT_EQ(ClosedOrders(), 0u);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, KillAfterLostConfirmationKeepsOnePack) {
    store.Operate("fail", "1", "/store/confirm");
    Pay("Gems2/Buy");
    Play(1s);
    ASSERT_EQ(Gems(), 150);
    ASSERT_EQ(ClosedOrders(), 0u);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, LostConfirmationIsRepeated) {
    store.Operate("fail", "2", "/store/confirm");
    Buy("Gems2/Buy");
    EXPECT_EQ(Gems(), 150);
}

// The former account's save with the pack may not have reached the cloud.
TEST_F(PurchaseTest, UnconfirmedPackArrivesAgainAfterChangeOfAccount) {
    const auto other = std::make_shared<GameData>(FromJson<GameData>(DataController::GetDataJSON()));
    store.Operate("fail", "2", "/store/confirm");
    Pay("Gems2/Buy");
    Play(1s);
    ASSERT_EQ(Gems(), 150);
    DataController::ReplaceData(other);
    DataController::SaveAllData();
    ASSERT_EQ(Gems(), 10);
    AwaitClosedOrders(1);
    EXPECT_EQ(Gems(), 150);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, DamagedSaveKeepsPackOfClosedOrder) {
    Buy("Gems2/Buy");
    RunTest::Kill();
    Files::Write(folder / "data/data.dat", "scrambled eggs");
    KillAndRestart();
    EXPECT_EQ(Gems(), 150);
}

TEST_F(PurchaseTest, OrderIsAccessibleOnlyToItsBuyer) {
    Pay("Gems2/Buy");
    AwaitAnswer();
    RunTest::Kill();
    const auto secret = folder / "data/private/store_buyer";
    std::filesystem::rename(secret, folder / "secret");  // now this is another buyer on the same service
    KillAndRestart();
    Play(2s);
    EXPECT_EQ(Gems(), 10);
    EXPECT_EQ(ClosedOrders(), 0u);

    int refused = 0;
    const std::string purchase = R"({"product":"mirel.tier.499","token":"gems_2/0","device":"","cents":0})", order = Orders()[0].ToText();
    for (const auto& [path, body, buyer, refusal] :
         {std::tuple{"buy", purchase, "", 401}, {"confirm", order, "", 401}, {"confirm", order, "Bearer stranger", 403}})
        Http::Send({.url = store.Address() + "/store/" + path, .method = "POST", .headers = {{"Authorization", buyer}}, .body = body},
                   [&, expected = refusal](const HttpAnswer& answer) { refused += answer.status == expected; });
    PlayUntil([&] { return refused == 3; });
    EXPECT_THAT(Orders(), SizeIs(1));

    RunTest::Kill();
    std::filesystem::rename(folder / "secret", secret);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, PackBoughtDuringTutorialIsGrantedOnceAfterKill) {
    DataController::SaveBackUp();
    Pay("Gems2/Buy");
    Play(2s);
    EXPECT_EQ(Gems(), 10);
    EXPECT_EQ(ClosedOrders(), 0u);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, GameThatWouldStartOverGetsPackAfterRestart) {
    DataController::Data().tutorials.clear();
    Pay("Gems2/Buy");
    Play(2s);
    EXPECT_EQ(Gems(), 10);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, OrderIsGrantedAfterTutorialWithoutOpenShop) {
    DataController::SaveBackUp();
    Pay("Gems2/Buy");
    Press("ShopPanel/Panel/Close");
    AwaitGone("ShopPanel");
    DataController::ClearBackUp();
    AwaitClosedOrders(1);
    Press("RewardPanel/Panel/Collect");
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, OrderIsNotConfirmedWhileSavingFails) {
    const auto obstacle = Files::DataFolder() / "data.dat.next";
    std::filesystem::create_directories(obstacle / "in the way");
    Pay("Gems2/Buy");
    Play(7s);
    EXPECT_EQ(Gems(), 150);
    EXPECT_EQ(ClosedOrders(), 0u);
    std::filesystem::remove_all(obstacle);
    AwaitClosedOrders(1);
    ExpectOnePackForGood();
}

// The player's save can be replaced at that moment by the one in the cloud, or by a backup that support restores.
TEST_F(PurchaseTest, PackArrivesAgainIfSaveIsReplacedBeforeConfirmation) {
    const auto other = std::make_shared<GameData>(FromJson<GameData>(DataController::GetDataJSON()));
    Pay("Gems2/Buy");
    PlayUntil([this] { return Gems() > 10; });
    DataController::ReplaceData(other);
    DataController::SaveAllData();
    ASSERT_EQ(Gems(), 10);
    AwaitClosedOrders(1);
    EXPECT_EQ(Gems(), 150);
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, PackGrantsAmountsShownWhenTapped) {
    Press("Gems2/Buy");
    Await("Choice/Pay");
    IAPPackController::GetPackByName("gems_2")->amounts = {1};
    Press("Choice/Pay");
    AwaitClosedOrders(1);
    EXPECT_EQ(Gems(), 150);
}

TEST_F(PurchaseTest, LostPaymentAnswerIsRecoveredFromOpenOrders) {
    store.Operate("store-lose-answer");
    Pay("Gems2/Buy");
    Await("Notify", Strings::Get("store_no_answer"));
    AwaitClosedOrders(1);
    EXPECT_EQ(Gems(), 150);
}

TEST_F(PurchaseTest, PackWithUnclearPaymentIsNotSoldAgainUntilResolved) {
    store.Operate("store-lose-answer");
    store.Operate("fail", "2", "/store/orders");
    Pay("Gems2/Buy");
    AwaitGone("PurchaseSheet");
    Press("Gems2/Buy");
    ASSERT_FALSE(Exists("PurchaseSheet"));
    Await("Notify", Strings::Get("store_on_its_way"));
    Play(10s);
    AwaitClosedOrders(1);
    EXPECT_EQ(Gems(), 150);
    Buy("Gems2/Buy");
    EXPECT_EQ(Gems(), 290);
}

TEST_F(PurchaseTest, PaymentThatNeverReachedStoreCanBeRetried) {
    store.Operate("fail", "1", "/store/buy");
    Pay("Gems2/Buy");
    Await("Notify", Strings::Get("store_no_answer"));
    Play(3s);
    EXPECT_THAT(Orders(), IsEmpty());
    Buy("Gems2/Buy");
    EXPECT_EQ(Gems(), 150);
}

TEST_F(PurchaseTest, PurchaseSheetStaysOpenWhileStoreIsSlow) {
    store.Operate("store-wait", "600");
    Pay("Gems2/Buy");
    Play(200ms);
    EXPECT_TRUE(Exists("Sheet/Waiting"));
    AwaitClosedOrders(1);
    AwaitGone("PurchaseSheet");
}

TEST_F(PurchaseTest, CancelledDeclinedOrOfflinePurchaseCanBeRetried) {
    Press("Gems2/Buy");
    Press("Choice/Cancel");
    store.Operate("store-decline");
    Pay("Gems2/Buy");
    Await("Notify", Strings::Get("store_declined"));
    Http::SetReachable([] { return false; });
    Press("Gems2/Buy");
    Press("InternetWarningPopup/Panel/Close");
    EXPECT_THAT(Orders(), IsEmpty());
    EXPECT_EQ(Gems(), 10);
    Http::SetReachable([] { return true; });
    Buy("Gems2/Buy");
    EXPECT_EQ(Gems(), 150);
}

TEST_F(PurchaseTest, RepeatedOrderGrantsNothing) {
    Buy("Gems2/Buy");
    store.Operate("store-repeat", Orders()[0]["id"].AsText());
    ExpectOnePackForGood();
}

TEST_F(PurchaseTest, OrderForUnknownPackStaysOpen) {
    IAPPackController::GetPackByName("gems_2")->name = "gone";
    FindByName("Gems2/Buy")->Get<CustomPack>()->SetupPack("gone");
    Pay("Gems2/Buy");
    AwaitAnswer();
    Preferences::Delete("promised_pack_" + Orders()[0]["token"].AsText());
    Restart();
    Play(1s);
    EXPECT_EQ(Gems(), 10);
    EXPECT_EQ(ClosedOrders(), 0u);
    EXPECT_THAT(errors, Contains(HasSubstr("an unknown pack")));
}

TEST_F(PurchaseTest, RangesIncludeBothEndsAndDecorationsGoToStorage) {
    const Pack pack{.name = "gems_1", .items = {"ss_001", "m_21", "d_01"}, .amounts = {0, 7, 1}, .randomAmounts = {{5, 7}, {3, 0}}};
    std::set<int> drawn;
    int gems = Gems();
    for (int i = 0; i < 30; ++i) {
        const int amount = PackGrant::Give(pack).items[0].count;
        drawn.insert(amount);
        gems += amount;
    }
    EXPECT_THAT(drawn, ElementsAre(5, 6, 7));
    EXPECT_EQ(Gems(), gems);
    EXPECT_EQ(Owned("m_21"), 30 * 7);
    EXPECT_EQ(Owned("d_01"), 0);
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_01")->count, 30);
}

TEST_F(PurchaseTest, FirstPurchaseAfterQuestGivesBonusOnce) {
    const auto ponies = [] { return DataWrapperStorage::GetObjectInStorage("d_42")->count; };
    Buy("Gems1/Buy");
    const std::int64_t firstTime = PlayerPrefController::FirstIAPTimestamp;
    EXPECT_GT(firstTime, 0);
    EXPECT_EQ(ponies(), 0);
    EXPECT_FALSE(Exists("RightColumn/FirstPurchase"));

    DataController::Data().questsCompleted.push_back("qs_daophu1");
    DataWrappers::Initialize(DataController::Data());
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "qs_daophu1"});
    Press("ShopPanel/Panel/Close");
    Press("PopupFirstIAP/Panel/Shop");  // the popup has opened by itself
    Press("ShopPanel/Panel/Close");
    Press("RightColumn/FirstPurchase");  // the popup does not open by itself again
    Press("PopupFirstIAP/Panel/Shop");
    Buy("Gems1/Buy");
    Press("Thanks/Ok");
    Buy("Gems1/Buy");
    EXPECT_FALSE(Exists("PopupFirstIAP"));
    EXPECT_EQ(PlayerPrefController::FirstIAPTimestamp, firstTime);
    KillAndRestart();
    EXPECT_EQ(ponies(), 1);
    EXPECT_FALSE(Exists("RightColumn/FirstPurchase"));
}

class PackCatalogTest : public WithStore<GameTest> {};

TEST_F(PackCatalogTest, PackWithNegativeAmountOrUnknownItemIsNotSold) {
    ChangeContent("texts/iap_packs.json", R"("items": ["ss_001"], "amounts": [50])", R"("items": ["ss_001"], "amounts": [-50])");
    ChangeContent("texts/iap_packs.json", R"("items": ["ss_001"], "amounts": [140])", R"("items": ["zz_1"], "amounts": [140])");
    StartGameAt({});
    Press("Gems/Plus");
    Await("Gems3/Buy");
    EXPECT_FALSE(Exists("Gems1/Buy"));
    EXPECT_FALSE(Exists("Gems2/Buy"));
}
