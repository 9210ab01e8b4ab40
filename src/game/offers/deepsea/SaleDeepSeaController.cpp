#include "game/offers/deepsea/SaleDeepSeaController.h"

#include "game/core/Utils.h"
#include "game/offers/OfferTools.h"
#include "game/offers/deepsea/DeepSeaDive.h"
#include "game/offers/deepsea/SaleDeepSeaPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/offers/DataWrapperSaleDeepSea.h"

REGISTER(SaleDeepSeaController)

static constexpr IntPreference lastLookAtDive{"should_active_noti_deepsea", 0};

void SaleDeepSeaController::Begin() {
    Listen({QenMessageType::OnCompleteQuest, QenMessageType::OnClaimSaleDeepSea});
    isOffered = DeepSeaDive::IsUnlock() && DataWrapperIAP::HasBoughtIAP();
    if (isOffered) DataWrapperSaleDeepSea::InitSale();
    Icon().ShowBadge(TimeManager::UnixTimeNow() - lastLookAtDive >= Utils::secondsADay);
}

void SaleDeepSeaController::Refresh() {
    DeepSeaDive::GiveStepsAfterEnd();
    Object().SetActive(isOffered && DeepSeaDive::HasActive());
    if (Object().IsActiveSelf()) Icon().CountDownTo(DeepSeaDive::EndTime());
}

void SaleDeepSeaController::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnCompleteQuest && message.Get<std::string>(0) == DeepSeaDive::Config().questId) {
        isOffered = true;
        DataWrapperSaleDeepSea::InitSale();
        Icon().ShowBadge(1);
        QueueOffer<SaleDeepSeaPanel>("show_deep_sea", [] { SaleDeepSeaPanel::Instance()->ShowPopup(); });
    }
    Refresh();
}

void SaleDeepSeaController::OnClickOpenSale() {
    *CustomPack::isAutoOpen = false;
    SaleDeepSeaPanel::Instance()->ShowPopup();
    lastLookAtDive = TimeManager::UnixTimeNow();
    Icon().ShowBadge(0);
}
