/*
 * Offers a gem pack once the player's level reaches a remote setting, and otherwise leads to the
 * shop. A refusal takes that same way out.
 */
#include "game/offers/flash/FlashSaleGem.h"

#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/store/PurchaseHandler.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(FlashSaleGem)

namespace {
constexpr DailyLimit gemLimit("FlashSaleGem");
const PurchaseHandler flashGemPurchase("flash_sale_gem_", [](const std::string&) { gemLimit.NotePurchase(); });

void LeadToShop() {
    *CustomPack::isAutoOpen = true;
    ShopPanel::StaticShow();
}
}

void FlashSaleGem::CheckSpawn() {
    if (IsShowing()) return;
    const auto level = RemoteSettings::GetGeneralNumber("level_unlock_flash_sale_gem");
    // Without the setting the offer stays locked. TakePack runs only after the level check,
    // because it also saves the showing.
    const Pack* pack = level && DataWrapperInfo::Level() >= *level ? TakePack("flash_sale_gem_", gemLimit) : nullptr;
    if (pack) Instance()->Show(*pack);
    else LeadToShop();
}

void FlashSaleGem::AfterRefusal() { LeadToShop(); }
