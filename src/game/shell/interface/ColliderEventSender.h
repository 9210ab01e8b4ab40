// Invokes events wired in the scene file when another collider enters, stays in or leaves this object's collider.
#pragma once

#include "runtime/scene/Collider.h"
#include "runtime/scene/SceneEvent.h"

class ColliderEventSender : public Component, public IContactListener {
public:
    SceneEvent onOverlapEnter;
    SceneEvent onOverlapStay;  // every frame, once for each collider inside
    SceneEvent onOverlapExit;

    // The other collider of the current event. Empty if it left because it was destroyed.
    Handle<Collider> Other() const { return other; }

    void OnContactBegin(Collider& entered) override;
    void OnContactEnd(Handle<Collider> left) override;
    void OnFrame() override;

private:
    void Raise(const SceneEvent& event, Handle<Collider> about);

    std::vector<Handle<Collider>> inside;
    Handle<Collider> other;
    DESCRIBE(ColliderEventSender, Component, onOverlapEnter, onOverlapStay, onOverlapExit)
};
