/*
 * Fills the popup from the saved state of one bridge and, when everything is paid, closes it and
 * starts the repair of that bridge on the map. `Init` must load the state first, because the other
 * methods read it.
 */
#include "game/objects/bridges/UpgradeBridgeUI.h"

#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(UpgradeBridgeUI)

void UpgradeBridgeUI::Init(std::string_view bridgeId) {
    bridgeState = DataWrapperBridge::GetBridgeState(bridgeId);
    // Covers a bridge whose materials were all paid earlier: it is repaired without opening the
    // popup.
    if (IsAllPaid()) return LevelUp();
    SpriteController::ShowIcon(icon, bridgeId);
    textBridgeName->SetKey("name_" + bridgeState->id);
    textDescription->SetText(TextIfAny("des_" + bridgeState->id));
    ShowRows();
    Open();
    AudioManager::PlaySfx(appearClip);
}

std::vector<CountObject> UpgradeBridgeUI::Requirements() const { return ConfigWrapperBridge::GetBridgeData(bridgeState->id)->requirements; }

void UpgradeBridgeUI::LevelUp() {
    RunTweenClosePopup();
    MapManager::Instance()->Registry().GetById<Bridge>(bridgeState->id)->Repair();
}
