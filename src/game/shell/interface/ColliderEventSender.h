// Lets a place in the world answer what enters it, without code of its own.
#pragma once

#include "runtime/scene/Collider.h"
#include "runtime/scene/SceneEvent.h"

class ColliderEventSender : public Component, public IContactListener {
public:
    SceneEvent onOverlapEnter;
    SceneEvent onOverlapStay;  // in every frame, for each one inside
    SceneEvent onOverlapExit;

    // Whom the event is about, for its receivers; empty when it left by being destroyed.
    Handle<Collider> Other() const { return other; }

    void OnContactBegin(Collider& entered) override;
    void OnContactEnd(Handle<Collider> left) override;
    void OnFrame() override;

private:
    void Tell(const SceneEvent& event, Handle<Collider> about);

    std::vector<Handle<Collider>> inside;
    Handle<Collider> other;
    DESCRIBE(ColliderEventSender, Component, onOverlapEnter, onOverlapStay, onOverlapExit)
};
