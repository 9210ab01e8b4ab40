#include "game/save/quests/Consumption.h"

#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"

std::int64_t Consumption::Total(std::string_view itemId) {
    std::int64_t sum = 0;
    const auto& stamps = DataController::Data().mapInitTimeStamps;
    for (std::size_t i = 0; i < stamps.size(); ++i) {
        if (stamps[i] <= 0) continue;
        const int island = int(i) + 1;
        Record<MapState> map = DataWrapperMap::GetMapById(island);
        if (!map) map = std::make_shared<MapState>(FromJson<MapState>(DataController::GetMapDataJSON(island)));
        for (const auto& counter : map->achievement)
            if (counter->type == int(AchievementType::ConsumeItem) && counter->id == itemId) sum += counter->count;
    }
    return sum;
}
