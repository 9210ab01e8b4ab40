#include "game/offers/sales/SaleGem.h"

#include "game/core/MessageManager.h"
#include "game/store/PurchaseHandler.h"

REGISTER(SaleGem)

namespace {
constexpr SaleSlot gemSlot{"SaleGem", "SaleGem_timeStamp"};
const PurchaseHandler gemPurchase("sale_gem_t", [](const std::string& packName) { gemSlot.EndIfPackIs(packName); });
}

SaleGem::SaleGem() : SingleOfferSale(gemSlot) {}

bool SaleGem::CheckActivate() {
    if (IsRunning()) return false;
    const Pack* pack = ActivePack() ? ActivePack() : PackOfClass("sale_gem_t");
    if (!pack) return false;
    slot.Begin(pack->name);
    SaveShownTime();
    MessageManager::SendMessage({QenMessageType::OnSaleActivate});
    return true;
}
