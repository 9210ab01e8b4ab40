// Marks scenery that the game shows and hides, as a note for people who edit the island. Has no effect by itself.
#pragma once

#include "runtime/scene/Component.h"

class ObjectActiveController : public Component {
    DESCRIBE(ObjectActiveController, Component)
};
