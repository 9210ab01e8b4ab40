// What the "?" of an event's popup shows: do this, get points, win that. The pictures come one after the other, before
// the dimmed popup; a tap puts them away. Template: liveops/Lesson.
#pragma once

#include "runtime/scene/Component.h"

class EventLesson : public Component {
public:
    void Play();
    void Dismiss();

private:
    std::vector<Handle<SceneObject>> steps;
    DESCRIBE(EventLesson, Component, steps, Play, Dismiss)
};
