// For tests that sail to a later island for other reasons.
#pragma once

#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "runtime/base/Preferences.h"

// Its side quests neither speak nor open their panel on arrival.
inline void KeepSideQuestsQuiet(int mapId) {
    DataWrapperTutorialDialog::CompleteDialog("d_side_quest_" + std::to_string(mapId));
    Preferences::SetInt("auto_show_sideQuest_" + std::to_string(mapId) + "_timeStamp", TimeManager::UnixTimeNow());
}
