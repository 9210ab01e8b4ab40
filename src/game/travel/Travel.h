// The one way from island to island: the game is saved, and the other island comes under the loading screen.
#pragma once

#include "game/core/Constants.h"

class Travel {
public:
    // False, and nothing happens, while another scene is on its way. Locks and downloads are the caller's to test.
    static bool GoToMap(int mapId);

    // The story, the player's level and the island before it allow it.
    static bool IsMapUnlocked(int mapId);
    static bool IsEventIsland(int mapId) { return mapId >= Constants::FIRST_EVENT_ISLAND; }
    // An island of the story may be featured like an event's, for the sake of its quest at home; that one does not count.
    static bool IsAnyEventIslandOpen();
    static std::string BundleOf(int mapId) { return "Map_" + std::to_string(mapId); }
    // The player has sailed there today.
    static bool WasEnteredToday(int mapId);
};
