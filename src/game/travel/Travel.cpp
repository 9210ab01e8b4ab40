/*
 * Saves the game and starts the voyage to another island, and decides whether an island is open to
 * the player. GoToMap stores the time of departure under a separate key for each island, and
 * WasEnteredToday reads that key back. An event island counts as open only if it passes the same
 * checks in IsMapUnlocked as an island of the story.
 */
#include "game/travel/Travel.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/OnlineServices.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/scenes/SceneController.h"

namespace {
constexpr int graysonsIsland = 5;

std::string EntryKey(int mapId) { return "enter_island_" + std::to_string(mapId); }

// An event island is saved while the player is still at home (see PortEventMap), which also starts its side quests. Until the player makes
// progress, their time starts anew with every voyage; if it was up, SideQuestIcon resumes them. A new run would give the welcome reward
// again.
void RestartUntouchedSideQuests(int mapId) {
    // Changes only the record in memory; GoToMap calls this before it saves, so the new start time
    // is part of that save.
    const auto run = DataWrapperQuest::GetSideQuestByMap(mapId);
    if (!run || !Travel::IsEventIsland(mapId)) return;
    // A run without quests counts as untouched too, because all_of is true for an empty list.
    const bool isUntouched = std::ranges::all_of(run->quests, [](const auto& quest) { return quest->progress == 0; });
    if (isUntouched) run->initTimeStamp = EventClockGuard::NewStartTime();
}
}

bool Travel::GoToMap(int mapId) {
    // Has to come first: a refused voyage must neither restart side quests nor store a time of
    // entry.
    if (!SceneController::Instance().CanLoadScene()) return false;
    RestartUntouchedSideQuests(mapId);
    Preferences::SetDouble(EntryKey(mapId), double(TimeManager::UnixTimeNow()));
    DataController::ClearBackUp();
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    Service<OnlineServices>::Get().PostData(false);

    // The current island changes only after the save and the post, so both still run with the
    // island that the player leaves as the current one.
    PlayerPrefController::CurrentMap = mapId;
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(mapId));
    SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(mapId));
    return true;
}

bool Travel::IsMapUnlocked(int mapId) {
    const auto map = ConfigWrapperMap::GetMapDataById(mapId);
    if (!map) return false;
    // The previous island is the one with the next lower id. If the catalog has no such island,
    // this condition is skipped, so the first island of a series can be open even with the flag
    // set.
    if (map->lockByPreviousMap && ConfigWrapperMap::GetMapDataById(mapId - 1) && !DataWrapperMap::HasMapCompleted(mapId - 1)) return false;
    if (mapId == graysonsIsland && !DataWrapperCharacter::IsCharacterUnlocked(CharacterName::Grayson)) return false;
    // A quest replaces the level: if unlockQuest is set, unlockLevel is not looked at.
    return map->unlockQuest.empty() ? DataWrapperInfo::Level() >= map->unlockLevel : DataWrapperQuest::IsQuestCompleted(map->unlockQuest);
}

bool Travel::IsAnyEventIslandOpen() {
    const auto isOpen = [](int mapId) { return IsEventIsland(mapId) && IsMapUnlocked(mapId); };
    return DataWrapperMap::HasMapEventActive() && std::ranges::any_of(DataWrapperMap::GetMapEventId(), isOpen);
}

bool Travel::WasEnteredToday(int mapId) {
    // The stored number is a double, and converting one that doesn't fit into an int64 is
    // undefined, so it is limited first. The upper bound of 1e11 seconds lies more than 3,000
    // years after 1970.
    const double entered = std::clamp(Preferences::GetDouble(EntryKey(mapId)), 0.0, 1e11);
    return TimeManager::IsToday(std::int64_t(entered));
}
