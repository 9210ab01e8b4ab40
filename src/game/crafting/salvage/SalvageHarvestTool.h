// A bubble over the tinker's yard. Shows a finished craft as a gift box.
#pragma once

#include "game/crafting/buildings/HarvestTool.h"

class SalvageHarvestTool : public HarvestTool {
private:
    bool IsRunning() const override { return Crafts::HasStarted(*craft); }
    std::string ReadyIconId() const override;
    bool Collect(const QueuedCraft& ready) override;
    DESCRIBE(SalvageHarvestTool, HarvestTool)
};
