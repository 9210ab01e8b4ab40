// Rules of the tinker's yard, which turns old tools into a random gift.
#pragma once

#include "game/core/CountObject.h"
#include "game/crafting/Crafts.h"

class Salvage {
public:
    static std::vector<CountObject> CalculateReward(const CraftState& ready);
    // Returns whether the inventory has a free place, which is enough for any gift. Shows a message if not.
    static bool CheckRoom();
    // Removes the craft from the queue, calls `earn` to give the gift, and adds the experience. Returns false if
    // the craft is no longer in the queue.
    static bool Collect(const QueuedCraft& ready, const std::function<void()>& earn);
    static void LogSpent(const CraftState& collected);
    static std::string RewardId(const CraftState& craft);  // the resource that defines the gifts; also the icon of a finished craft

    static constexpr const char* source = "salvage_craft";
};
