// Knows whether the player is placing or moving an object, and which one. Meanwhile, buildings, plots and animals ignore taps, and a tap on
// a resource cancels the move.
#pragma once

#include "game/island/GridBuildSystem.h"

class MoveableObject;

enum class BuildState { Idle = 0, Building = 1, Moving = 2 };

class BuildingManager : public Component, public Singleton<BuildingManager> {
public:
    static constexpr int creationOrder = -20;

    void OnEnterBuildingState(MoveableObject& object);  // something new is being placed
    void OnEnterMovingState(MoveableObject& object);    // something is being moved
    void StopMoving();

    BuildState State() const { return state; }
    bool IsMovingState() const { return state != BuildState::Idle; }
    Handle<MoveableObject> CurrentObject() const { return currentObject; }

    // The parent of all objects of one kind, such as "Mineral" or "Loot". Created on first use.
    template<class T> static SceneObject& GetGridObjectParent() { return GetGridObjectParent(T::StaticType().name); }
    static SceneObject& GetGridObjectParent(std::string_view kind);

    void OnCreated() override { Register(this); }

private:
    void Enter(BuildState newState, MoveableObject& object);

    BuildState state = BuildState::Idle;
    Handle<MoveableObject> currentObject;
    DESCRIBE(BuildingManager, Component)
};
