// Asks, above the settings, whether the player really wants to sign out.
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
