// How the rows of all kinds of quests put a goal into words, into a picture, and on the map.
#pragma once

#include "game/core/CountObject.h"

class QuestGoal {
public:
    // The quest's own name, or else a sentence made of its goal.
    static std::string Title(const std::string& questId, int questType, const CountObject& goal);
    // A building is shown at the level asked for.
    static std::string IconId(const CountObject& goal);
    // `focusCell` reads "x,y".
    static void PointAtCell(const std::string& focusCell, const std::string& questId);
};
