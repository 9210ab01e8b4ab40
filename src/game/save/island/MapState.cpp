#include "game/save/island/MapState.h"

#include "game/save/ClampSavedNumbers.h"
#include "runtime/base/Log.h"

namespace {
template<class T> void Fill(MapState::ByCell<T>& table, const RecordList<T>& list) {
    table.clear();
    table.reserve(list.size());
    for (const auto& record : list) table.try_emplace(record->position, record);
}
}

void WriteJson(std::string& out, const PlacedStamp& stamp) {
    WriteJson(out, Json(Json::Object{{"id", stamp.id}, {"count", std::to_string(stamp.count)}}));
}

void MapState::AfterRead() { ClampSavedNumbers(*this); }

void MapState::UpdateDictionary() {
    Fill(resourceDict, resourceStates);
    Fill(cloudDict, cloudStates);
    Fill(lootDict, loots);
    for (const auto& counter : achievement) {
        if (!IsAchievementType(counter->type)) {
            LogWarning("[MapState] ignored an achievement of kind " + std::to_string(counter->type));
            continue;
        }
        AchievementsOf(counter->type).try_emplace(counter->id, counter).first->second->count = counter->count;
    }
    decorQuestDict.clear();
    for (const auto& quest : decorQuestState.quests) decorQuestDict.try_emplace(quest->id, quest);
}

MapState::ById<AchievementState>& MapState::AchievementsOf(int type) {
    if (!IsAchievementType(type)) throw WrongValueError("there is no achievement of kind " + std::to_string(type));
    if (achievementDict.size() <= std::size_t(type)) achievementDict.resize(std::size_t(type) + 1);
    return achievementDict[std::size_t(type)];
}
