#include "game/offers/sales/SaleCollectionController.h"

#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/offers/sales/SaleEvent.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Strings.h"

REGISTER(SaleCollectionController)

void SaleCollectionController::Begin() {
    // Creates the sales before subscribing: their creation sends these messages, whose handling needs all of them.
    SaleCollectionPanel::Instance();
    Listen({QenMessageType::OnSaleActivate, QenMessageType::OnSaleDeactivate, QenMessageType::OnBuyIAP});
}

void SaleCollectionController::Refresh() {
    const SaleCollectionPanel& sales = *SaleCollectionPanel::Instance();
    const int count = sales.GetTotalActiveSale();
    Object().SetActive(count > 0);
    if (count == 0) return;
    Icon().ShowBadge(count);
    const std::int64_t left = sales.GetNearestTimeOut();
    if (left == BaseSalePopup::endless) Icon().ShowLabel(Strings::Get("Hot Sale"));
    else Icon().CountDownTo(TimeManager::UnixTimeNow() + left);
    normalIcon->SetActive(!SaleEvent::IsSeason());
    eventIcon->SetActive(SaleEvent::IsSeason());
}

void SaleCollectionController::OnClick() {
    *CustomPack::isAutoOpen = false;
    SaleCollectionPanel::Instance()->Show<SaleEvent>({});
}
