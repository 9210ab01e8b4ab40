#include "game/store/Purchases.h"

#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/OnlineServices.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/store/CustomPack.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "game/store/PendingPurchases.h"
#include "game/store/PurchaseSheet.h"
#include "game/store/shop/PopupFirstIAP.h"
#include "runtime/base/Awaited.h"
#include "runtime/base/Http.h"
#include "runtime/base/Strings.h"
#include "services/Service.h"
#include "services/account/Auth.h"

namespace {
const ManagerRegistration<Purchases> purchasesRegistration("Purchases");

constexpr double firstRetrySeconds = 2, longestRetrySeconds = 60, saveRetrySeconds = 5, choiceCheckSeconds = 0.5;

Store& TheStore() { return *Service<Store>::Find(); }

// Returns whether a pack can be given to the player now. An island must be loaded, so that its quests count the
// items. No tutorial may be running: the next start could restore the tutorial's snapshot, which does not contain the
// pack. The first tutorial must be completed, because the game starts again from the beginning until then.
bool CanGrant() {
    return UIHolder::HasInstance() && SceneController::Instance().CanLoadScene() && !DataController::HasBackUp() &&
           !RunningTutorial::Any() && DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_FIRST_PLAY);
}

// Returns false while the save in the cloud may still replace this one: from a sign-in until the player has chosen between them, and from a
// sign-out or a failed sign-in until the next choice or start.
bool IsSaveChosen() {
    const FirebaseBackupController& backups = FirebaseServiceController::Instance()->BackupController();
    // Asks Auth, because FirebaseServiceController::User is also empty when the cloud's save could not be read. The next start then offers
    // the choice again.
    const Auth* auth = Service<Auth>::Find();
    return auth && auth->CurrentUser() ? backups.HasChosenSave() : !backups.HasManualLoginStarted();
}

// Shows the thanks for the first purchase after the rewards of the pack itself.
Routine ThankForTheFirst() {
    co_await Until(&RewardPopupQueue::IsIdle);
    PopupFirstIAP::Show();
}

void ShowArrival(const PackGrant& grant, Handle<CustomPack> button) {
    AudioManager::PlaySfx(Sound::Find("reward_order"));
    const auto from = ItemProp::OnScreen(button ? button->Object() : UIHolder::Instance()->Object());
    // Shows nothing for a pack without items: the event that sold it shows what it gave.
    if (button) button->ShowGranted(grant.items);
    else if (!grant.items.empty()) RewardPanel::ShowGiven(grant.items);
    if (!grant.hasBonus) return;
    ItemProp::Spawn({{PackGrant::firstPurchaseBonus, 1}}, from, true);
    Routines::PersistentHolder().StartRoutine(ThankForTheFirst());
}
}

void Purchases::Initialize() {
    if (!Service<Store>::Find()) return;
    std::vector<StoreProduct> products;
    for (const PackTier& tier : IAPPackController::Tiers()) products.push_back({tier.id, tier.price});
    TheStore().Open(std::move(products), [this](const std::string&, const std::string& price, std::function<void(bool)> then) {
        PurchaseSheet::Ask(*PendingPurchases::Find(buying), price, std::move(then));
    });
    AskForOpenOrders();
}

// --- Paying ---

void Purchases::Buy(CustomPack& button) {
    const Pack* pack = IAPPackController::ExpectPack(button.PackName());
    if (!pack || !buying.empty()) return;
    CustomPack::CountStep(VyrController::IAPStep::ClickBuy, pack->name);
    if (!Service<Store>::Find() || !Http::IsReachable()) {
        CustomPack::CountStep(VyrController::IAPStep::Failed, pack->name);
        return InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::BuyIAP);
    }
    if (IsOnItsWay(pack->name)) {
        CustomPack::CountStep(VyrController::IAPStep::Failed, pack->name);
        Notify::Instance()->Show(Strings::Get("store_on_its_way"), 4);
        return AskForOpenOrders();
    }
    buying = PendingPurchases::Add(*pack);
    awaited[buying] = {pack->name, &button};
    TheStore().Buy(pack->id, buying, [this, token = buying, name = pack->name](const StoreAnswer& answer) {
        CustomPack::CountStep(answer.kind == StoreAnswer::Kind::Paid ? VyrController::IAPStep::Success : VyrController::IAPStep::Failed,
                              name);
        OnAnswer(answer, token);
    });
}

bool Purchases::IsOnItsWay(const std::string& packName) const {
    return std::ranges::any_of(awaited, [&](const auto& purchase) { return purchase.second.packName == packName; });
}

