// A new version of an island may have moved some of its trees and rocks. What was harvested at the old place counts as
// harvested at the new one, so that it does not stand there again at once.
#pragma once

#include "runtime/scene/Component.h"

struct ChangeInfo {
    std::string id;
    Vector2Int oldPos, newPos;
    FIELDS(ChangeInfo, id, oldPos, newPos)
};

class MineralChangePositionHandler : public Component {
public:
    // Resources look at their cells after everything was created.
    void OnCreated() override;

private:
    std::vector<ChangeInfo> changes;
    DESCRIBE(MineralChangePositionHandler, Component, changes)
};
