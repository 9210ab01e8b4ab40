// The player's quests: the active and the completed ones, and which come next. The code that counts a quest's progress calls CompleteQuest.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperQuest : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    // --- Main quests of the current island ---
    static std::vector<std::shared_ptr<QuestState>> UnlockNewQuests();
    static bool CanQuestUnlock(const QuestData& quest);
    // Gives the rewards and returns the quests that this unlocks. Does nothing if the quest is already completed or being completed.
    static std::vector<std::shared_ptr<QuestState>> CompleteQuest(std::string_view id);
    static void ForceUnlockQuest(std::string_view id);
    static bool IsQuestCompleted(std::string_view id);  // also true for an empty id
    static const std::vector<std::string>& GetAllCompleteQuest();
    static int CountCompletedQuestByMap(int mapId);
    static Record<QuestState> GetQuestState(std::string_view id);
    static RecordList<QuestState> GetAllActiveQuests();
    // Returns whether the quest is to finish an event island while no event makes that island available. The quest list hides such quests.
    static bool WaitsForIslandEvent(std::string_view id);
    static void ClearNullQuests();      // removes active quests that left the catalogue or were completed from another island
    static void ReadCompletedQuests();  // called after the saved list was rewritten
    static void UpdateAvailableQuestGroupsId(bool force);

    // --- An island's achievement counters, created when needed ---
    static Record<AchievementState> GetAchievement(AchievementType type, std::string_view id);
    static Record<AchievementState> GetAchievement(int mapId, AchievementType type, std::string_view id);

    // --- Side quests: a timed run per island ---
    static void InitSideQuest(int mapId);  // starts a new run
    static void LoadSideQuestsDict();
    static Record<SideQuestElementState> GetSideQuestElementState(std::string_view id);
    static Record<SideQuestState> GetSideQuestByMap(int mapId);

    // --- Daily quests ---
    static RecordList<DailyQuestElementState>& GetActiveDailyQuests();
    static DailyQuestState& GetDailyQuestState();
    static void CompleteDailyQuest(std::string_view id);
    static int GetDailyQuestCompleteCount(std::string_view id);

    // --- Decor quests of the current island, which have several steps ---
    static void InitDecorQuest();
    static RecordList<DecorQuestStateElement>& GetAllDecorQuest();
    static Record<DecorQuestStateElement> GetDecorQuestState(std::string_view id);
    // Starts the quests whose previous quests have progressed far enough, and returns them. The caller adds a listener for each.
    static RecordList<DecorQuestStateElement> SpawnNewQuest();
    static bool IsBuildingUnlockByDecorQuest(std::string_view buildingId, int level, std::string_view baseId);
    static void CompleteDecorQuest(std::string_view id);
    static void IncreaseDecorQuestStep(std::string_view id);

private:
    static Record<AchievementState> GetAchievement(MapState& map, AchievementType type, std::string_view id);
    static void RunDeferredSideQuests();
};
