// Marks a resource whose picture belongs to the page of its island.
#pragma once

#include "runtime/scene/Component.h"

class MineralMapSprite : public Component {
    DESCRIBE(MineralMapSprite, Component)
};
