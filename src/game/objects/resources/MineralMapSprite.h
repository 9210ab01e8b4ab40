// Marks a resource whose sprite is in the bundle of its island. Has no effect by itself.
#pragma once

#include "runtime/scene/Component.h"

class MineralMapSprite : public Component {
    DESCRIBE(MineralMapSprite, Component)
};