void Purchases::OnAnswer(const StoreAnswer& answer, const std::string& token) {
    using enum StoreAnswer::Kind;
    buying.clear();
    PurchaseSheet::Dismiss();
    if (answer.kind == Paid) return Accept(answer.order);
    if (answer.kind == Unreachable) {
        if (const auto purchase = awaited.find(token); purchase != awaited.end()) purchase->second.isInDoubt = true;
        secondsUntilAsking = 0;
        AskAgainLater();
    } else {
        PendingPurchases::Remove(token);
        awaited.erase(token);
    }
    if (answer.kind != Cancelled && UIHolder::HasInstance())
        Notify::Instance()->Show(Strings::Get(answer.kind == Declined ? "store_declined" : "store_no_answer"), 4);
}

// --- Open orders ---

void Purchases::AskForOpenOrders() {
    TheStore().OpenOrders([this](const std::optional<std::vector<StoreOrder>>& orders) {
        if (!orders) return AskAgainLater();
        for (const StoreOrder& order : *orders) Accept(order);
        std::erase_if(awaited, [](const auto& purchase) { return purchase.second.isInDoubt; });
    });
}

void Purchases::AskAgainLater() {
    secondsUntilAsking = std::clamp(secondsUntilAsking * 2, firstRetrySeconds, longestRetrySeconds);
    InvokeUnique("open orders", secondsUntilAsking, [this] { AskForOpenOrders(); });
}

void Purchases::Accept(const StoreOrder& order) {
    if (!accepted.insert(order.id).second) return;
    const std::optional<Pack> pack = PendingPurchases::Find(order.token);
    if (!pack || pack->id != order.product) return LogError("[Purchases] order " + order.id + " is for an unknown pack and stays open");
    Purchase& purchase = awaited[order.token];
    purchase.packName = pack->name;
    purchase.isInDoubt = false;
    StartRoutine(DelayCompletePurchase(order, *pack));
}

// --- Giving the pack ---

Routine Purchases::DelayCompletePurchase(StoreOrder order, Pack pack) {
    for (int frame = 0; frame < 3; ++frame) co_await NextFrame();
    while (!CanGrant()) co_await NextFrame();
    if (!Contains(DataController::Data().storeOrders, order.id))
        TryOrLog("Purchases", [&] { Grant(order, pack); });  // an error while showing the pack must not prevent the save
    awaited.erase(order.token);
    co_await SaveAndConfirm(order);
}

void Purchases::Grant(const StoreOrder& order, const Pack& pack) {
    Handle<CustomPack> button = awaited[order.token].button;
    if (button && (!button->IsActive() || button->PackName() != pack.name)) button = {};

    DataController::Data().storeOrders.push_back(order.id);
    const PackGrant grant = PackGrant::Give(pack);
    MessageManager::SendMessage({QenMessageType::OnBuyIAP, pack.name});
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    Service<OnlineServices>::Get().PostData(false);

    ShowArrival(grant, button);
    if (button) button->onPurchaseCompleted();
}

// Saves twice, because the previous save is used if the last one is damaged, and must contain the pack as well. Waits while there is
// a tutorial's snapshot, because that would be saved instead.
Routine Purchases::SaveAndConfirm(StoreOrder order) {
    for (int saves = 0; saves < 2;) {
        while (DataController::HasBackUp()) co_await RealSeconds(saveRetrySeconds);
        if (!Contains(DataController::Data().storeOrders, order.id)) break;  // another save has replaced this one
        const Awaited<bool> isWritten;
        DataController::SaveWithCallback(isWritten.Callback());
        co_await isWritten.Arrival();
        if (*isWritten) ++saves;
        else co_await RealSeconds(saveRetrySeconds);
    }
    Confirm(order, firstRetrySeconds);
}

// Repeated until it succeeds, because an account that the player signs in to later would get the pack of an open order, too. If another
// save has replaced the only one with the pack, the pack is granted again, provided that the order is still open.
void Purchases::Confirm(const StoreOrder& order, double retrySeconds) {
    if (!Contains(DataController::Data().storeOrders, order.id)) {
        accepted.erase(order.id);
        return AskForOpenOrders();
    }
    const auto onAnswer = [this, order, retrySeconds](bool ok) {
        if (ok) return PendingPurchases::Remove(order.token);
        DelayInvoke([=, this] { Confirm(order, std::min(retrySeconds * 2, longestRetrySeconds)); }, retrySeconds);
    };
    // Checks often, so that the order is closed before the player can sign in to another account, which would get the pack, too.
    if (IsSaveChosen()) TheStore().Confirm(order, onAnswer);
    else DelayInvoke([=, this] { Confirm(order, firstRetrySeconds); }, choiceCheckSeconds);
}
