#include "game/objects/moving/BuildingManager.h"

#include "game/core/MessageManager.h"
#include "game/objects/moving/MoveableObject.h"

REGISTER(BuildingManager)

void BuildingManager::OnEnterBuildingState(MoveableObject& object) { Enter(BuildState::Building, object); }
void BuildingManager::OnEnterMovingState(MoveableObject& object) { Enter(BuildState::Moving, object); }

void BuildingManager::Enter(BuildState newState, MoveableObject& object) {
    currentObject = &object;
    state = newState;
    MessageManager::SendMessage({QenMessageType::OnEnterMovingState, Handle<SceneObject>(&object.Object())});
}

void BuildingManager::StopMoving() {
    currentObject = {};
    state = BuildState::Idle;
}

SceneObject& BuildingManager::GetGridObjectParent(std::string_view kind) {
    SceneObject& grid = GridBuildSystem::Instance()->Object();
    if (const Handle<SceneObject> found = grid.Find(kind)) return *found;
    SceneObject& parent = grid.GetScene()->NewObject(std::string(kind));
    parent.SetParent(&grid, SceneObject::Keep::LocalPose);
    return parent;
}
