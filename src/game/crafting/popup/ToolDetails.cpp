#include "game/crafting/popup/ToolDetails.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Utils.h"
#include "game/crafting/Crafts.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(ToolDetails)

void ToolDetails::ShowTerms(const CraftableItem& recipe) {
    const std::string source = ConfigWrapperItem::GetCraftSource(recipe.id), miniEvent = Crafts::MiniEventOf(source);
    const auto building = DataWrapperBuilding::GetCurrentBuildingData(source);
    const float timeShare = building ? 1 - float(building->craftTimeReduceRate) / 100 : 1;
    const float seconds = std::floor(timeShare * float(recipe.craftTime) * 60);
    timeText->SetText(Utils::FormatTimeSecond(std::int64_t(seconds)));

    const bool hasReward = recipe.reward.count > 0;
    reward->SetActive(hasReward);
    if (hasReward) {
        const float yield = building ? float(building->craftRate) / 100 : 1;
        rewardText->SetText(std::to_string(int(yield * float(recipe.reward.count))));
        SpriteController::ShowIcon(rewardIcon, recipe.reward.id);
    }

    const bool isReduced = !hasReward && DataWrapperMiniEvent::IsEventActive(miniEvent);
    dashReduceTime->SetActive(isReduced);
    timeAfterReduceText->Object().SetActive(isReduced);
    if (isReduced)
        timeAfterReduceText->SetText(
            Utils::FormatTimeSecond(std::max<std::int64_t>(0, std::int64_t(seconds) - Crafts::SecondsSaved(miniEvent, recipe))));
}
