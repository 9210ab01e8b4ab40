// A slot of the tinker's yard: what is ready in it is a gift box.
#pragma once

#include "game/core/CountObject.h"
#include "game/crafting/popup/SlotCrafting.h"

class SalvageSlotCrafting : public SlotCrafting {
public:
    void Harvest() override;
    void QuickHarvest();  // without the box
    void HarvestOnTut();  // one piece of scrap, room or not

private:
    bool IsRunning() const override { return Crafts::HasStarted(*craft); }
    std::string IconId() const override;
    void AnnounceCancelled(const CraftState& cancelled) const override;
    void HarvestWith(const std::function<void(std::vector<CountObject>)>& earn);
    void Collect(const std::function<void()>& earn);
    DESCRIBE(SalvageSlotCrafting, SlotCrafting, QuickHarvest, HarvestOnTut)
};
