// Travels between islands: saves the game, and loads the other island behind the loading screen.
#pragma once

#include "game/core/Constants.h"

class Travel {
public:
    // Returns false and does nothing while another scene is being loaded. The caller has to check that the island is
    // unlocked and downloaded.
    static bool GoToMap(int mapId);

    // Returns whether quests, level and the previous island allow the player to travel there.
    static bool IsMapUnlocked(int mapId);
    static bool IsEventIsland(int mapId) { return mapId >= Constants::FIRST_EVENT_ISLAND; }
    // Ignores islands of the story, which can be listed among the event islands because of their quest at home.
    static bool IsAnyEventIslandOpen();
    static std::string BundleOf(int mapId) { return "Map_" + std::to_string(mapId); }
    // Returns whether the player has travelled there today.
    static bool WasEnteredToday(int mapId);
};
