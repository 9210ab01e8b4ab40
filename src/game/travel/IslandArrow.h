// Arrow that points at an island on the map for five seconds.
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
