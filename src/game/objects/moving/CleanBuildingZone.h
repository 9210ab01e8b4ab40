// For updates that close zones in which players may have built (`lockZones`). If a movable object stands in such a zone, all movable
// objects of the island are parked on free ground, in columns, where the player can pick them up. Happens at most once per version.
#pragma once

#include "game/objects/moving/MoveableObject.h"

class CleanBuildingZone : public Component {
public:
    void OnFirstFrame() override { StartRoutine(Check()); }
    void ActivateCleaningZones();

private:
    // Position of the next object to be parked.
    struct Column {
        int x = 0, row = 0, width = 0;
    };

    Routine Check();
    bool IsLocked(Vector2Int cell) const;
    void Park(MoveableObject& thing, Column& column) const;
    // Advances `column` to the next free area for the object. False if there is none.
    bool FindRoom(const MoveableObject& thing, Column& column) const;

    std::vector<int> lockZones;
    std::vector<Handle<MoveableObject>> gridObjects;
    DESCRIBE(CleanBuildingZone, Component, lockZones)
};
