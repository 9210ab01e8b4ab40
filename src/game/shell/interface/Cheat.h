// Hides its object from players: only testers see it.
#pragma once

#include "runtime/scene/Component.h"

class Cheat : public Component {
public:
    void OnFirstFrame() override;
    DESCRIBE(Cheat, Component)
};
