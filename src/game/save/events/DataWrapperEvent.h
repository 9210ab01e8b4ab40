// Leaderboard events that the player has joined. The trigger point, such as "level5", identifies an event.
#pragma once

#include "game/save/GameData.h"

class DataWrapperEvent {
public:
    static Record<EventState> GetEventState(std::string_view triggerPoint);
    static RecordList<EventState>& GetActiveEvents();
    static void StartEvent(std::shared_ptr<EventState> eventState);
    static void CompleteEvent(std::string_view triggerPoint);
    static bool IsEventCompleted(std::string_view triggerPoint);
    // Marks the milestone as claimed if the score reaches it. The caller gives the reward.
    static void ClaimEventMileStone(std::string_view triggerPoint, int mileStoneScore, int index);
};
