#include "game/offers/sales/SaleCollectionPanel.h"

#include "game/core/MessageManager.h"
#include "game/offers/OfferTools.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/store/shop/PopupFirstIAP.h"

REGISTER(SaleCollectionPanel)

void SaleCollectionPanel::Initialize() {
    for (const Handle<BaseSalePopup>& sale : salePanels)  // an error in one must not stop the others
        TryOrLog("SaleCollectionPanel", [&] { sale->Initialize([this](BaseSalePopup& begun) { AutoShow(begun); }); });
    MessageManager::AddSubscriber(QenMessageType::OnSaleActivate, this);
    MessageManager::AddSubscriber(QenMessageType::OnSaleDeactivate, this);
    PopupFirstIAP::onThanks->Add(this, &SaleCollectionPanel::AutoClose);
}

// --- The sales ---

std::vector<Handle<BaseSalePopup>> SaleCollectionPanel::GetActivePanels() const {
    std::vector<Handle<BaseSalePopup>> running;
    std::ranges::copy_if(salePanels, std::back_inserter(running), [](const auto& sale) { return sale->IsRunning(); });
    return running;
}

std::int64_t SaleCollectionPanel::GetNearestTimeOut() const {
    std::int64_t nearest = BaseSalePopup::endless;
    for (const Handle<BaseSalePopup>& sale : GetActivePanels()) {
        if (sale->GetTimeLeftInSecond() == BaseSalePopup::endless) return BaseSalePopup::endless;
        nearest = std::min(nearest, sale->GetTimeLeftInSecond());
    }
    return nearest;
}

void SaleCollectionPanel::SpawnByCheat(int index, const std::string& packName) {
    salePanels.at(std::size_t(index))->SpawnByCheat(packName, [this](BaseSalePopup& sale) { Show(&sale); });
}

void SaleCollectionPanel::HandleMessage(const Message& message) {
    if (!IsOpen()) return;
    const auto running = GetActivePanels();
    if (running.empty()) return RunTweenClosePopup();
    ShowTabs();
    if (message.type == QenMessageType::OnSaleDeactivate) ActivatePopupInstantly(*running.front());
}

// --- Opening and closing ---

void SaleCollectionPanel::AutoShow(BaseSalePopup& sale) {
    const News offer = OfferOf(sale);
    if (sale.StartsOnShortage()) QueueOffer<SaleCollectionPanel>(offer.task, offer.open);
    else NewsQueue::Offer(offer);
}

News SaleCollectionPanel::OfferOf(const BaseSalePopup& sale) {
    return ::OfferOf<SaleCollectionPanel>(sale.TaskName(), [this, &sale] {
        if (!sale.IsRunning()) return;  // bought or expired in the meantime
        sale.SaveShownTime();
        Show(&sale);
    });
}

void SaleCollectionPanel::Show(const BaseSalePopup* sale, std::function<void()> afterClosing) {
    const auto running = GetActivePanels();
    if (IsActive() || running.empty()) return;
    ActivatePopupInstantly(sale && sale->IsRunning() ? *sale : *running.front());
    ShowTabs();
    onClose = std::move(afterClosing);
    Open();
}

// If a purchase has closed the popup, waits until the thanks for it are closed, and then calls `then`.
Routine SaleCollectionPanel::GoOn(std::function<void()> then) {
    co_await RealSeconds(0.1);
    co_await Until([] { return !PopupFirstIAP::IsShowing(); });
    then();
}

void SaleCollectionPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (onClose) Routines::SceneHolder().StartRoutine(GoOn(std::exchange(onClose, nullptr)));
    else if (PopupFirstIAP::TakeAutoOpen()) PopupFirstIAP::QueueShow("show_first_iap_sale_collection");
}

// --- Tabs ---

void SaleCollectionPanel::ShowTabs() {
    for (std::size_t i = 0; i < salePanels.size(); ++i) iconGroup.at(i)->Show(*salePanels[i]);
}

void SaleCollectionPanel::ActivatePopupInstantly(const BaseSalePopup& sale) {
    for (std::size_t i = 0; i < salePanels.size(); ++i) {
        const bool isChosen = &*salePanels[i] == &sale;
        iconGroup.at(i)->SetChosen(isChosen);
        if (!isChosen) salePanels[i]->Object().SetActive(false);
    }
    sale.Object().SetActive(true);
}

void SaleCollectionPanel::ActivatePopup(int index) {
    const BaseSalePopup& sale = *salePanels.at(std::size_t(index));
    if (sale.IsActive()) return;
    *CustomPack::isAutoOpen = false;
    ActivatePopupInstantly(sale);
    PlayPopupAppearAnimation({}, sale.Get<CanvasGroup>());
}
