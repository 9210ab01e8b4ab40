// Gifts that the backend sends to a returning player. The backend gives each gift only once, so its contents are saved
// before it is claimed. If the answer is lost and the backend no longer lists the gift, the player gets it nevertheless.
#pragma once

#include "game/save/player/DataWrapperReward.h"

class ComebackGift {
public:
    // Requests the gifts and claims one. `onPending` is called for each gift that becomes pending; the player gets it with a tap.
    static void Claim(std::function<void()> onPending);
    static RewardBatch GetPending();
};
