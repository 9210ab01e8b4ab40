// Scenery, such as a gate, that is drawn in front of helpers while they walk through it.
#pragma once

#include "runtime/scene/Collider.h"

class CZLayerController : public Component, public IContactListener {
public:
    static constexpr int behindScenery = -1;

    void OnContactBegin(Collider& other) override;
    void OnContactEnd(Handle<Collider> other) override;

private:
    DESCRIBE(CZLayerController, Component)
};
