// Checks whether a player who only follows the list of quests still finds out where the story continues.
#pragma once

class StoryGuidance {
public:
    // Returns what is missing on the current island, or an empty text.
    static std::string WhyLost();
};
