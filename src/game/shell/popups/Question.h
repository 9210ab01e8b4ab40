// A small window inside a popup that asks or tells one thing, with the popup dimmed behind it. Template: kit/Question.
#pragma once

#include "runtime/scene/Component.h"

class Question : public Component {
public:
    void Ask();
    void Dismiss();

private:
    Handle<SceneObject> panel;
    Tween motion;
    DESCRIBE(Question, Component, panel, Ask, Dismiss)
};
