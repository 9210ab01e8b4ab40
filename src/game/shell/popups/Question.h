// Small window with a question or message inside a popup, which is dimmed behind it. Template: kit/Question.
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
