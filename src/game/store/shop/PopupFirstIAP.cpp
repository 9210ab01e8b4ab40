#include "game/store/shop/PopupFirstIAP.h"

#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/store/shop/ShopPanel.h"
#include "runtime/ui/Pointer.h"

REGISTER(PopupFirstIAP)

namespace {
PerRun<bool> hasBought;  // the thanks were shown
PerRun<bool> appearOnNewScene;
}

void PopupFirstIAP::Show(std::function<void()> afterOffer) {
    if (*hasBought) return;
    *appearOnNewScene = !UIHolder::Instance();
    if (*appearOnNewScene) return;
    Instance()->onClose = std::move(afterOffer);
    Instance()->Enable();
}

void PopupFirstIAP::QueueShow(std::string_view taskName) {
    QueueShowManager::Instance()->Show(taskName, [] { Show(); }, [] { return !IsShowing(); });
}

void PopupFirstIAP::ShowIfPostponed() {
    if (std::exchange(*appearOnNewScene, false)) QueueShow("show_first_iap");
}

bool PopupFirstIAP::TakeAutoOpen() {
    if (!DataController::Data().firstIAPActive || PlayerPrefController::HasFirstIAPOpened) return false;
    PlayerPrefController::HasFirstIAPOpened = true;
    return true;
}

void PopupFirstIAP::Enable() {
    const bool isOwned = DataController::Data().hasFirstIAPBoost;
    Object().SetActive(false);  // hidden first, so that the other view is opened with its animation
    popupOffer->SetActive(!isOwned);
    popupBought->SetActive(isOwned);
    popup = isOwned ? popupBought : popupOffer;
    panelRewardDes->SetActive(false);
    Open();
    if (!isOwned) return;
    *hasBought = true;
    AudioManager::PlaySfx(rewardClip);
    onThanks->Invoke();
}

void PopupFirstIAP::OnClickGoToShop() {
    if (!IsOpen()) return;
    ShopPanel::StaticShow();
    OnClickClose();
}

void PopupFirstIAP::OnClickElement(int index) {
    textRewardDes->SetKey("first_iap_reward_des" + std::to_string(index));
    panelRewardDes->SetPosition(elements.at(std::size_t(index))->Position());
    panelRewardDes->SetActive(true);
}

void PopupFirstIAP::OnFrame() {
    if (Pointer::WasPressed()) panelRewardDes->SetActive(false);
}

void PopupFirstIAP::OnTweenComplete() {
    Popup::OnTweenComplete();
    const auto action = std::exchange(onClose, nullptr);
    if (action && popupOffer->IsActiveSelf()) action();
}
