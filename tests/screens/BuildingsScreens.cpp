#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Buildings) {
    StartGameAt({.level = 7, .items = {{"m_21", 9}, {"m_20", 1}, {"m_22", 6}}});
    Look("b_02");
    Tap("b_02");
    Picture<"UpgradeHouseUI">();
    Tap("UpgradeHouseUI/Panel/Rows/Row1/Use");
    Tap("NextHouse");
    Picture<"UpgradeHouseUI">("storehouse");
    Tap("NextHouse");
    Picture<"UpgradeHouseUI">("site");
    Tap("UpgradeHouseUI/Panel/Close");
    MoveableObject::StartPlacing("b_15", BuildingManager::GetGridObjectParent<BuildingObject>());
    Picture<"MoveObjectUI">();
}
