// Rules for the production queue of a building, shared by its popup and its bubbles: remaining time, shortening it,
// and collecting finished items.
#pragma once

#include "game/save/island/CraftState.h"
#include "runtime/scene/SceneObject.h"

using QueuedCraft = std::shared_ptr<CraftState>;

struct CraftableItem;

class Crafts {
public:
    static std::int64_t TimeLeft(const CraftState& craft);  // in seconds, including the wait for earlier crafts
    static bool IsComplete(const CraftState& craft) { return TimeLeft(craft) == 0; }
    static bool HasStarted(const CraftState& craft);
    // Returns the running craft first and the finished ones last.
    static std::vector<QueuedCraft> SortedQueue(std::string_view buildingId);
    static std::int64_t TimeLeftOfFirst(std::string_view buildingId);  // in seconds; 0 if nothing is running
    // Shortens the running craft, at most to its end, and moves the rest of the queue forward by the same time.
    static void ReduceTime(std::string_view buildingId, std::int64_t seconds);
    // Id of the mini event that shortens the crafts of this building.
    static std::string MiniEventOf(std::string_view buildingId) { return "reduce_craft_" + std::string(buildingId); }
    // Seconds that such a mini event takes off the full duration of a recipe.
    static std::int64_t SecondsSaved(std::string_view miniEvent, const CraftableItem& recipe);
    static void ShortenBy(std::string_view miniEvent, CraftState& craft);

    static int Quantity(std::string_view id);  // items from one craft, at the building's current level
    static bool HasRoomFor(std::string_view id);
    static void ShowInventoryFull(std::string_view id);
    // Gives the player the item and the experience. Call it only if IsComplete and HasRoomFor are true: it does not check them.
    // Returns false if the craft is no longer in its queue.
    static bool Collect(const QueuedCraft& craft, const SceneObject& from);
    // Both make popups and buildings refresh their queues. AnnounceCollected also lets quests count the item.
    static void AnnounceCollected(const QueuedCraft& craft);
    static void AnnounceChange();
};
