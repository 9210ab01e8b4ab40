// The player's items, energy, gems, coins and food. Amounts stay between 0 and 999,999.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperItem : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static int GetItem(std::string_view id);
    // Both send messages with the requested amount, even if a limit reduced it. Decorations go to the storage.
    // Use Rewards for gifts and prizes. Report spent gems, energy, coins and ad tickets with GameUtils::LogCurrencySpend.
    static void AddItem(std::string_view id, int amount);
    static void RemoveItem(std::string_view id, int amount);
    // Sends no message.
    static void SetItem(std::string_view id, int amount);

    static int Energy();
    static int Gem();
    static int Coin();
    static void SetEnergy(int value);
    static void SetGem(int value);
    static void SetCoin(int value);

    // Returns whether the item takes up space in the storehouse: materials and tools of the home island do, food does not.
    static bool UsesInventorySpace(std::string_view id);
    // The number of items in the storehouse. The first function returns a running total, the second one counts them.
    static int InventoryCount();
    static int GetInventoryQuantity();

    static int FoodCount();
    static std::vector<std::string>& GetAllFoodInInventory();  // one entry per unit
    static void AddFood(std::string_view foodId);
    static void ConsumeFood(std::string_view foodId);

    // Counters of all items ever collected: Material, Crop, Tool.
    static RecordList<CountObject>& GetColectionData();
    static void IncreaseCollection(std::string_view id, int amount);

    // Returns up to five random tools that the player's home buildings can make, together worth about `totalGem` gems.
    static std::vector<CountObject> FormatBoxTool(int totalGem);

    static void ClearInventory();
};
