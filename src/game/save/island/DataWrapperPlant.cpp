#include "game/save/island/DataWrapperPlant.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

int DataWrapperPlant::GetFarmLevel() { return ConfigWrapperLevel::GetLevelData(DataWrapperInfo::Level())->maxFarm; }

int DataWrapperPlant::GetNextIncreaseFarmLevel() {
    const int highest = ConfigWrapperLevel::GetMaxLevel();
    for (int level = DataWrapperInfo::Level(); level < highest; ++level)
        if (ConfigWrapperLevel::GetLevelData(level)->maxFarm > GetFarmLevel()) return level;
    return highest;
}

RecordList<FarmState>& DataWrapperPlant::GetFarms() { return DataWrapperInfo::CurrentMap().farmStates; }

Record<FarmState> DataWrapperPlant::GetFarmStateByIndex(int index) {
    return FindRecord(GetFarms(), [&](const FarmState& farm) { return farm.index == index; });
}

void DataWrapperPlant::CreateFarm(Vector2Int cell) {
    const auto farm = std::make_shared<FarmState>();
    farm->position = cell;
    farm->index = int(GetFarms().size()) + 1;
    GetFarms().push_back(farm);
}

void DataWrapperPlant::UpdateFarmPosition(int index, Vector2Int cell) {
    if (const auto farm = GetFarmStateByIndex(index)) farm->position = cell;
}

void DataWrapperPlant::CreatePlant(std::string_view plantId, int index) {
    const auto farm = GetFarmStateByIndex(index);
    if (!farm) return;
    farm->plantId = plantId;
    farm->timeStampPlant = TimeManager::UnixTimeNow();
}

void DataWrapperPlant::HarvestPlant(int index) {
    const auto farm = GetFarmStateByIndex(index);
    if (!farm) return;
    farm->plantId.clear();
    farm->timeStampPlant = 0;
}
