// The production queues of the buildings on the current island. A queue holds three items, the workshop's four, made one after the other.
#pragma once

#include "game/save/GameData.h"

class DataWrapperTool {
public:
    // Returns the building's queue. Also repairs it: removes surplus items, and gaps that a clock set back has left.
    static RecordList<CraftState> GetCraftingItemsByBuildingId(std::string_view buildingId);
    static RecordList<CraftState> GetAllCraftStatesById(std::string_view id);
    static RecordList<CraftState> GetAllCraftingTools();  // unfinished, on all islands in memory, sorted by finish time
    static std::int64_t GetFinishTime(const CraftState& craft);
    static bool IsQueueFull(std::string_view buildingId);

    // Takes the ingredients and queues the item. If the queue is full, takes nothing and returns an empty record.
    static Record<CraftState> CraftTool(std::string_view id);
    // These four do nothing and return false if the craft is no longer in its queue.
    static bool HarvestTool(std::shared_ptr<CraftState> craft, int quantity);
    static bool HarvestSalvageTool(std::shared_ptr<CraftState> craft);  // the caller gives the content
    static bool ForceCompleteCraft(std::shared_ptr<CraftState> craft);
    static bool CancelCraftItem(std::shared_ptr<CraftState> craft);  // gives the ingredients back
    // Moves finished items to the end of the queue.
    static void SortCraftItemByBuildingId(std::string_view buildingId);
};
