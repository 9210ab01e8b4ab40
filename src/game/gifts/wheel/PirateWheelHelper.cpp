#include "game/gifts/wheel/PirateWheelHelper.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Notify.h"

REGISTER(PirateWheelHelper)

void PirateWheelHelper::CheckAddPirateWheel() {
    const std::string flag = "pirate_wheel";
    std::vector<std::string>& flags = DataController::Data().flags;
    if (Contains(flags, flag)) return;
    flags.push_back(flag);
    if (DataWrapperQuest::IsQuestCompleted("q_5_50")) DataWrapperStorage::AddObjectToStorage("d_57", 1);
    DataController::SaveData(false);
}

void PirateWheelHelper::OnClickInSideMap() { Notify::Instance()->Show(GameUtils::GetTranslateText("pirate_wheel_side_map"), 3); }
