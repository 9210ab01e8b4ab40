// The player's quests: which are going on, which are done, and which come next. Whoever counts the progress calls
// CompleteQuest.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperQuest : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    // --- Main quests of the island being played ---
    static std::vector<std::shared_ptr<QuestState>> UnlockNewQuests();
    static bool CanQuestUnlock(const QuestData& quest);
    // Gives the rewards and tells what comes next. A quest that is done already, or being completed, gives nothing.
    static std::vector<std::shared_ptr<QuestState>> CompleteQuest(std::string_view id);
    static void ForceUnlockQuest(std::string_view id);
    static bool IsQuestCompleted(std::string_view id);  // also true for an empty id
    static const std::vector<std::string>& GetAllCompleteQuest();
    static int CountCompletedQuestByMap(int mapId);
    static Record<QuestState> GetQuestState(std::string_view id);
    static RecordList<QuestState> GetAllActiveQuests();
    // A quest to finish another island, while no event runs there. The list leaves it out.
    static bool WaitsForIslandEvent(std::string_view id);
    static void ClearNullQuests();      // whose quest left the catalogue, or was marked as done from another island
    static void ReadCompletedQuests();  // after the saved list was rewritten
    static void UpdateAvailableQuestGroupsId(bool force);

    // --- What an island has counted so far; made when it is new ---
    static Record<AchievementState> GetAchievement(AchievementType type, std::string_view id);
    static Record<AchievementState> GetAchievement(int mapId, AchievementType type, std::string_view id);

    // --- Side quests: a timed run per island ---
    static void InitSideQuest(int mapId);  // begins it anew
    static void LoadSideQuestsDict();
    static Record<SideQuestElementState> GetSideQuestElementState(std::string_view id);
    static Record<SideQuestState> GetSideQuestByMap(int mapId);

    // --- Daily quests ---
    static RecordList<DailyQuestElementState>& GetActiveDailyQuests();
    static DailyQuestState& GetDailyQuestState();
    static void CompleteDailyQuest(std::string_view id);
    static int GetDailyQuestCompleteCount(std::string_view id);

    // --- Decor quests of the island being played, in steps ---
    static void InitDecorQuest();
    static RecordList<DecorQuestStateElement>& GetAllDecorQuest();
    static Record<DecorQuestStateElement> GetDecorQuestState(std::string_view id);
    // Starts those whose forerunners are far enough, and returns them: each wants a listener.
    static RecordList<DecorQuestStateElement> SpawnNewQuest();
    static bool IsBuildingUnlockByDecorQuest(std::string_view buildingId, int level, std::string_view baseId);
    static void CompleteDecorQuest(std::string_view id);
    static void IncreaseDecorQuestStep(std::string_view id);

private:
    static Record<AchievementState> GetAchievement(MapState& map, AchievementType type, std::string_view id);
    static void RunDeferredSideQuests();
};
