#include "debug/playthrough/StoryGuidance.h"

#include "debug/playthrough/Story.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/island/CloudManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/resources/Mineral.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/quests/main/QuestZoneComplete.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
std::vector<Found<QuestData>> ListedQuests() {
    std::vector<Found<QuestData>> listed;
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests())
        if (QuestPanel::Instance()->GetQuestElement(quest->id)) listed.push_back(ConfigWrapperQuest::GetQuestData(quest->id));
    return listed;
}

// For example "On to level 7".
bool IsOnlyTalk(const QuestData& quest) { return quest.type == int(AchievementType::CompleteQuest) && !quest.dialogId.empty(); }

// True if a dialog has said what comes next, or no quest is left on the island.
bool IsNextStepKnown(int island) {
    return std::ranges::none_of(Story::QuestsLeft(), [&](const auto& quest) {
        const auto speaks = [](const std::string& id) { return IsOnlyTalk(*ConfigWrapperQuest::GetQuestData(id)); };
        return quest->mapId == island && std::ranges::all_of(quest->previous, DataWrapperQuest::IsQuestCompleted) &&
               std::ranges::none_of(quest->previous, speaks);
    });
}

// Ignores hidden quests, which the sea chart announces itself, and quests that are only a dialog.
bool GoesOnOpenly(int island) {
    const std::string hidden = ConfigWrapperMap::GetMapDataById(island)->lastHiddenQuest;
    return Story::GoesOnAt(island) && std::ranges::any_of(Story::QuestsLeft(), [&](const auto& quest) {
               return quest->mapId == island && quest->id != hidden && !IsOnlyTalk(*quest) && DataWrapperQuest::CanQuestUnlock(*quest);
           });
}

// The magnifier of such a quest shows the island on the sea chart.
bool LeadsTo(int island, const QuestData& quest) {
    const auto goal = ConfigWrapperQuest::GetQuestData(quest.requirement.id);
    return quest.type == int(AchievementType::CompleteQuest) && goal && goal->mapId == island;
}

bool IsCloudy(const std::vector<Vector2Int>& cells) {
    return !cells.empty() && std::ranges::all_of(cells, [](Vector2Int cell) {
        const Handle<Cloud> cloud = CloudManager::Instance()->GetCloudAtPosition(cell);
        return cloud && cloud->IsCovering();
    });
}

std::vector<Vector2Int> PlacesOf(const QuestData& quest) {
    MapManager& map = *MapManager::Instance();
    std::vector<Vector2Int> cells;
    if (quest.type == int(AchievementType::ReachZone))
        if (const auto flag = QuestZoneComplete::Find(quest.id)) cells.push_back(GridBuildSystem::WorldToCell(flag->Object().Position()));
    for (const auto& building : map.Registry().GetAllById<BuildingObject>(quest.requirement.id))
        std::ranges::copy(building->Area().AllPositionsWithin(), std::back_inserter(cells));
    for (const auto& mineral : map.GetMineralsById(quest.requirement.id)) cells.push_back(mineral->CurrentCellPos());
    return cells;
}
}

std::string StoryGuidance::WhyLost() {
    const int here = DataWrapperInfo::CurrentMap().id;
    const std::vector<Found<QuestData>> listed = ListedQuests();
    if (listed.empty() && !Story::QuestsLeft().empty() && !IsNextStepKnown(here))
        return "the quest list is empty, and no message explains why";
    for (const auto& quest : listed)
        if (IsCloudy(PlacesOf(*quest))) return quest->id + " leads to a place covered by clouds";
    if (here != Constants::HOME_ISLAND) return {};
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        if (island->mapId != here && GoesOnOpenly(island->mapId) &&
            std::ranges::none_of(listed, [&](const auto& quest) { return LeadsTo(island->mapId, *quest); }))
            return "the story goes on at island " + std::to_string(island->mapId) + ", but no quest at home leads there";
    return {};
}
