// A slot of the tinker's yard. Shows a finished craft as a gift box.
#pragma once

#include "game/core/CountObject.h"
#include "game/crafting/popup/SlotCrafting.h"

class SalvageSlotCrafting : public SlotCrafting {
public:
    void Harvest() override;
    void QuickHarvest();  // gives the rewards without the gift popup
    void HarvestOnTut();  // gives one piece of scrap metal, even if the inventory is full

private:
    bool IsRunning() const override { return Crafts::HasStarted(*craft); }
    std::string IconId() const override;
    void AnnounceCancelled(const CraftState& cancelled) const override;
    void HarvestWith(const std::function<void(std::vector<CountObject>)>& earn);
    void Collect(const std::function<void()>& earn);
    DESCRIBE(SalvageSlotCrafting, SlotCrafting, QuickHarvest, HarvestOnTut)
};
