// A present, a prize or a purchase: whatever the player is given, not what he finds or makes where he is.
#pragma once

class Gift {
public:
    // Adds it to what he owns. Quests listen on their own island only, but gifts count for those at home wherever they are given.
    static void Give(std::string_view itemId, int amount);
};
