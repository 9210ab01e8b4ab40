// The lead character's path to a building or bridge that the player has tapped.
#pragma once

#include "game/objects/Harvester.h"

class LeadCharacterPath {
public:
    // Path to the first cell that can be reached; empty if there is none.
    static std::optional<LeadCharacterPath> To(const std::vector<Vector2Int>& cells);
    // Starts running there. Does nothing on the home island or while the lead character has a job.
    void StartWalking() const;

    Handle<Harvester> lead;
    Harvester::Path path;
};
