/*
 * Supplies the player data that the router attaches to its impression reports: level, test group
 * and classification level. Until the save data is loaded, the level is given as 1 and an error is
 * logged.
 */
#include "game/ads/mediation/MaxAdsController.h"

#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(MaxAdsController)

std::string MaxAdsController::GetTargetLevel() const {
    if (DataController::IsLoaded()) return std::to_string(DataWrapperInfo::Level());
    LogError("[MaxAdsController] Data Wrapper not initialized");
    return "1";
}

std::string MaxAdsController::GetGroup() const { return RemoteSettings::GetABTestGroup(); }
std::string MaxAdsController::GetUserType() const { return std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()); }
