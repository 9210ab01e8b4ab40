// Tells whoever edits an island that the game shows and hides this piece of scenery.
#pragma once

#include "runtime/scene/Component.h"

class ObjectActiveController : public Component {
    DESCRIBE(ObjectActiveController, Component)
};
