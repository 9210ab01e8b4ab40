// Five small errands a day, from the quest that unlocks them on. A new set is dealt whenever the clock's date is another
// one than that of the set.
#pragma once

#include "game/core/Managers.h"
#include "game/quests/daily/DailyQuestKind.h"
#include "game/save/quests/QuestStates.h"

class DailyQuestController : public GameManager, public IMessageHandle {
public:
    static constexpr int questsADay = 5;  // so many claims open the day's box
    static DailyQuestController& Get() { return *GetManager<DailyQuestController>(); }

    void Initialize() override;
    void HandleMessage(const Message& message) override;

    const std::string& UnlockQuest() const { return unlockQuest; }
    bool IsUnlocked() const;
    void ResetDailyQuest();
    // The unclaimed quests of the set count from now on.
    void InitQuests();
    // For testers: a set of all that there are.
    void DealEveryKind();

    // Both are empty for an id that is unknown, or not in today's set.
    Handle<DailyQuestKind> GetDailyQuestKind(std::string_view id) const;
    static Record<DailyQuestElementState> GetDailyQuestProgress(std::string_view id);
    bool CanClaim(std::string_view id) const;

    Event<> onSetChanged;

private:
    Routine Start();
    void Refresh();
    void ClearSet();
    void Deal(const std::string& id);
    void DealByChance();

    std::string unlockQuest = "q5_07";
    std::vector<std::string> startQuests;  // the very first set
    std::vector<std::unique_ptr<DailyQuestKind>> dailyQuestKinds;
};
