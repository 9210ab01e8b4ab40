// Flash offer of energy for gems, for a player who needs energy and has enough gems.
#pragma once

#include "game/catalog/offers/FlashEnergyGemPack.h"
#include "game/offers/flash/FlashOffer.h"

class FlashEnergyGem : public BasePopup<FlashEnergyGem, FlashOffer> {
public:
    // Shows the offer, or calls `onFail` if it may not be shown now. Without `onFail`, the energy tab opens.
    static void CheckSpawn(const std::function<void()>& onFail);
    void OnClickBuyNow();

private:
    void Show(const FlashEnergyGemPack& row);
    void OnRefused() override { Count("cancel"); }
    void AfterRefusal() override;
    void Count(const std::string& what) const;

    std::vector<Handle<Text>> textGem;
    FlashEnergyGemPack pack;
    DESCRIBE(FlashEnergyGem, FlashOffer, textGem, OnClickBuyNow)
};
