// Moves the saved harvest times of resources that an update has moved on the island's map. A resource that was harvested at its old
// position then counts as harvested at the new one, and does not respawn at once.
#pragma once

#include "runtime/scene/Component.h"

struct ChangeInfo {
    std::string id;
    Vector2Int oldPos, newPos;
    FIELDS(ChangeInfo, id, oldPos, newPos)
};

class MineralChangePositionHandler : public Component {
public:
    // Runs before resources compare themselves with the saved state, which they do in OnEnabled.
    void OnCreated() override;

private:
    std::vector<ChangeInfo> changes;
    DESCRIBE(MineralChangePositionHandler, Component, changes)
};
