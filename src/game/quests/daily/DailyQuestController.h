// Manages the daily quests: five small tasks a day, unlocked by a main quest. A new set is created whenever the
// date differs from that of the current set.
#pragma once

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Managers.h"
#include "game/quests/daily/DailyQuestKind.h"
#include "game/save/quests/QuestStates.h"

class DailyQuestController : public GameManager, public IMessageHandle {
public:
    static constexpr int questsADay = 5;  // also the number of claims that opens the day's box
    static DailyQuestController& Get() { return *GetManager<DailyQuestController>(); }

    void Initialize() override;
    void HandleMessage(const Message& message) override;

    const std::string& UnlockQuest() const { return unlockQuest; }
    bool IsUnlocked() const;
    // Replaces the set by a new one. InitQuests must follow.
    void ResetDailyQuest();
    // Starts tracking the progress of the set's unclaimed quests, and stops tracking all other quests.
    void InitQuests();
    // For testers: a set with all daily quests.
    void CreateFullSet();

    // All return nothing for an unknown id. GetDailyQuestProgress also returns nothing for a quest that is not in today's set.
    Handle<DailyQuestKind> GetDailyQuestKind(std::string_view id) const;
    static Found<DailyQuestData> GetDailyQuestData(std::string_view id) { return ConfigWrapperQuest::GetDailyQuestData(id); }
    static Record<DailyQuestElementState> GetDailyQuestProgress(std::string_view id);
    bool CanClaim(std::string_view id) const;

    Event<> onSetChanged;

private:
    Routine Start();
    void Refresh();
    void ClearSet();
    void AddQuest(const std::string& id);
    void CreateRandomSet();

    std::string unlockQuest = "q5_07";
    std::vector<std::string> startQuests;  // the player's first set
    std::vector<std::unique_ptr<DailyQuestKind>> dailyQuestKinds;
};
