// The pulse of the timed events: one call per frame as long as the player is on an island. It outlives all scenes.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class MapFrameTicker : public Component {
public:
    static inline PerRun<Event<>> onUpdate;

    // There is one, however often this is called.
    static void Start();

    void OnFrame() override;

private:
    static inline PerRun<Handle<MapFrameTicker>> instance;
    DESCRIBE(MapFrameTicker, Component)
};
