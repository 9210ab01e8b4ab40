#include "game/objects/buildings/BuildingObject.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/Constants.h"
#include "game/island/BuildingManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/Bounce.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"

REGISTER(BuildingObject)

namespace {}

int BuildingObject::Level() const { return DataWrapperBuilding::GetBuildingLevel(id); }

void BuildingObject::Init(Vector2Int cell) {
    GridObject::Init(cell);
    DeactivateMineralsInArea(area.AllPositionsWithin());
    ActivateSkin(Level());
}

void BuildingObject::ActivateSkin(int level) {
    avatar->SetSprite("Gameplay/" + id + "x" + std::to_string(std::clamp(level, 0, ConfigWrapperBuilding::GetBuildingMaxLevel(id))) +
                      ".png");
}

void BuildingObject::OnClick() {
    ArrowFind::HideAll();
    AudioManager::PlaySfx(clickClip);
    if (BuildingManager::Instance()->IsMovingState()) return;
    const bool isFinished =
        DataWrapperInfo::CurrentMap().id != Constants::HOME_ISLAND && Level() >= ConfigWrapperBuilding::GetBuildingMaxLevel(id);
    if (!isFinished) Bounce(avatar->Object());
}

void BuildingObject::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(area.AllPositionsWithin(), Object()); }
void BuildingObject::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(area.AllPositionsWithin(), Object()); }
