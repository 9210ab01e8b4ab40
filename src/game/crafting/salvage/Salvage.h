// The rules of the tinker's yard: what was given up comes back as one of several gifts.
#pragma once

#include "game/core/CountObject.h"
#include "game/crafting/Crafts.h"

class Salvage {
public:
    static std::vector<CountObject> CalculateReward(const CraftState& ready);
    // One free place in the storehouse is enough. Tells the player when there is none.
    static bool CheckRoom();
    // Takes it out of the queue, lets `earn` hand over the gift and adds the experience. False for one that has left already.
    static bool Collect(const QueuedCraft& ready, const std::function<void()>& earn);
    static void LogSpent(const CraftState& collected);
    static std::string RewardId(const CraftState& craft);  // the resource that holds its gifts, and its picture when ready

    static constexpr const char* source = "salvage_craft";
};
