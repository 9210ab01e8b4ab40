// Invokes events wired in the scene file, each after its own delay in seconds from the moment this object appears:
//
//     <DelayActivateEvent><eventsToActivate delay="2"><on event="onActivate" target="#Hand" do="Play" with="tap"/></eventsToActivate>…
#pragma once

#include "runtime/scene/SceneEvent.h"

class DelayActivateEvent : public Component {
public:
    struct EventInfo {
        float delay = 0;
        SceneEvent onActivate;
        FIELDS(EventInfo, delay, onActivate)
    };
    void OnEnabled() override;

private:
    Routine WaitAndActivate(std::size_t index);

    std::vector<EventInfo> eventsToActivate;
    DESCRIBE(DelayActivateEvent, Component, eventsToActivate)
};
