// Popup with all timed sales, and a tab for each one that is running. Creating it also starts the sales; the HUD icon
// does that (SaleCollectionController). It closes when no sale is running any more.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/offers/sales/SaleIconGroup.h"
#include "game/shell/popups/Popup.h"
#include "game/story/NewsQueue.h"

class SaleCollectionPanel : public BasePopup<SaleCollectionPanel>, public IMessageHandle {
public:
    // True if ShortageOffers has opened a sale in this run.
    static inline PerRun<bool> autoOpenSale;

    void Initialize() override;

    // Opens the page of `sale` or, if that is not running, of the first one that is. Does nothing if the popup is
    // open or no sale is running.
    void Show(const BaseSalePopup* sale, std::function<void()> afterClosing = {});
    template<class Sale> void Show(std::function<void()> afterClosing) { Show(GetSale<Sale>().Peek(), std::move(afterClosing)); }
    void AutoShow(BaseSalePopup& sale);
    News OfferOf(const BaseSalePopup& sale);
    void AdditionShow(std::function<void()> afterClosing) { onClose = std::move(afterClosing); }
    void ActivatePopup(int index);  // called by a tap on a tab

    template<class Sale> Handle<Sale> GetSale() const { return Object().GetInChildren<Sale>(true); }
    std::vector<Handle<BaseSalePopup>> GetActivePanels() const;
    int GetTotalActiveSale() const { return int(GetActivePanels().size()); }
    // Returns the seconds until the first sale ends; `endless` if any running sale has no end.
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
