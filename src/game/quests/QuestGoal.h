// Title, icon and map position of a quest's goal, for the rows of all kinds of quests.
#pragma once

#include "game/core/CountObject.h"

class QuestGoal {
public:
    // Returns the quest's own name, or else a sentence that describes its goal.
    static std::string Title(const std::string& questId, int questType, const CountObject& goal);
    // A building is shown at the required level.
    static std::string IconId(const CountObject& goal);
    // `focusCell` has the form "x,y".
    static void PointAtCell(const std::string& focusCell, const std::string& questId);
};
