#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Buildings) {
    StartGameAt({.level = 7, .quests = {"q2_04"}, .items = {{"m_21", 9}, {"m_20", 1}, {"m_22", 6}}, .buildings = {{"b_04", 1}}});
    Look("b_02");
    Tap("b_02");
    Picture<"UpgradeHouseUI">();
    Tap("NextHouse");
    Tap("UpgradeHouseUI/Panel/Rows/Row2/Use");
    Picture<"UpgradeHouseUI">("storehouse");
    Tap("NextHouse");
    Picture<"UpgradeHouseUI">("workshop", 3500ms);
    Tap("NextHouse");
    Picture<"UpgradeHouseUI">("site");
    Tap("UpgradeHouseUI/Panel/Close");
    Play(1s);
    Look("br_1_1");
    Tap("br_1_1");
    Picture<"UpgradeBridgeUI">();
    Tap("UpgradeBridgeUI/Panel/Close");
    Play(1s);
    MoveableObject::StartPlacing("b_15", BuildingManager::GetGridObjectParent<BuildingObject>());
    Picture<"MoveObjectUI">("", 1200ms);
}
