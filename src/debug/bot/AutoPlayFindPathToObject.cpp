#include "debug/bot/AutoPlayFindPathToObject.h"

#include "debug/bot/AutoPlaySteps.h"
#include "debug/bot/AutoPlayUnlockZone.h"
#include "debug/bot/AutoPlayUtils.h"
#include "game/island/CameraController.h"
#include "game/island/EmptyGridObject.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/GridObject.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/resources/HarvestSuggestion.h"
#include "game/objects/resources/Mineral.h"

REGISTER(AutoPlayFindPathToObject)

void AutoPlayFindPathToObject::Activate(Vector2Int cell) {
    if (!holder) {
        SceneObject& object = Object().GetScene()->NewObject("FakeHolder");
        object.SetParent(&Object());
        holder = &object.Add<EmptyGridObject>();
    }
    holder->Init(cell);
    Activate(holder);
}

void AutoPlayFindPathToObject::Activate(Handle<GridObject> target) {
    if (!target) return;
    AutoPlayState::Activate();
    currentTarget = target;
    index = 0;

    const MapManager& island = *MapManager::Instance();
    const Vector2Int cell = target->CurrentCellPos();
    if (!island.IsZoneUnlock(cell)) return Machine().GetState<AutoPlayUnlockZone>().Activate();
    path = AutoPlayUtils::FindIsometricPathThroughObstacle(cell, island.GetNearestAnchorPos(cell), &target->Object());
}

void AutoPlayFindPathToObject::Tick() {
    constexpr int cellsBetweenLooks = 10;
    if (!HarvestSuggestion::Taken().empty()) return;

    for (int lastFocus = -1000; currentTarget && index < std::ssize(path); ++index) {
        const Vector2Int cell = path[std::size_t(index)];
        const ObjectSet* objects = IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell);
        if (!objects) continue;
        if (index - lastFocus > cellsBetweenLooks) {
            CameraController::Instance()->MoveTo(GridBuildSystem::CellToWorld(cell), 1);
            lastFocus = index;
        }
        if (objects->IsEmpty()) continue;

        for (const Handle<SceneObject>& object : objects->Copy())
            if (HandleObject(*object)) return;
        // The new path is used from the next tick on, because it may lead to the same object again.
        return Activate(currentTarget);
    }
    Machine().BecomeIdle();
}

bool AutoPlayFindPathToObject::HandleObject(SceneObject& object) {
    if (&object == &currentTarget->Object()) Machine().BecomeIdle();
    else if (const auto mineral = object.Get<Mineral>()) Harvest(*mineral);
    else if (const auto obstacle = object.Get<Obstacle>(); obstacle && obstacle->Level() < obstacle->LevelToNotBeObstacle())
        AutoPlaySteps::Build(obstacle->ID(), obstacle->Level() + 1);
    else return false;
    return true;
}

void AutoPlayFindPathToObject::Harvest(Mineral& mineral) {
    if (AutoPlaySteps::PayInPopupOf(mineral)) return;
    if (!AutoPlaySteps::Lead().CanMoveTo(mineral)) index = 0;
    else if (AutoPlaySteps::IsOwned(mineral.Data()->cost)) mineral.OnClick();
    else AutoPlaySteps::Procure(mineral.Data()->cost);
}
