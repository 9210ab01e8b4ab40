// The race's rivals as the backend names them, for a race that wants them from there. The shipped one deals packaged rivals.
#pragma once

#include "backend/rankings/VyrEXPRanking.h"
#include "game/catalog/events/FakePlayer.h"

class ServerAdapter {
public:
    // The backend needs not know of it.
    static void StartBoard(std::string_view, int) {}
    static void EndBoard(std::string_view eventId, int rank, int point, int totalTimePlay);
    // Those of that rank; `fallback` hears the status and a message when they cannot be had.
    static void GetBots(std::string_view eventId, int rank, std::function<void(const std::vector<BotData>&)> then,
                        PlayerRequest::ErrorAction fallback);
};
