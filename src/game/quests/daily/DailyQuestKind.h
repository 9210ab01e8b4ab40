// One of the possible daily quests: decides whether it can be offered, and counts its progress while it is in today's set.
#pragma once

#include "game/catalog/quests/DailyQuestKindData.h"
#include "game/quests/GoalListener.h"

class DailyQuestKind : public GoalListener {
public:
    explicit DailyQuestKind(DailyQuestKindData kindData);

    const DailyQuestKindData& Data() const { return data; }
    virtual bool IsUnlock() const;  // true if it can be in today's set
    int GetRequirementCount() const;
    // Saves the player's values on which targets depend, so that targets do not change during the day.
    static void RememberPlayerAtDayStart();
    // Called by the button that leads to the task.
    virtual void FindTarget() const;

    void Load() { ListenTo(messageType); }
    void Unload() { StopListeningTo(messageType); }

protected:
    void Progressing(int amount);
    // A cell, a name or nothing at this position counts as 1.
    static int AmountAt(const Message& message, std::size_t position);

    const DailyQuestKindData data;

private:
    QenMessageType messageType;
};
