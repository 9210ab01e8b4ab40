#include "game/offers/flash/FlashSaleGem.h"

#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/store/PackSettlement.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(FlashSaleGem)

namespace {
constexpr DailyWindow gemWindow("FlashSaleGem");
const PackSettlement flashGemSettlement("flash_sale_gem_", [](const std::string&) { gemWindow.NotePurchase(); });

void LeadToShop() {
    *CustomPack::isAutoOpen = true;
    ShopPanel::StaticShow();
}
}

void FlashSaleGem::CheckSpawn() {
    if (IsShowing()) return;
    const auto level = RemoteSettings::GetGeneralNumber("level_unlock_flash_sale_gem");
    const Pack* pack = level && DataWrapperInfo::Level() >= *level ? TakePack("flash_sale_gem_", gemWindow) : nullptr;
    if (pack) Instance()->Show(*pack);
    else LeadToShop();
}

void FlashSaleGem::AfterRefusal() { LeadToShop(); }
