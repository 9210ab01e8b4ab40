// The popup of the tinker's yard, where old tools are taken apart for a surprise. The first time it costs nothing.
#pragma once

#include "game/crafting/popup/CraftingPopup.h"

class SalvageUI : public BasePopup<SalvageUI, CraftingPopup> {
public:
    void Init(std::string buildingId);
    static void EarnReward(std::vector<CountObject> rewards);
    // For a bubble: the gift opens before this popup, which then closes without ado.
    void EarnRewardOutside(std::vector<CountObject> rewards);
    void Close() override;

private:
    void ConfirmCrafting() override;
    std::vector<CountObject> Missing() const override;
    void EndHints() override {}

    bool forceClose = false;
    DESCRIBE(SalvageUI, CraftingPopup, Init)
};
