// For tests that sail to a later island, but do not test its side quests.
#pragma once

#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "runtime/base/Preferences.h"

// Prevents the side quests of the island from showing a dialog and opening their panel on arrival.
inline void KeepSideQuestsQuiet(int mapId) {
    DataWrapperTutorialDialog::CompleteDialog("d_side_quest_" + std::to_string(mapId));
    Preferences::SetInt("auto_show_sideQuest_" + std::to_string(mapId) + "_timeStamp", TimeManager::UnixTimeNow());
}
