/*
 * Loads the quest tables and answers look-ups in them. Main quests are read per island, with
 * remote changes laid over them; the other kinds come from the remote settings, with unplayable
 * decor and side quests dropped. After the first load, an OnOverrideConfig message can replace the
 * daily rewards and add side quests for islands that have none yet, while the other tables stay as
 * they were.
 */
#include "game/catalog/quests/ConfigWrapperQuest.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/MessageManager.h"
#include "runtime/base/Log.h"

namespace {
// Removes and logs the quests that cannot be played.
template<class Quest, class Test> std::vector<Quest> OnlyPlayable(std::vector<Quest> quests, Test isPlayable) {
    std::erase_if(quests, [&](const Quest& quest) {
        if (!isPlayable(quest)) LogError("The quest " + quest.id + " is invalid and is ignored");
        return !isPlayable(quest);
    });
    return quests;
}
}

void ConfigWrapperQuest::LoadConfig() {
    LoadChains();
    autoQuests.Add(RemoteSettings::GetConfigArray<AutoQuestData>("ConfigAutoQuests"), &AutoQuestData::id);
    dailyQuests.Add(RemoteSettings::GetConfig<DailyQuestWrapper>("ConfigDailyQuests").value_or(DailyQuestWrapper()).quests,
                    &DailyQuestData::id);
    dailyQuestRewards = RemoteSettings::GetConfigArray<CountObject>("ConfigDailyQuestRewards");
    const auto hasSteps = [](const DecorQuestData& quest) { return !quest.steps.empty(); };
    decorQuests.Add(OnlyPlayable(RemoteSettings::GetConfigArray<DecorQuestData>("ConfigDecorQuests"), hasSteps), &DecorQuestData::id);
    decorQuestLevelReward = RemoteSettings::GetConfigArray<DecorQuestLevelReward>("ConfigDecorQuestLevelReward");
    LoadSideQuests();
    MessageManager::AddSubscriber(QenMessageType::OnOverrideConfig, this);
}

// The remote configuration can change quests, but it cannot add any or move them to another island.
void ConfigWrapperQuest::LoadChains() {
    Records<QuestData> changed;
    changed.Add(RemoteSettings::GetRecords<QuestData>("remote_quest_data"), &QuestData::id);
    for (QuestData& data : ConfigWrapperMap::ReadOfAllIslands<QuestData>("ConfigQuests")) {
        // Saved now, since the remote record overwrites data as a whole, mapId included.
        const int mapId = data.mapId;
        if (const auto change = changed.Find(data.id)) data = *change;
        data.mapId = mapId;
        const Found<QuestData> quest(std::move(data));
        // Lists a quest under its island only if quests has accepted it, so both tables hold the
        // same records.
        if (quests.Add(quest->id, quest)) questsByMap[mapId].push_back(quest);
    }
}

// Only islands after the second have side quests.
void ConfigWrapperQuest::LoadSideQuests() {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        // Skips an island whose track is already loaded, so a repeated call from HandleMessage
        // fills gaps without replacing anything.
        if (island->mapId <= 2 || GetSideQuestData(island->mapId)) continue;
        auto track = RemoteSettings::GetSideQuestData<SideQuestMapData>(island->mapId);
        if (!track) continue;
        // A track stays even if all its quests are dropped.
        track->quests = OnlyPlayable(std::move(track->quests),
                                     [](const QuestData& quest) { return quest.requirement.count > 0 && !quest.rewards.empty(); });
        sideQuests.Add(island->mapId, Found<SideQuestMapData>(std::move(*track)));
    }
}

void ConfigWrapperQuest::HandleMessage(const Message& message) {
    auto rewards = RemoteSettings::GetConfigArray<CountObject>(PrefixIn(message) + "ConfigDailyQuestRewards");
    // An empty list leaves the present rewards in place.
    if (!rewards.empty()) dailyQuestRewards = std::move(rewards);
    LoadSideQuests();
}

Found<QuestData> ConfigWrapperQuest::GetQuestData(std::string_view id) {
    // An id found in both tables gives the main quest.
    if (const auto quest = Instance().quests.Find(id)) return quest;
    return Instance().autoQuests.Find(id);
}

const std::vector<Found<QuestData>>& ConfigWrapperQuest::GetAllQuestByMap(int mapId) {
    // Shared by all islands without quests; static, because the function returns a reference.
    static const std::vector<Found<QuestData>> none;
    const auto found = Instance().questsByMap.find(mapId);
    return found == Instance().questsByMap.end() ? none : found->second;
}
