#include "game/shell/missing/MissingPrice.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/core/MessageManager.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
constexpr std::string_view discountEvent = "reduce_gem";

// In single precision, 50 × 0.3 is 15.0000006. The price must be 15 gems, not 16.
int RoundUp(float gems) { return int(std::ceil(gems - 1e-4f)); }
}

MissingPrice MissingPrice::Of(float value) {
    const int full = RoundUp(value);
    if (!DataWrapperMiniEvent::IsEventActive(discountEvent)) return {full, full};
    return {RoundUp(value * ConfigWrapperMiniEvent::GetMiniEventConfig(discountEvent)->rate), full};
}

void MissingPrice::Show(Text& priceText, Text& presaleText, SceneObject& salePanel) const {
    priceText.SetText(std::to_string(price));
    presaleText.SetText(std::to_string(presale));
    salePanel.SetActive(presale > price);
}

void GiveBoughtItem(const CountObject& item) {
    DataWrapperItem::AddItem(item.id, item.count);
    DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, item.id)->count += item.count;
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, item.id, item.count});
}
