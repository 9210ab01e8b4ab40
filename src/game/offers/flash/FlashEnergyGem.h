// Energy for gems, for a player who asks for energy and has the gems.
#pragma once

#include "game/catalog/offers/FlashEnergyGemPack.h"
#include "game/offers/flash/FlashOffer.h"

class FlashEnergyGem : public BasePopup<FlashEnergyGem, FlashOffer> {
public:
    // Where it may not come, `onFail` runs; without one, the energy tab opens.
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
