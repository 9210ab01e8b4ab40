/*
 * Chooses between showing an energy pack for money and opening the energy tab, and counts showing,
 * purchase and refusal as separate events. The purchase handler and TakePack get the same
 * "flash_energy_" text, so both concern the same packs.
 */
#include "game/offers/flash/FlashSale.h"

#include "game/offers/OfferTools.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/BuildMenu.h"
#include "game/store/PurchaseHandler.h"
#include "game/story/EnergyTutorial.h"

REGISTER(FlashSale)

static constexpr DailyLimit energyLimit("FlashSale");
const PurchaseHandler FlashSale::purchaseHandler("flash_energy_", OnBuyIAP);

void FlashSale::CheckSpawn() {
    if (IsShowing()) return;
    // While the tutorial is due, TakePack is not called at all, so no showing is saved for a popup
    // that never opens.
    const Pack* pack = EnergyTutorial::IsDue() ? nullptr : TakePack("flash_energy_", energyLimit);
    if (!pack) return OpenEnergyTab();
    FirebaseServiceController::Instance()->LogFlashSale("show_popup");
    Instance()->Show(*pack);
    CountEnergyOffer("active_flashenergy(iap)_" + pack->name);
}

void FlashSale::OnClickBuyNow() { FirebaseServiceController::Instance()->LogFlashSale("buy_now"); }

void FlashSale::OnBuyIAP(const std::string& packName) {
    // Notes the purchase in the same limit that CheckSpawn passes to TakePack.
    energyLimit.NotePurchase();
    CountEnergyOffer("buy_flashenergy(iap)_" + packName);
}

void FlashSale::OnRefused() {
    FlashPackSale::OnRefused();
    CountEnergyOffer("cancel_flashenergy(iap)_" + PackName());
}

void FlashSale::AfterRefusal() {
    if (DataWrapperInfo::IsAtHome()) OpenEnergyTab();
    FirebaseServiceController::Instance()->LogFlashSale("no_thanks");
}
