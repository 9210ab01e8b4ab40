// Confirmation dialog, shown above the settings, for signing out.
#pragma once

#include "runtime/scene/Component.h"

class LogOutPanel : public Component {
public:
    void Show();
    void OnClickClose();

private:
    Handle<SceneObject> popup;
    DESCRIBE(LogOutPanel, Component, popup, OnClickClose)
};
