// Milestones of the player that the attribution service counts, each with the player's level.
#pragma once

#include "runtime/base/Standard.h"

class AdjustController {
public:
    static constexpr std::string_view SHOW_ADFULL_5 = "r2dhn8";
    static constexpr std::string_view SHOW_ADFULL_10 = "v6cwq3";
    static constexpr std::string_view START_QUEST_1 = "w3gfk9";

    static void LogEvent(std::string_view eventToken, const std::string& level);
    // After every interstitial; the fifth and the tenth count.
    static void LogShowAdFull();
    // After every main quest; the very first one counts.
    static void LogCompleteQuest(std::string_view questId);
};
