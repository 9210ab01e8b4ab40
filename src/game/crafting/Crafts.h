// The rules of a building's queue that its popup and its bubbles have in common: how long a craft still takes, how the
// queue is hurried, and how what is ready becomes the player's.
#pragma once

#include "game/save/island/CraftState.h"
#include "runtime/scene/SceneObject.h"

using QueuedCraft = std::shared_ptr<CraftState>;

struct CraftableItem;

class Crafts {
public:
    static std::int64_t TimeLeft(const CraftState& craft);  // until it is ready, with the wait for those before it
    static bool IsComplete(const CraftState& craft) { return TimeLeft(craft) == 0; }
    static bool HasStarted(const CraftState& craft);
    // The running one first, finished ones last.
    static std::vector<QueuedCraft> SortedQueue(std::string_view buildingId);
    static std::int64_t TimeLeftOfFirst(std::string_view buildingId);  // 0 when nothing runs
    // The whole queue moves up, but never further than to the end of the running craft.
    static void ReduceTime(std::string_view buildingId, std::int64_t seconds);
    // The mini event during which this building works faster.
    static std::string MiniEventOf(std::string_view buildingId) { return "reduce_craft_" + std::string(buildingId); }
    // A craft is finished earlier by what such a discount takes off its whole time, in seconds.
    static std::int64_t SavedBy(std::string_view miniEvent, const CraftableItem& recipe);
    static void ShortenBy(std::string_view miniEvent, CraftState& craft);

    static int Quantity(std::string_view id);  // of one craft, in the building as it is now
    static bool HasRoomFor(std::string_view id);
    static void TellNoRoomFor(std::string_view id);
    // Item and experience are the player's. False for a craft that has left its queue.
    static bool Collect(const QueuedCraft& craft, const SceneObject& from);
    // To quests, popups and buildings; the last two deal their queue out anew.
    static void AnnounceCollected(const QueuedCraft& craft);
    static void AnnounceChange();
};
