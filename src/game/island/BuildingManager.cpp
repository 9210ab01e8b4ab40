/*
 * Keeps track of the object that is being placed or moved and announces when this starts. It also
 * provides the parents under which grid objects are gathered by kind.
 */
#include "game/island/BuildingManager.h"

#include "game/core/MessageManager.h"

REGISTER(BuildingManager)

void BuildingManager::OnEnterBuildingState(GridObject& object) { Enter(BuildState::Building, object); }
void BuildingManager::OnEnterMovingState(GridObject& object) { Enter(BuildState::Moving, object); }

void BuildingManager::Enter(BuildState newState, GridObject& object) {
    currentObject = &object;
    state = newState;
    // Building and moving send the same message, so a receiver must ask State() to tell them
    // apart. That works because both fields are set first.
    MessageManager::SendMessage({QenMessageType::OnEnterMovingState, Handle<SceneObject>(&object.Object())});
}

void BuildingManager::StopMoving() {
    currentObject = {};
    state = BuildState::Idle;
}

SceneObject& BuildingManager::GetGridObjectParent(std::string_view kind) {
    SceneObject& grid = GridBuildSystem::Instance()->Object();
    // The parent is created on first use and found by its name afterwards.
    if (const Handle<SceneObject> found = grid.Find(kind)) return *found;
    SceneObject& parent = grid.GetScene()->NewObject(std::string(kind));
    parent.SetParent(&grid, SceneObject::Keep::LocalPose);
    return parent;
}
