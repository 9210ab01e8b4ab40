// All quests: the main quests of every island, and the automatic, daily, side and decor quests.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/quests/DecorQuestData.h"
#include "game/catalog/quests/SideQuestMapData.h"
#include "game/core/IMessageHandle.h"

// The getters are static and read the one Instance(), so LoadConfig must have filled the tables
// first. HandleMessage may later change the daily rewards and add side quests.
class ConfigWrapperQuest : public ConfigWrapper<ConfigWrapperQuest>, public IMessageHandle, public Referable {
public:
    void LoadConfig() override;
    void HandleMessage(const Message& message) override;

    static Found<QuestData> GetQuestData(std::string_view id);  // a main quest or an automatic quest
    static const std::vector<Found<QuestData>>& GetAllQuest() { return Instance().quests.All(); }
    // An island without quests gives an empty list, so CountQuestByMap returns 0 for it.
    static const std::vector<Found<QuestData>>& GetAllQuestByMap(int mapId);
    static int CountQuestByMap(int mapId) { return int(GetAllQuestByMap(mapId).size()); }

    static const std::vector<Found<AutoQuestData>>& GetAllAutoQuest() { return Instance().autoQuests.All(); }
    // Looks at the prefix alone, not at the table: "qa_1" passes even if no such quest is loaded.
    static bool IsAutoQuest(std::string_view questId) { return questId.starts_with("qa_"); }

    static Found<DailyQuestData> GetDailyQuestData(std::string_view id) { return Instance().dailyQuests.Find(id); }
    static const std::vector<Found<DailyQuestData>>& GetAllDailyQuest() { return Instance().dailyQuests.All(); }
    // HandleMessage may replace this list, so keep no references to its elements across messages.
    static const std::vector<CountObject>& GetDailyQuestRewards() { return Instance().dailyQuestRewards; }

    // Finds nothing for islands 1 and 2, nor for an island whose track was not available.
    static Found<SideQuestMapData> GetSideQuestData(int mapId) { return Instance().sideQuests.Find(mapId); }

    static Found<DecorQuestData> GetDecorQuestData(std::string_view id) { return Instance().decorQuests.Find(id); }
    static const std::vector<Found<DecorQuestData>>& GetAllDecorQuests() { return Instance().decorQuests.All(); }
    static const std::vector<DecorQuestLevelReward>& GetLevelDecorRewarData() { return Instance().decorQuestLevelReward; }

private:
    void LoadChains();
    void LoadSideQuests();

    Records<QuestData> quests;  // the main quests
    // By island, in the order of loading; holds the same records as quests.
    std::map<int, std::vector<Found<QuestData>>> questsByMap;
    Records<AutoQuestData> autoQuests;
    Records<DailyQuestData> dailyQuests;
    std::vector<CountObject> dailyQuestRewards;
    Records<SideQuestMapData, int> sideQuests;
    Records<DecorQuestData> decorQuests;
    std::vector<DecorQuestLevelReward> decorQuestLevelReward;
};
