#include "game/island/BuildingManager.h"

#include "game/core/MessageManager.h"

REGISTER(BuildingManager)

void BuildingManager::OnEnterBuildingState(GridObject& object) { Enter(BuildState::Building, object); }
void BuildingManager::OnEnterMovingState(GridObject& object) { Enter(BuildState::Moving, object); }

void BuildingManager::Enter(BuildState newState, GridObject& object) {
    currentObject = &object;
    state = newState;
    MessageManager::SendMessage({QenMessageType::OnEnterMovingState, Handle<SceneObject>(&object.Object())});
}

void BuildingManager::StopMoving() {
    currentObject = {};
    state = BuildState::Idle;
}

SceneObject& BuildingManager::ParentNamed(std::string_view name) {
    SceneObject& grid = GridBuildSystem::Instance()->Object();
    if (const Handle<SceneObject> found = grid.Find(name)) return *found;
    SceneObject& parent = grid.GetScene()->NewObject(std::string(name));
    parent.SetParent(&grid, SceneObject::Keep::LocalPose);
    return parent;
}
