// What the buildings of the island being played are making. Each building has a queue of three, the workshop of four;
// one item at a time is made, the others wait.
#pragma once

#include "game/save/GameData.h"

class DataWrapperTool {
public:
    static RecordList<CraftState> GetCraftingItemsByBuildingId(std::string_view buildingId);
    static RecordList<CraftState> GetAllCraftStatesById(std::string_view id);
    static RecordList<CraftState> GetAllCraftingTools();  // unfinished, of all islands in memory, the next one first
    static std::int64_t GetFinishTime(const CraftState& craft);
    static bool IsQueueFull(std::string_view buildingId);

    // Pays the ingredients and queues the item. Nothing, and nothing paid, when the queue is full.
    static Record<CraftState> CraftTool(std::string_view id);
    // These four answer false, and do nothing, for a craft that has left its queue.
    static bool HarvestTool(std::shared_ptr<CraftState> craft, int quantity);
    static bool HarvestSalvageTool(std::shared_ptr<CraftState> craft);  // the caller gives what comes out
    static bool ForceCompleteCraft(std::shared_ptr<CraftState> craft);
    static bool CancelCraftItem(std::shared_ptr<CraftState> craft);  // gives the ingredients back
    // Finished ones to the end.
    static void SortCraftItemByBuildingId(std::string_view buildingId);
};
