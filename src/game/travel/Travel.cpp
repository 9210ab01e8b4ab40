#include "game/travel/Travel.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/OnlineServices.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/scenes/SceneController.h"

namespace {
constexpr int graysonsIsland = 5;

std::string EntryKey(int mapId) { return "enter_island_" + std::to_string(mapId); }
}

bool Travel::GoToMap(int mapId) {
    if (!SceneController::Instance().CanLoadScene()) return false;
    Preferences::SetDouble(EntryKey(mapId), double(TimeManager::UnixTimeNow()));
    DataController::ClearBackUp();
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    Provided<OnlineServices>::Get().PostData(false);

    PlayerPrefController::CurrentMap = mapId;
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(mapId));
    SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(mapId));
    return true;
}

bool Travel::IsMapUnlocked(int mapId) {
    const auto map = ConfigWrapperMap::GetMapDataById(mapId);
    if (!map) return false;
    if (map->lockByPreviousMap && ConfigWrapperMap::GetMapDataById(mapId - 1) && !DataWrapperMap::HasMapCompleted(mapId - 1)) return false;
    if (mapId == graysonsIsland && !DataWrapperCharacter::IsCharacterUnlocked(CharacterName::Grayson)) return false;
    return map->unlockQuest.empty() ? DataWrapperInfo::Level() >= map->unlockLevel : DataWrapperQuest::IsQuestCompleted(map->unlockQuest);
}

bool Travel::IsAnyEventIslandOpen() {
    const auto isOpen = [](int mapId) { return IsEventIsland(mapId) && IsMapUnlocked(mapId); };
    return DataWrapperMap::HasMapEventActive() && std::ranges::any_of(DataWrapperMap::GetMapEventId(), isOpen);
}

bool Travel::WasEnteredToday(int mapId) {
    const double entered = std::clamp(Preferences::GetDouble(EntryKey(mapId)), 0.0, 1e11);
    return TimeManager::IsToday(std::int64_t(entered));
}
