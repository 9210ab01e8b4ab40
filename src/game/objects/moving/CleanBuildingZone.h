// For an update that closes zones in which players may have built: if something of theirs stands there, all that can be
// moved is parked in columns on free ground, to be put up anew. That happens at most once for each version of the game.
#pragma once

#include "game/objects/moving/MoveableObject.h"

class CleanBuildingZone : public Component {
public:
    void OnFirstFrame() override { StartRoutine(Check()); }
    void ActivateCleaningZones();

private:
    // Where the next thing is parked, if it fits.
    struct Column {
        int x = 0, row = 0, width = 0;
    };

    Routine Check();
    bool IsLocked(Vector2Int cell) const;
    void Park(MoveableObject& thing, Column& column) const;
    // Moves on to the next area that can take it.
    bool FindRoom(const MoveableObject& thing, Column& column) const;

    std::vector<int> lockZones;
    std::vector<Handle<MoveableObject>> gridObjects;
    DESCRIBE(CleanBuildingZone, Component, lockZones)
};
