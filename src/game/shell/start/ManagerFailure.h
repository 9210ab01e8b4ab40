// Shows an error message if a manager has failed and the game cannot start.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Text.h"

class ManagerFailure : public Component {
public:
    void OnFrame() override;

private:
    Handle<SceneObject> popup;
    Handle<Text> reason;
    DESCRIBE(ManagerFailure, Component, popup, reason)
};
