// One of the errands that a day may bring: it knows who may be offered it, and counts while it is in the day's set.
#pragma once

#include "game/catalog/quests/DailyQuestKindData.h"
#include "game/quests/GoalListener.h"

class DailyQuestKind : public GoalListener {
public:
    explicit DailyQuestKind(DailyQuestKindData kindData);

    const DailyQuestKindData& Data() const { return data; }
    virtual bool IsUnlock() const;  // it may be offered today
    int GetRequirementCount() const;
    // Some targets grow with the player, but not in the course of a day.
    static void RememberPlayerAtDayStart();
    // As its go button does.
    virtual void ShowWay() const;

    void Load() { ListenTo(messageType); }
    void Unload() { StopListeningTo(messageType); }

protected:
    void Progressing(int amount);
    // A cell, a name or nothing in that place counts as one.
    static int AmountAt(const Message& message, std::size_t position);

    const DailyQuestKindData data;

private:
    QenMessageType messageType;
};
