// Unused so far: the game keeps time boosters in the inventory (DataWrapperItem).
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperBooster : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static int GetBoosterCount(std::string_view id);
    static void AddBooster(std::string_view id, int amount);
    static void RemoveBooster(std::string_view id, int amount);
};
