// Clears the way to an object or a cell that cannot be reached yet: finds a path to it from the entrance of its zone, and harvests or
// builds whatever stands on that path.
#pragma once

#include "debug/bot/AutoPlayState.h"

class EmptyGridObject;
class GridObject;
class Mineral;

class AutoPlayFindPathToObject : public AutoPlayState {
public:
    void Activate(Handle<GridObject> target);
    void Activate(Vector2Int cell);
    void Tick() override;

private:
    bool HandleObject(SceneObject& object);  // returns false if the object needs nothing
    void Harvest(Mineral& mineral);

    std::vector<Vector2Int> path;  // from the entrance to the target
    int index = 0;                 // of the next cell to look at
    Handle<GridObject> currentTarget;
    Handle<EmptyGridObject> holder;  // the target if it is an empty cell
    DESCRIBE(AutoPlayFindPathToObject, AutoPlayState)
};
