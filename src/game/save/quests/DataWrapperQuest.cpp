#include "game/save/quests/DataWrapperQuest.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/OnlineServices.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/Gift.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "runtime/base/Text.h"

namespace {
const DataWrapperRegistration<DataWrapperQuest> questRegistration(WrapperOrder::Quests);

// An island's quests that are not completed, by the player level that unlocks them, starting at 1; in catalogue order.
using QuestsByLevel = std::vector<std::vector<std::string>>;

struct State {
    std::unordered_set<std::string> questCompleted;  // copy of the saved list for fast look-up
    std::unordered_set<std::string> beingCompleted;
    std::map<int, QuestsByLevel> questsGroup;
    std::string lastErrand;
};
PerRun<State> state;

RecordList<QuestState>& ActiveQuests() { return DataWrapperInfo::CurrentMap().questStates; }

std::shared_ptr<QuestState> Begin(const QuestData& quest) { return ActiveQuests().emplace_back(std::make_shared<QuestState>(quest)); }

void ForgetInGroup(const QuestData& quest) {
    const auto group = state->questsGroup.find(quest.mapId);
    if (group == state->questsGroup.end() || quest.unlockLevel < 1 || std::size_t(quest.unlockLevel) > group->second.size()) return;
    std::erase(group->second[std::size_t(quest.unlockLevel) - 1], quest.id);
}

// Returns whether the quest cannot be completed today, because it waits for an island's event or for the next day.
bool CannotBeCompletedToday(const std::shared_ptr<QuestState>& quest) {
    const auto data = ConfigWrapperQuest::GetQuestData(quest->id);
    const bool isForTomorrow = data && data->requirement.id == Constants::ID::HIDDEN_QUEST_ID;
    return isForTomorrow || DataWrapperQuest::WaitsForIslandEvent(quest->id);
}

// Picks a random automatic quest (an errand) if there is nothing else to do at home. Repeats the last one only if no other fits the level.
Found<AutoQuestData> PickAutoQuest() {
    if (!DataWrapperInfo::IsAtHome() || !std::ranges::all_of(ActiveQuests(), &CannotBeCompletedToday)) return {};
    std::vector<Found<AutoQuestData>> quests = ConfigWrapperQuest::GetAllAutoQuest();
    Random::Shuffle(quests);
    std::ranges::stable_partition(quests, [](const auto& quest) { return quest->id != state->lastErrand; });
    const int level = DataWrapperInfo::Level();
    const auto fitting = std::find_if(quests.begin(), quests.end(),
                                      [&](const auto& quest) { return quest->unlockLevel <= level && level <= quest->maxLevel; });
    return fitting == quests.end() ? Found<AutoQuestData>() : *fitting;
}
}

void DataWrapperQuest::Initialize(GameData&) {
    ReadCompletedQuests();
    RunDeferredSideQuests();
    UnlockNewQuests();
    LoadSideQuestsDict();
}

void DataWrapperQuest::ReadCompletedQuests() {
    state->questCompleted = {GetAllCompleteQuest().begin(), GetAllCompleteQuest().end()};
    UpdateAvailableQuestGroupsId(true);
}

void DataWrapperQuest::UpdateAvailableQuestGroupsId(bool force) {
    if (!state->questsGroup.empty() && !force) return;
    const int maxLevel = ConfigWrapperLevel::GetMaxLevel();
    state->questsGroup.clear();
    for (const auto& map : ConfigWrapperMap::GetAllMapDatas()) state->questsGroup[map->mapId].resize(std::size_t(maxLevel));
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (quest->unlockLevel < 1 || quest->unlockLevel > maxLevel || IsQuestCompleted(quest->id)) continue;
        if (const auto group = state->questsGroup.find(quest->mapId); group != state->questsGroup.end())
            group->second[std::size_t(quest->unlockLevel) - 1].push_back(quest->id);
    }
}

std::vector<std::shared_ptr<QuestState>> DataWrapperQuest::UnlockNewQuests() {
    UpdateAvailableQuestGroupsId(false);
    std::vector<std::shared_ptr<QuestState>> unlocked;
    const QuestsByLevel& byLevel = state->questsGroup[DataWrapperInfo::CurrentMap().id];
    const std::size_t levels = std::min(byLevel.size(), std::size_t(std::max(DataWrapperInfo::Level(), 0)));
    for (std::size_t level = 0; level < levels; ++level) {
        for (const std::string& id : byLevel[level]) {
            const auto quest = ConfigWrapperQuest::GetQuestData(id);
            if (CanQuestUnlock(*quest) && !IsQuestCompleted(id) && !GetQuestState(id)) unlocked.push_back(Begin(*quest));
        }
    }
    if (const auto quest = PickAutoQuest()) unlocked.push_back(Begin(*quest));
    for (const auto& quest : unlocked) Service<OnlineServices>::Get().LogFunnelFTUE(quest->id);
    return unlocked;
}

