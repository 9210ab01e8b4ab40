// Invokes onUpdate once per frame while the player is on an island. Used by the timed events; survives scene changes.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class MapFrameTicker : public Component {
public:
    static inline PerRun<Event<>> onUpdate;

    // Creates the ticker, unless there is one already.
    static void Start();

    void OnFrame() override;

private:
    static inline PerRun<Handle<MapFrameTicker>> instance;
    DESCRIBE(MapFrameTicker, Component)
};
