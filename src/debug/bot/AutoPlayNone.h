// The state of the bot while it has no task.
#pragma once

#include "runtime/scene/Component.h"

class AutoPlayNone : public Component {
public:
    void OnEnabled() override;

private:
    DESCRIBE(AutoPlayNone, Component)
};
