#include "game/store/shop/ShopPanel.h"

#include "game/core/MessageManager.h"
#include "game/rewards/ItemProp.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/store/CustomPack.h"
#include "game/store/shop/PopupFirstIAP.h"

REGISTER(ShopPanel)

void ShopPanel::Show(std::function<void()> afterClosing) {
    if (IsActive()) return;
    Open();
    onClose = std::move(afterClosing);
    AudioManager::PlaySfx(openClip);
    gems.Set(DataWrapperItem::Gem());
    CustomPack::CountShow("main_shop", "");
}

void ShopPanel::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    removeAdsPanel->SetActive(!DataWrapperIAP::HasBoughtIAP());
}

void ShopPanel::HandleMessage(const Message&) {
    if (gems.Shown() < DataWrapperItem::Gem()) gems.CountTo(DataWrapperItem::Gem());
    else gems.Set(DataWrapperItem::Gem());
    removeAdsPanel->SetActive(!DataWrapperIAP::HasBoughtIAP());
}

void ShopPanel::OnClickClose() {
    if (!IsOpen()) return;
    CustomPack::CountQuit("");
    AudioManager::PlaySfx(closeClip);
    RunTweenClosePopup();
}

void ShopPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    for (const Handle<ItemProp>& prop : ItemProp::ActiveItemProps()) prop->Remove();
    if (const auto action = std::exchange(onClose, nullptr)) action();
    if (IsActive()) return;
    if (PopupFirstIAP::TakeAutoOpen()) PopupFirstIAP::Show();
    else if (PlayerPrefController::DemandIAP.Get() == "buy_bomb") MessageManager::SendMessage({QenMessageType::OnDemandIAPBomb});
}
