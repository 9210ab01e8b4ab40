// The help behind the "?" button of an event's popup: pictures that explain what to do, how to get points and what to
// win. They appear one after the other in front of the dimmed popup; a tap closes them. Template: liveops/EventHelp.
#pragma once

#include "runtime/scene/Component.h"

class EventHelp : public Component {
public:
    void Play();
    void Dismiss();

private:
    std::vector<Handle<SceneObject>> steps;
    DESCRIBE(EventHelp, Component, steps, Play, Dismiss)
};
