// All timed sales in one popup, a tab for each that runs. The sales wake when it is made, which the HUD's icon sees to;
// it closes with the last of them.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/offers/sales/SaleIconGroup.h"
#include "game/shell/popups/Popup.h"
#include "game/story/Herald.h"

class SaleCollectionPanel : public BasePopup<SaleCollectionPanel>, public IMessageHandle {
public:
    // A player who lacked gems or energy was led to a sale in this run.
    static inline PerRun<bool> autoOpenSale;

    void Initialize() override;

    // On that sale, or else on the first that runs. Nothing happens while it is open, or when none runs.
    void Show(const BaseSalePopup* sale, std::function<void()> afterClosing = {});
    template<class Sale> void Show(std::function<void()> afterClosing) { Show(GetSale<Sale>().Peek(), std::move(afterClosing)); }
    void AutoShow(BaseSalePopup& sale);
    News OfferOf(const BaseSalePopup& sale);
    void AdditionShow(std::function<void()> afterClosing) { onClose = std::move(afterClosing); }
    void ActivatePopup(int index);  // a tap on a tab

    template<class Sale> Handle<Sale> GetSale() const { return Object().GetInChildren<Sale>(true); }
    std::vector<Handle<BaseSalePopup>> GetActivePanels() const;
    int GetTotalActiveSale() const { return int(GetActivePanels().size()); }
    // Seconds until the first sale ends; endless as long as one without an end runs.
    std::int64_t GetNearestTimeOut() const;

    void SpawnByCheat(int index, const std::string& packName);
    void HideByCheat(int index) { salePanels.at(std::size_t(index))->Hide(); }

    void HandleMessage(const Message& message) override;

private:
    void OnTweenComplete() override;
    static Routine GoOn(std::function<void()> then);
    void ShowTabs();
    void ActivatePopupInstantly(const BaseSalePopup& sale);

    std::vector<Handle<BaseSalePopup>> salePanels;
    std::vector<Handle<SaleIconGroup>> iconGroup;  // in the same order
    std::function<void()> onClose;
    DESCRIBE(SaleCollectionPanel, Popup, salePanels, iconGroup, ActivatePopup)
};
