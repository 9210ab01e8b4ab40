// The objects of the garden event: the versions that the player has collected, and the version shown.
#pragma once

#include "game/save/BaseDataWrapper.h"
#include "game/save/GameData.h"

class DataWrapperGarden : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static Record<GardenObjectState> GetObjectState(std::string_view gardenObjectId);
    static void UnlockElementVersion(std::string_view gardenObjectId, int versionId);
    static void ChangeElementVersion(std::string_view gardenObjectId, int versionId);  // ignores versions that are not collected
    static int GetCurrentElementVersion(std::string_view gardenObjectId);
    static const std::vector<int>& GetAllElementUnlockedVersions(std::string_view gardenObjectId);
    static std::vector<std::string> GetAllUnlockObjectOfVersion(int version);
};
