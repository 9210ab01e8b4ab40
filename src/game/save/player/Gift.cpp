#include "game/save/player/Gift.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"

void Gift::Give(std::string_view itemId, int amount) {
    constexpr int home = Constants::HOME_ISLAND;
    constexpr AchievementType kind = AchievementType::ReceiveItem;
    if (!DataWrapperInfo::IsAtHome()) DataWrapperQuest::GetAchievement(home, kind, itemId)->count += amount;
    for (const auto& active : DataWrapperMap::GetMapById(home)->questStates) {
        const auto quest = ConfigWrapperQuest::GetQuestData(active->id);
        const bool isForIt = quest && quest->type == int(kind) && quest->requirement.id == itemId;
        if (isForIt && !active->isListening) active->progress += amount;
    }
    DataController::SaveIsland(home);
    DataWrapperItem::AddItem(itemId, amount);
}
