// Gets the opponents of a race from the backend. Not used by the race event, which has packaged opponents.
#pragma once

#include "backend/rankings/VyrEXPRanking.h"
#include "game/catalog/events/FakePlayer.h"

class ServerAdapter {
public:
    // Does nothing, because the backend need not know when a race starts.
    static void StartBoard(std::string_view, int) {}
    static void EndBoard(std::string_view eventId, int rank, int point, int totalTimePlay);
    // Requests the opponents of a rank. If that fails, calls `fallback` with the status and a message.
    static void GetBots(std::string_view eventId, int rank, std::function<void(const std::vector<BotData>&)> then,
                        PlayerRequest::ErrorAction fallback);
};
