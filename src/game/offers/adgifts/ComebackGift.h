// What the backend holds ready for a player who comes back. It hands a gift out once, so the save keeps what it is before it is
// claimed: one that the backend does not list any more, and whose answer never came, is the player's all the same.
#pragma once

#include "game/save/player/DataWrapperReward.h"

class ComebackGift {
public:
    // Asks for it. `onOwed` runs for each gift that the player is owed from then on, until he taps.
    static void Claim(std::function<void()> onOwed);
    static RewardBatch Owed();
};
