#include "game/crafting/salvage/SalvageHarvestTool.h"

#include "game/crafting/salvage/Salvage.h"
#include "game/crafting/salvage/SalvageUI.h"

REGISTER(SalvageHarvestTool)

std::string SalvageHarvestTool::ReadyIconId() const { return Salvage::RewardId(*craft); }

bool SalvageHarvestTool::Collect(const QueuedCraft& ready) {
    return Salvage::CheckRoom() && Salvage::Collect(ready, [&] {
               SalvageUI::Instance()->EarnRewardOutside(Salvage::CalculateReward(*ready));
               Salvage::LogSpent(*ready);
           });
}
