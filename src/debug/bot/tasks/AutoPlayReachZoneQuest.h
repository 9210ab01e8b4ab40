// Walks the lead character to the flag of a quest, and clears the way if necessary.
#pragma once

#include "debug/bot/AutoPlayState.h"

class QuestZoneComplete;

class AutoPlayReachZoneQuest : public AutoPlayState {
public:
    void Activate(Record<QuestState> state);
    void Tick() override;

private:
    Vector2Int Goal() const;

    Record<QuestState> questState;
    Handle<QuestZoneComplete> zoneComplete;
    DESCRIBE(AutoPlayReachZoneQuest, AutoPlayState)
};
