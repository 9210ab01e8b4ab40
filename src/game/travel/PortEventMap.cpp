/*
 * Starts the clocks of the event islands that the player has reached, then shows the portal if
 * such an island is open and the tutorial for it has been played.
 */
#include "game/travel/PortEventMap.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"

REGISTER(PortEventMap)

void PortEventMap::Refresh() {
    StartClocks();
    portal->SetActive(Travel::IsAnyEventIslandOpen() &&
                      DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_MAP_EVENT));
}

void PortEventMap::StartClocks() {
    for (const auto& map : ConfigWrapperMap::GetAllMapDatas()) {
        const bool isReached = DataWrapperQuest::IsQuestCompleted(map->unlockQuest) && DataWrapperInfo::Level() >= map->unlockLevel;
        // A start time of 0 means that the clock has not started. Once it is set, the island is
        // skipped here, so Refresh can run as often as needed without restarting it.
        if (!Travel::IsEventIsland(map->mapId) || !isReached || DataWrapperMap::GetMapInitTimeStamp(map->mapId) != 0) continue;
        // An island with a start time counts as visited, and a save is complete only if it contains all visited islands.
        DataController::LoadMapData(map->mapId);
        // The island is therefore written before it gets its start time, and the whole save
        // follows last.
        DataController::SaveIsland(map->mapId);
        DataWrapperMap::SetMapInitTimeStamp(map->mapId, TimeManager::UnixTimeNow());
        DataController::SaveData(true);
    }
}
