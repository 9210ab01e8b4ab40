#include "debug/cheats/CheatButton.h"
#include "game/offers/flash/FlashSale.h"
#include "game/offers/flash/FlashSaleGem.h"
#include "game/offers/fund/GrowthPackController.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/store/IAPPackController.h"

namespace {
constexpr std::string_view FLASH_SALE = "flash_energy", FLASH_SALE_GEM = "flash_sale_gem", SALE_GEM = "sale_gem",
                           SALE_ENERGY = "sale_energy", GROWTH_PACK = "growth_pack", SALE_DAY_GEM = "sale_day_gem",
                           SALE_DAY_ENERGY = "sale_day_energy", SALE_CONVERT = "sale_convert", SALE_EVENT = "sale_halloween",
                           SALE_WINTER = "sale_noel";

// Activates the sale only while the tester looks at it. Refuses unknown packs: the sale would save their name, and log an error at
// every start.
void OpenSalePage(int index, const std::string& pack) {
    if (!IAPPackController::ExpectPack(pack)) return;
    const Handle<SaleCollectionPanel> sales = SaleCollectionPanel::Instance();
    sales->SpawnByCheat(index, pack);
    sales->AdditionShow([sales, index] { sales->HideByCheat(index); });
}
}

// The first match counts, because "flash_sale_gem" also contains "sale_gem".
void CheatButton::CheckPackByName(std::string_view name) {
    static constexpr std::string_view kinds[] = {FLASH_SALE,   FLASH_SALE_GEM,  SALE_GEM,     SALE_ENERGY, GROWTH_PACK,
                                                 SALE_DAY_GEM, SALE_DAY_ENERGY, SALE_CONVERT, SALE_EVENT,  SALE_WINTER};
    const auto kind = std::ranges::find_if(kinds, [&](std::string_view text) { return name.find(text) != std::string_view::npos; });
    if (kind != std::end(kinds)) packName = *kind;
}

void CheatButton::OnClickOpenIAP() {
    const std::string pack = inputFieldOpenIAP->GetText();
    CheckPackByName(pack);
    if (packName == FLASH_SALE) FlashSale::Instance()->SpawnOnCheat(pack);
    else if (packName == FLASH_SALE_GEM) FlashSaleGem::Instance()->SpawnOnCheat(pack);
    else if (packName == GROWTH_PACK) GrowthPackController::Instance()->OpenByCheat(pack);
    else if (packName == SALE_ENERGY) OpenSalePage(1, pack);
    else if (packName == SALE_GEM) OpenSalePage(2, pack);
    else if (packName == SALE_DAY_ENERGY) OpenSalePage(3, pack);
    else if (packName == SALE_DAY_GEM) OpenSalePage(4, pack);
    else if (packName == SALE_EVENT || packName == SALE_WINTER) OpenSalePage(5, pack);
    else if (packName == SALE_CONVERT) SaleCollectionPanel::Instance()->SpawnByCheat(6, pack);
}
