// An animated hand that shows repeatedly how to drag a card to a slot, or a seed to a plot on the island.
#pragma once

#include "runtime/animation/Puppet.h"

class DragHand : public Component {
public:
    void Show(SceneObject& card, SceneObject& place) { StartRoutine(Carry(&card, &place)); }

private:
    Routine Carry(Handle<SceneObject> from, Handle<SceneObject> to);

    Handle<Puppet> hand;
    DESCRIBE(DragHand, Component, hand)
};
