// Leaderboard events that the player has joined, each known by what started it, such as "level5".
#pragma once

#include "game/save/GameData.h"

class DataWrapperEvent {
public:
    static Record<EventState> GetEventState(std::string_view triggerPoint);
    static RecordList<EventState>& GetActiveEvents();
    static void StartEvent(std::shared_ptr<EventState> eventState);
    static void CompleteEvent(std::string_view triggerPoint);
    static bool IsEventCompleted(std::string_view triggerPoint);
    // Marks it claimed, if the score reaches it; the caller gives the reward.
    static void ClaimEventMileStone(std::string_view triggerPoint, int mileStoneScore, int index);
};
