#include "game/save/events/DataWrapperGarden.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

namespace {
const DataWrapperRegistration<DataWrapperGarden> gardenRegistration(WrapperOrder::Rest);

constexpr std::string_view gardenItself = "g_0";  // has one version for every finished event

bool Has(const GardenObjectState& object, int version) { return Contains(object.versionUnlocked, version); }
}

void DataWrapperGarden::Initialize(GameData& gameData) {
    if (gameData.activeGardenEvent) gameData.activeGardenEvent->PointSpentCache = gameData.activeGardenEvent->pointSpent;
    for (const int event : gameData.finishedGardenEvents) UnlockElementVersion(gardenItself, event);
}

Record<GardenObjectState> DataWrapperGarden::GetObjectState(std::string_view gardenObjectId) {
    RecordList<GardenObjectState>& objects = DataController::Data().gardenObjectStates;
    if (const auto known = FindById(objects, gardenObjectId)) return known;
    objects.push_back(std::make_shared<GardenObjectState>());
    objects.back()->id = gardenObjectId;
    return objects.back();
}

void DataWrapperGarden::UnlockElementVersion(std::string_view gardenObjectId, int versionId) {
    const auto object = GetObjectState(gardenObjectId);
    if (!Has(*object, versionId)) object->versionUnlocked.push_back(versionId);
}

void DataWrapperGarden::ChangeElementVersion(std::string_view gardenObjectId, int versionId) {
    const auto object = GetObjectState(gardenObjectId);
    if (Has(*object, versionId)) object->currentVersion = versionId;
}

int DataWrapperGarden::GetCurrentElementVersion(std::string_view gardenObjectId) { return GetObjectState(gardenObjectId)->currentVersion; }
const std::vector<int>& DataWrapperGarden::GetAllElementUnlockedVersions(std::string_view gardenObjectId) {
    return GetObjectState(gardenObjectId)->versionUnlocked;
}

std::vector<std::string> DataWrapperGarden::GetAllUnlockObjectOfVersion(int version) {
    std::vector<std::string> ids;
    for (const auto& object : DataController::Data().gardenObjectStates)
        if (Has(*object, version)) ids.push_back(object->id);
    return ids;
}
