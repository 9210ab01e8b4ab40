// The player levels.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/items/LevelData.h"

class ConfigWrapperLevel : public ConfigWrapper<ConfigWrapperLevel> {
public:
    void LoadConfig() override;

    // For levels above the highest, returns the highest.
    static Found<LevelData> GetLevelData(int level) { return Instance().levels.Find(std::max(1, std::min(level, GetMaxLevel()))); }
    static Found<LevelData> GetMaxLevelData() { return GetLevelData(GetMaxLevel()); }
    static int GetMaxLevel() { return Instance().maxLevel; }

private:
    Records<LevelData, int> levels;
    int maxLevel = 0;
};
