// The timed side quests and the daily quests.
#include "game/catalog/quests/SideQuestMapData.h"
#include "game/core/JsonHelper.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/base/Log.h"

namespace {
struct SideAndDailyState {
    bool isInitialized = false;
    std::vector<int> deferred;  // islands whose run was requested before the wrapper was initialized
    // Shares its elements with the saved runs, so progress written through a lookup by id reaches
    // the saved data.
    std::unordered_map<std::string, std::shared_ptr<SideQuestElementState>> sideQuests;  // of active runs
};
PerRun<SideAndDailyState> sideAndDaily;
}

void DataWrapperQuest::RunDeferredSideQuests() {
    // Set before the loop, because `InitSideQuest` would otherwise defer each island again.
    // `std::exchange` empties the list first, so a second call does not start the same runs anew.
    sideAndDaily->isInitialized = true;
    for (const int mapId : std::exchange(sideAndDaily->deferred, {})) InitSideQuest(mapId);
}

void DataWrapperQuest::InitSideQuest(int mapId) {
    if (!sideAndDaily->isInitialized) {
        sideAndDaily->deferred.push_back(mapId);
        return;
    }
    const auto quests = RemoteSettings::GetSideQuestData<SideQuestMapData>(mapId);
    // An island without side quest data keeps the run it has.
    if (!quests) return;
    const auto run = std::make_shared<SideQuestState>();
    run->mapId = mapId;
    run->initTimeStamp = EventClockGuard::NewStartTime();
    for (const QuestData& quest : quests->quests) {
        run->quests.push_back(std::make_shared<SideQuestElementState>());
        run->quests.back()->id = quest.id;
    }
    RecordList<SideQuestState>& runs = DataController::Data().sideQuestStates;
    // Keeps at most one run per island, which the lookup by island relies on. The lookup by quest
    // id is not updated here: it holds the elements of the old run until `LoadSideQuestsDict` is
    // called.
    std::erase_if(runs, [&](const auto& old) { return old->mapId == mapId; });
    runs.push_back(run);
}

void DataWrapperQuest::LoadSideQuestsDict() {
    if (!sideAndDaily->isInitialized) return;
    sideAndDaily->sideQuests.clear();
    for (const auto& run : DataController::Data().sideQuestStates) {
        // Quests of a completed run cannot be found by id. If two active runs contain the same id,
        // the element of the first one is kept.
        if (run->completed) continue;
        for (const auto& quest : run->quests) sideAndDaily->sideQuests.try_emplace(quest->id, quest);
    }
}

Record<SideQuestElementState> DataWrapperQuest::GetSideQuestElementState(std::string_view id) {
    // Gives null for an id that no active run had when the dictionary was last filled.
    const auto found = sideAndDaily->sideQuests.find(std::string(id));
    return found == sideAndDaily->sideQuests.end() ? nullptr : found->second;
}

Record<SideQuestState> DataWrapperQuest::GetSideQuestByMap(int mapId) {
    return FindRecord(DataController::Data().sideQuestStates, [&](const SideQuestState& run) { return run.mapId == mapId; });
}

// --- Daily quests ---

DailyQuestState& DataWrapperQuest::GetDailyQuestState() { return DataController::Data().dailyQuestState; }
RecordList<DailyQuestElementState>& DataWrapperQuest::GetActiveDailyQuests() { return GetDailyQuestState().activeQuests; }

void DataWrapperQuest::CompleteDailyQuest(std::string_view id) {
    // Counts each call, even if the id is not among today's active quests. The reward flag below
    // is set only on an active quest with this id.
    ++CounterIn(DataController::Data().dailyQuestCompleted, id)->count;
    for (const auto& quest : GetActiveDailyQuests())
        if (quest->id == id) quest->hasReceiveReward = true;
}

int DataWrapperQuest::GetDailyQuestCompleteCount(std::string_view id) {
    const auto counter = FindById(DataController::Data().dailyQuestCompleted, id);
    // A quest without a counter has not been completed yet, which counts as 0.
    return counter ? counter->count : 0;
}
