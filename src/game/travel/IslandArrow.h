// The arrow that bobs over an island of the map for a while, when something has sent the player there.
#pragma once

#include "runtime/scene/Component.h"

class IslandArrow : public Component {
public:
    void Show();
    void Hide() { Object().SetActive(false); }
    void OnDisabled() override { Hide(); }

private:
    DESCRIBE(IslandArrow, Component)
};
