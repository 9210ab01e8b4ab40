// Items given to the player, such as presents, prizes and purchases. Items found or made on an island are not gifts.
#pragma once

class Gift {
public:
    // Adds the item to the inventory. Unlike other items, gifts count for the home island's quests wherever the player is.
    static void Give(std::string_view itemId, int amount);
};
