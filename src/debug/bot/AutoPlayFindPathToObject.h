// Clears the way to a thing or a cell that nobody reaches yet: lays a path to it from the entrance of its zone, and
// harvests or raises whatever stands on that path.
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
    bool SeeTo(SceneObject& object);  // false for what asks for nothing
    void Harvest(Mineral& mineral);

    std::vector<Vector2Int> path;  // from the entrance to the target
    int index = 0;                 // of the next cell to look at
    Handle<GridObject> currentTarget;
    Handle<EmptyGridObject> holder;  // stands for a bare cell
    DESCRIBE(AutoPlayFindPathToObject, AutoPlayState)
};
