/*
 * Goes through a fixed order of offers and stops at the first that applies. After a click,
 * OfferSale opens a sale immediately and passes on what follows when it closes. After a lack of
 * energy, QueueSale puts the sale and the energy tab into the popup queue instead. Both go through
 * TakeSale and so share one automatic sale per run. `isAutoOpen` is set to false for what the
 * player asked for and to true before automatic offers.
 */
#include "game/offers/ShortageOffers.h"

#include "game/offers/OfferTools.h"
#include "game/offers/flash/FlashEnergyGem.h"
#include "game/offers/flash/FlashSale.h"
#include "game/offers/flash/FlashSaleGem.h"
#include "game/offers/ladder/ProgressEnergyController.h"
#include "game/offers/ladder/SaleProgressEnergyPanel.h"
#include "game/offers/sales/QuestSale.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/offers/sales/SaleConversion.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/RunningTutorial.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(ShortageOffers)

namespace {
using Ladder = ProgressEnergyController;
constexpr double secondsBeforeOffer = 0.1;

template<class Sale> bool IsOnSale() {
    const auto sale = SaleCollectionPanel::Instance()->GetSale<Sale>();
    return sale && sale->IsRunning();
}

// Returns true only once per run: for the first sale that is asked for while it is running.
template<class Sale> bool TakeSale() { return IsOnSale<Sale>() && !std::exchange(*SaleCollectionPanel::autoOpenSale, true); }

template<class Sale> bool OfferSale(std::function<void()> onClose) {
    if (!TakeSale<Sale>()) return false;
    SaleCollectionPanel::Instance()->Show<Sale>(std::move(onClose));
    return true;
}

void QueueEnergyTab() {
    QueueShowManager::Instance()->Show("tab_energy", OpenEnergyTab, [] { return !IsBuildMenuShowing(); });
}

template<class Sale> bool QueueSale(std::string_view taskName) {
    if (!TakeSale<Sale>()) return false;
    QueueOffer<SaleCollectionPanel>(taskName, [] { SaleCollectionPanel::Instance()->Show<Sale>({}); });
    // Queued behind the sale, so the tab follows when the sale is closed, as `onClose` does in
    // OfferSale.
    QueueEnergyTab();
    return true;
}

// Also runs when a sale closes. The mark is still true from the automatic sale then, but the shop
// is what the player wanted.
void OpenShopAsAsked() {
    *CustomPack::isAutoOpen = false;
    ShopPanel::StaticShow();
}

void OfferFlashEnergy() { FlashEnergyGem::CheckSpawn(FlashSale::CheckSpawn); }
}

void ShortageOffers::OnClickSaleIcon() {
    *CustomPack::isAutoOpen = false;
    SaleCollectionPanel::Instance()->Show(nullptr);
}

void ShortageOffers::OnClickAddGem() {
    *CustomPack::isAutoOpen = true;
    if (OfferSale<SaleGemQuest>(OpenShopAsAsked)) return;
    // Reached with this sale running if the run's automatic sale is already used up. The shop then
    // opens directly, and no other offer is tried.
    if (IsOnSale<SaleGemQuest>()) return OpenShopAsAsked();
    if (OfferSale<SaleEnergy>(OpenShopAsAsked) || OfferSale<SaleConversion>(OpenShopAsAsked)) return;
    OfferFlashGems();
}

void ShortageOffers::OfferFlashGems() { FlashSaleGem::CheckSpawn(); }

void ShortageOffers::OnClickAddEnergy() {
    // During a tutorial the player gets the energy tab without any offer in between.
    if (RunningTutorial::Any()) return OpenEnergyTab();
    *CustomPack::isAutoOpen = true;
    if (OfferSale<SaleEnergy>(OpenEnergyTab)) return;
    if (IsOnSale<SaleEnergy>()) return OpenEnergyTab();
    if (OfferSale<SaleGemQuest>(OpenEnergyTab)) return;
    // A ladder that is not running is started if possible; otherwise the flash offers get their
    // turn.
    if (!Ladder::IsRunning()) return Ladder::CanInit() ? Ladder::InitContent() : OfferFlashEnergy();
    // A running ladder is shown again only after its cooldown. Before that the energy tab opens,
    // unless the ladder's panel is already visible.
    if (Ladder::IsShowCooldownEnd()) Ladder::ShowAgain();
    else if (!SaleProgressEnergyPanel::IsShowing()) OpenEnergyTab();
}

void ShortageOffers::OnLackEnergy() {
    DelayInvoke([this] { QueueEnergyOffers(); }, secondsBeforeOffer);
}

void ShortageOffers::QueueEnergyOffers() {
    // Checked after the delay, so a tutorial or flash sale that began in the meantime also
    // prevents the offers.
    if (RunningTutorial::Any() || FlashSale::IsShowing()) return;
    *CustomPack::isAutoOpen = true;
    if (QueueSale<SaleEnergy>("sale_energy")) return;
    if (IsOnSale<SaleEnergy>()) return QueueEnergyTab();
    if (QueueSale<SaleGemQuest>("sale_gem_quest")) return;
    // Same order as after a click on adding energy, but through the queue. Only the flash offer at
    // the end is called directly.
    if (Ladder::IsRunning()) {
        if (Ladder::IsShowCooldownEnd()) QueueOffer<SaleProgressEnergyPanel>("progress_energy", Ladder::ShowAgain);
        else if (!SaleProgressEnergyPanel::IsShowing()) QueueEnergyTab();
    } else if (Ladder::CanInit()) {
        QueueOffer<SaleProgressEnergyPanel>("progress_energy", Ladder::InitContent);
    } else {
        OfferFlashEnergy();
    }
}
