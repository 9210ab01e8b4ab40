#include "game/catalog/items/ConfigWrapperLevel.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperLevel::LoadConfig() {
    levels.Add(RemoteSettings::GetConfigArray<LevelData>("ConfigLevels"), &LevelData::level);
    for (const auto& level : levels.All()) maxLevel = std::max(maxLevel, level->level);
}
