#include "debug/playthrough/Story.h"

#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Contains.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"

namespace {
bool IsOffered(const QuestData& quest, const std::vector<int>& events) {
    if (Travel::IsEventIsland(quest.mapId)) return Contains(events, quest.mapId);
    return !quest.isInitEventMapQuest || std::ranges::any_of(events, [&](int map) { return quest.id.ends_with(std::to_string(map)); });
}

bool IsDoneElsewhere(const QuestData& quest) {
    return quest.type == int(AchievementType::CompleteQuest) && !DataWrapperQuest::IsQuestCompleted(quest.requirement.id);
}

int LevelNeededFor(const QuestData& quest) {
    const CountObject& goal = quest.requirement;
    int level = std::max(quest.unlockLevel, ConfigWrapperMap::GetMapDataById(quest.mapId)->unlockLevel);
    const auto count = [&](const auto& record) { level = std::max(level, record ? record->unlockLevel : 0); };
    if (quest.type == int(AchievementType::BuildHouse)) count(ConfigWrapperBuilding::GetBuildingData(goal.id, goal.count));
    count(ConfigWrapperBridge::GetBridgeData(goal.id));
    count(ConfigWrapperResource::GetResourceData(goal.id));
    count(ConfigWrapperDecoration::GetDecorationData(goal.id));
    return level;
}
}

std::vector<Found<QuestData>> Story::QuestsLeft() {
    std::vector<Found<QuestData>> quests = ConfigWrapperQuest::GetAllQuest();
    const std::vector<int> events = DataWrapperMap::GetMapEventId();
    std::erase_if(quests, [&](const auto& quest) { return DataWrapperQuest::IsQuestCompleted(quest->id) || !IsOffered(*quest, events); });
    return quests;
}

bool Story::GoesOnAt(int mapId) {
    return Travel::IsMapUnlocked(mapId) && std::ranges::any_of(QuestsLeft(), [&](const auto& quest) {
               return quest->mapId == mapId && DataWrapperQuest::CanQuestUnlock(*quest) && !IsDoneElsewhere(*quest);
           });
}

bool Story::WaitsForALevel() {
    return std::ranges::any_of(QuestsLeft(), [](const auto& quest) {
        return std::ranges::all_of(quest->previous, DataWrapperQuest::IsQuestCompleted) &&
               LevelNeededFor(*quest) > DataWrapperInfo::Level();
    });
}

bool Story::IsOnlyErrandLeft() {
    auto quests = DataWrapperQuest::GetAllActiveQuests();
    std::erase_if(quests, [](const auto& quest) { return IsDoneElsewhere(*ConfigWrapperQuest::GetQuestData(quest->id)); });
    return quests.size() == 1 && ConfigWrapperQuest::IsAutoQuest(quests.front()->id);
}
