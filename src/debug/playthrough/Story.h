// The progress of the story, read from the catalogues: the main quests of all islands that are open to players, without the repeating
// errands.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"

class Story {
public:
    static std::vector<Found<QuestData>> QuestsLeft();
    // True if the player can sail to the island, and one of its quests can be worked on there.
    static bool GoesOnAt(int mapId);
    // True if a quest, or something that it asks for, only needs a higher level of the player.
    static bool WaitsForALevel();
    // True if nothing but an errand can be done on this island.
    static bool IsOnlyErrandLeft();
};
