// Marks a panel that reaches to the very edges of the screen. It does nothing by itself.
#pragma once

#include "runtime/scene/Component.h"

class SafeAreaExcludePanel : public Component {
    DESCRIBE(SafeAreaExcludePanel, Component)
};
