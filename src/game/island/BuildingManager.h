// While the player puts up or moves something, everything else keeps still: taps on trees and houses do nothing, helpers
// stay out of the way. This knows whether it is so, and what is moved.
#pragma once

#include "game/island/GridBuildSystem.h"
#include "game/island/GridObject.h"

enum class BuildState { Idle = 0, Building = 1, Moving = 2 };

class BuildingManager : public Component, public Singleton<BuildingManager> {
public:
    static constexpr int creationOrder = -20;

    void OnEnterBuildingState(GridObject& object);  // something new is being placed
    void OnEnterMovingState(GridObject& object);    // something is being moved
    void StopMoving();

    BuildState State() const { return state; }
    bool IsMovingState() const { return state != BuildState::Idle; }
    Handle<GridObject> CurrentObject() const { return currentObject; }

    // Under which objects of one kind are gathered: "Mineral", "Loot".
    template<class T> static SceneObject& GetGridObjectParent() { return GetGridObjectParent(T::StaticType().name); }
    static SceneObject& GetGridObjectParent(std::string_view kind);

    void OnCreated() override { Register(this); }

private:
    void Enter(BuildState newState, GridObject& object);

    BuildState state = BuildState::Idle;
    Handle<GridObject> currentObject;
    DESCRIBE(BuildingManager, Component)
};
