// The buildings on the current island, and the limits that depend on them: energy, food and storage. Looking up a building that does not
// exist creates its record with level -1.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/BuildingData.h"
#include "game/core/IMessageHandle.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperBuilding : public BaseDataWrapper, public IMessageHandle {
public:
    void Initialize(GameData& gameData) override;
    void HandleMessage(const Message& message) override;  // a purchase may add storage

    static Record<BuildingState> GetBuildingState(std::string_view id);
    static Record<BuildingState> GetBuildingStateInMap1(std::string_view id);
    static int GetBuildingLevel(std::string_view id);
    // Places a building that still has to be built.
    static Record<BuildingState> CreateBuilding(std::string_view id, Vector2Int position);
    static void UpdateBuildingPosition(std::string_view id, Vector2Int position);

    static Found<BuildingData> GetCurrentBuildingData(std::string_view id);
    static Found<BuildingData> GetNextBuildingData(std::string_view id);  // at the highest level, the same as GetCurrentBuildingData

    static void CalculateMaxEnergy();
    static void CalculateMaxFood();
    static void CalculateMaxInventory();
};
