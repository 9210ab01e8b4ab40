#include "game/offers/flash/FlashPackSale.h"

#include "game/save/offers/PlayerClassifyController.h"
#include "game/store/IAPPackController.h"

REGISTER(FlashPackSale)

const Pack* FlashPackSale::TakePack(const std::string& idPrefix, const DailyLimit& window) {
    const Pack* pack = IAPPackController::GetPackByName(idPrefix + std::to_string(PlayerClassifyController::GetPlayerClassifyLevel() + 1));
    if (!pack || !window.IsOpen(pack->quota, pack->showCoolDown)) return nullptr;
    window.NoteShow();
    return pack;
}

void FlashPackSale::Show(const Pack& pack) {
    PresentPack(pack);
    *CustomPack::isAutoOpen = true;
    CustomPack::CountShow(CustomPack::singleOffer, pack.name);
}

void FlashPackSale::SpawnOnCheat(const std::string& packName) {
    if (const Pack* pack = IAPPackController::ExpectPack(packName)) PresentPack(*pack);
}

void FlashPackSale::PresentPack(const Pack& pack) {
    buttonBuy->SetupPack(pack.name);
    buttonBuyConfirm->SetupPack(pack.name);
    Present(pack.AmountAt(0), pack.sale);
}
