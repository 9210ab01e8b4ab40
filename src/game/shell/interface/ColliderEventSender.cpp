/*
 * Keeps a list of the colliders inside and stores the one concerned in `other` before each event,
 * so that handlers can ask for it.
 */
#include "game/shell/interface/ColliderEventSender.h"

REGISTER(ColliderEventSender)

void ColliderEventSender::Raise(const SceneEvent& event, Handle<Collider> about) {
    other = about;
    event();
}

void ColliderEventSender::OnContactBegin(Collider& entered) {
    inside.emplace_back(&entered);
    Raise(onOverlapEnter, &entered);
}

void ColliderEventSender::OnContactEnd(Handle<Collider> left) {
    // Also drops entries whose collider was destroyed.
    std::erase_if(inside, [&](const Handle<Collider>& entry) { return !entry || entry == left; });
    Raise(onOverlapExit, left);
}

void ColliderEventSender::OnFrame() {
    // Iterates over a copy, because a handler may cause contacts that change the list.
    for (const Handle<Collider>& entry : std::vector(inside))
        if (entry) Raise(onOverlapStay, entry);
}
