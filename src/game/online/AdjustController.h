// Reports the player's milestones to the attribution service, each with the player's level. Callers report everything
// that the player reaches; only the milestones listed here are sent.
#pragma once

#include "runtime/base/Routine.h"

class AdjustController {
public:
    static constexpr std::string_view SHOW_ADFULL_5 = "r2dhn8";
    static constexpr std::string_view SHOW_ADFULL_10 = "v6cwq3";
    static constexpr std::string_view USER_START_LEVEL_4 = "b9xte1";
    static constexpr std::string_view USER_START_LEVEL_7 = "m3rfy7";
    static constexpr std::string_view USER_START_LEVEL_8 = "h5jnw2";
    static constexpr std::string_view MAP_2_COMPLETE = "c8pxk4";
    static constexpr std::string_view MAP_3_COMPLETE = "t1wme9";
    static constexpr std::string_view MAP_4_COMPLETE = "d7yqr5";
    static constexpr std::string_view MAP_5_COMPLETE = "n4kbz6";
    static constexpr std::string_view BUY_PIGGYBANK_SUCCESS = "x2vhd8";
    static constexpr std::string_view USER_D3 = "e5tcm3";
    static constexpr std::string_view USER_D7 = "q7bnx1";
    static constexpr std::string_view START_QUEST_1 = "w3gfk9";

    // Waits ten seconds, then sends the attribution service's ID of this device to the backend.
    static Routine SendDeviceId();

    static void LogEvent(std::string_view eventToken, const std::string& level);
    static void LogShowAdFull();  // called for every interstitial shown
    static void LogUserStartLevel();
    static void LogMapComplete(std::string_view mapId);
    static void LogBuyPiggySuccess();
    static void LogRetention();  // called when the first island of a day is loaded
    static void LogCompleteQuest(std::string_view questId);
};
