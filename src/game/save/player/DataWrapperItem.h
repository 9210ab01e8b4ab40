// What the player owns: items, energy, gems, coins, food. Amounts stay between 0 and 999,999.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperItem : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static int GetItem(std::string_view id);
    // Both tell everybody, with the amount that was asked for. Decorations go to the storage.
    // What the player is given is added by Gift.
    static void AddItem(std::string_view id, int amount);
    static void RemoveItem(std::string_view id, int amount);
    // Tells nobody.
    static void SetItem(std::string_view id, int amount);

    static int Energy();
    static int Gem();
    static int Coin();
    static void SetEnergy(int value);
    static void SetGem(int value);
    static void SetCoin(int value);

    // What takes room in the storehouse: materials and tools of the home island. Dishes lie on the table.
    static bool CountsTowardLoad(std::string_view id);
    // How full the storehouse is.
    static int InventoryCount();
    static int GetInventoryQuantity();

    static int FoodCount();
    static std::vector<std::string>& GetAllFoodInInventory();  // one entry per unit
    static void AddFood(std::string_view foodId);
    static void ConsumeFood(std::string_view foodId);

    // Counters of everything ever collected: Material, Crop, Tool.
    static RecordList<CountObject>& GetColectionData();
    static void IncreaseCollection(std::string_view id, int amount);

    // A box of random tools that the buildings at home can make, up to five and about so many gems' worth.
    static std::vector<CountObject> FormatBoxTool(int totalGem);

    static void ClearInventory();
};