bool DataWrapperQuest::CanQuestUnlock(const QuestData& quest) {
    if (!std::all_of(quest.previous.begin(), quest.previous.end(), &IsQuestCompleted)) return false;
    if (quest.isInitEventMapQuest) {
        const std::vector<int> maps = DataWrapperMap::GetMapEventId();
        if (std::none_of(maps.begin(), maps.end(), [&](int map) { return quest.id.ends_with(std::to_string(map)); })) return false;
    }
    return DataWrapperInfo::Level() >= quest.unlockLevel;
}

std::vector<std::shared_ptr<QuestState>> DataWrapperQuest::CompleteQuest(std::string_view id) {
    // Giving the rewards sends messages, and a listener may try to complete the same quest again.
    const std::string questId(id);
    const bool isDone = ConfigWrapperQuest::IsAutoQuest(id) ? !GetQuestState(id) : state->questCompleted.contains(questId);
    if (isDone || !state->beingCompleted.insert(questId).second) return {};
    const auto quest = ConfigWrapperQuest::GetQuestData(id);
    if (!quest) {
        state->beingCompleted.erase(questId);
        throw WrongValueError("there is no quest " + questId);
    }
    for (const CountObject& reward : quest->rewards) Gift::Give(reward.id, reward.count);
    DataWrapperInfo::AddExp(quest->exp);

    if (const auto active = GetQuestState(questId)) active->isCompleted = true;
    std::erase_if(ActiveQuests(), [&](const auto& active) { return active->id == questId; });
    if (ConfigWrapperQuest::IsAutoQuest(questId)) {
        state->lastErrand = questId;
    } else {
        DataController::Data().questsCompleted.push_back(questId);
        state->questCompleted.insert(questId);
        ForgetInGroup(*quest);
    }
    state->beingCompleted.erase(questId);
    return UnlockNewQuests();
}

void DataWrapperQuest::ForceUnlockQuest(std::string_view id) {
    if (IsQuestCompleted(id) || GetQuestState(id)) return;
    if (const auto quest = ConfigWrapperQuest::GetQuestData(id)) Begin(*quest);
}

bool DataWrapperQuest::IsQuestCompleted(std::string_view id) { return Trim(id).empty() || state->questCompleted.contains(std::string(id)); }

const std::vector<std::string>& DataWrapperQuest::GetAllCompleteQuest() { return DataController::Data().questsCompleted; }

int DataWrapperQuest::CountCompletedQuestByMap(int mapId) {
    const std::string prefix = "q_" + std::to_string(mapId);
    return int(std::count_if(state->questCompleted.begin(), state->questCompleted.end(),
                             [&](const std::string& id) { return id.starts_with(prefix); }));
}

Record<QuestState> DataWrapperQuest::GetQuestState(std::string_view id) { return FindById(ActiveQuests(), id); }
RecordList<QuestState> DataWrapperQuest::GetAllActiveQuests() { return ActiveQuests(); }

bool DataWrapperQuest::WaitsForIslandEvent(std::string_view id) {
    constexpr std::string_view name = Constants::SpecialID::QUEST_INIT_EVENT_MAP;
    if (id.find(name) == std::string_view::npos) return false;
    const auto mapId = ParseInt(ReplaceAll(std::string(id), name, ""));
    return !mapId || !Contains(DataWrapperMap::GetMapEventId(), int(*mapId));
}

void DataWrapperQuest::ClearNullQuests() {
    std::erase_if(ActiveQuests(),
                  [](const auto& quest) { return !ConfigWrapperQuest::GetQuestData(quest->id) || IsQuestCompleted(quest->id); });
}

// --- Achievement counters ---

Record<AchievementState> DataWrapperQuest::GetAchievement(AchievementType type, std::string_view id) {
    return GetAchievement(DataWrapperInfo::CurrentMap(), type, id);
}

Record<AchievementState> DataWrapperQuest::GetAchievement(int mapId, AchievementType type, std::string_view id) {
    return GetAchievement(*DataWrapperMap::GetMapById(mapId), type, id);
}

Record<AchievementState> DataWrapperQuest::GetAchievement(MapState& map, AchievementType type, std::string_view id) {
    std::shared_ptr<AchievementState>& counter = map.AchievementsOf(int(type))[std::string(id)];
    if (!counter) {
        // The counter of a building is its level: -1 before it is placed, 0 before it is built.
        const bool isPlacedFirst =
            type == AchievementType::BuildHouse && id != Constants::ID::FARM_ID && id != Constants::ID::TIME_BOOSTER_BUILDING_ID;
        counter = std::make_shared<AchievementState>(int(type), std::string(id), isPlacedFirst ? -1 : 0);
        map.achievement.push_back(counter);
    }
    return counter;
}
