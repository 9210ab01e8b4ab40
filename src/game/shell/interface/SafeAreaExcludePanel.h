// Marks a panel that extends to the edges of the screen. Has no effect by itself.
#pragma once

#include "runtime/scene/Component.h"

class SafeAreaExcludePanel : public Component {
    DESCRIBE(SafeAreaExcludePanel, Component)
};
