// Flash offer for money. It sells the pack for the player's class, within that pack's quota and cooldown.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/offers/flash/DailyLimit.h"
#include "game/offers/flash/FlashOffer.h"
#include "game/store/CustomPack.h"

class FlashPackSale : public FlashOffer {
public:
    // For testers: shows any pack, without checks and reports.
    void SpawnOnCheat(const std::string& packName);

protected:
    // Returns the pack and saves that it is shown; null if it may not be shown now.
    static const Pack* TakePack(const std::string& idPrefix, const DailyLimit& window);
    void Show(const Pack& pack);
    void OnRefused() override { CustomPack::CountQuit(PackName()); }
    const std::string& PackName() const { return buttonBuy->PackName(); }

private:
    void PresentPack(const Pack& pack);

    Handle<CustomPack> buttonBuy, buttonBuyConfirm;
    DESCRIBE(FlashPackSale, FlashOffer, buttonBuy, buttonBuyConfirm)
};
