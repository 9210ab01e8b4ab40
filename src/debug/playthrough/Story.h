// The story as the catalogues tell it: the main quests of all islands that are open to players, without the errands that
// come again and again.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"

class Story {
public:
    static std::vector<Found<QuestData>> QuestsLeft();
    // The island can be sailed to, and something can be done there for a quest.
    static bool GoesOnAt(int mapId);
    // A quest, or what it asks to be built, lacks nothing but the player's level.
    static bool WaitsForALevel();
    // Of what can be done on this island.
    static bool IsOnlyErrandLeft();
};
