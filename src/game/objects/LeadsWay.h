// The lead character's way to a building or a bridge that the player has tapped.
#pragma once

#include "game/objects/Harvester.h"

class LeadsWay {
public:
    // To the first of the cells that he can reach; nothing when there is none.
    static std::optional<LeadsWay> To(const std::vector<Vector2Int>& cells);
    // Away from home he runs there, unless he is at work.
    void SetOff() const;

    Handle<Harvester> lead;
    Harvester::Path path;
};
