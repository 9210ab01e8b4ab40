// A hand that shows, again and again, how a card is carried to a slot.
#pragma once

#include "runtime/animation/Puppet.h"

class DragHand : public Component {
public:
    void Show(SceneObject& card, SceneObject& slot) { StartRoutine(Carry(&card, &slot)); }

private:
    Routine Carry(Handle<SceneObject> from, Handle<SceneObject> to);

    Handle<Puppet> hand;
    DESCRIBE(DragHand, Component, hand)
};
