#include "game/offers/flash/FlashEnergyGem.h"

#include "game/offers/OfferTools.h"
#include "game/offers/flash/DailyLimit.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/SceneRoles.h"
#include "game/story/EnergyTutorial.h"

REGISTER(FlashEnergyGem)

static constexpr DailyLimit energyForGemsLimit("FlashSaleEnergyGem");

void FlashEnergyGem::CheckSpawn(const std::function<void()>& onFail) {
    if (IsShowing()) return;
    const auto fail = [&] { onFail ? onFail() : OpenEnergyTab(); };
    if (EnergyTutorial::IsDue()) return fail();
    const auto rows = RemoteSettings::GetConfigArray<FlashEnergyGemPack>("ConfigFlashEnergyGem");
    if (rows.empty()) return LogError("ConfigFlashEnergyGem is empty!");
    const int playerClass = PlayerClassifyController::GetPlayerClassifyLevel();
    const auto row = std::ranges::find(rows, playerClass, &FlashEnergyGemPack::userType);
    if (row == rows.end()) LogError("FlashEnergyGem type " + std::to_string(playerClass) + " is empty!");
    if (row == rows.end() || !energyForGemsLimit.IsOpen(row->quota, row->showCoolDown) || DataWrapperItem::Gem() < row->price)
        return fail();
    energyForGemsLimit.NoteShow();
    Instance()->Show(*row);
}

void FlashEnergyGem::Show(const FlashEnergyGemPack& row) {
    pack = row;
    for (const Handle<Text>& text : textGem) text->SetText(std::to_string(pack.price));
    FirebaseServiceController::Instance()->LogFlashEnergyGem("show_popup");
    Present(pack.energyAmount, pack.sale);
    Count("active");
}

void FlashEnergyGem::OnClickBuyNow() {
    if (!IsOpen()) return;
    FirebaseServiceController::Instance()->LogFlashEnergyGem("buy_now");
    if (DataWrapperItem::Gem() < pack.price) return OpenGemOffers();
    const std::string source = "flash_energygem_" + std::to_string(pack.userType);
    CloseAfterBought();
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, pack.price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, source, pack.price);
    RewardPanel::Show({{{Constants::ID::ENERGY_ID, pack.energyAmount}}, source});
    Count("buy");
    energyForGemsLimit.NotePurchase();
}

void FlashEnergyGem::AfterRefusal() { FirebaseServiceController::Instance()->LogFlashEnergyGem("no_thanks"); }

void FlashEnergyGem::Count(const std::string& what) const { CountEnergyOffer(what + "_flashenergy(gem)_" + std::to_string(pack.userType)); }
