// The popup of the tinker's yard, where old tools are taken apart for a random gift. The first craft of each recipe can be started even
// if ingredients are missing.
#pragma once

#include "game/crafting/popup/CraftingPopup.h"

class SalvageUI : public BasePopup<SalvageUI, CraftingPopup> {
public:
    void Init(std::string buildingId);
    static void EarnReward(std::vector<CountObject> rewards);
    // Called by a bubble: opens this popup with the gift in front. Closing it then skips the animation.
    void EarnRewardOutside(std::vector<CountObject> rewards);
    void Close() override;

private:
    void ConfirmCrafting() override;
    std::vector<CountObject> Missing() const override;
    void EndHints() override {}

    bool forceClose = false;
    DESCRIBE(SalvageUI, CraftingPopup, Init)
};
