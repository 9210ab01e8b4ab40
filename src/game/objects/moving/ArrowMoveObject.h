// Arrow above an object that the player is holding down. It disappears when the object is lifted.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Singleton.h"

class ArrowMoveObject : public Component, public Singleton<ArrowMoveObject> {
public:
    void Show(Vector3 position);
    void Hide() { Object().SetActive(false); }

    void OnCreated() override { Register(this); }
    void OnFirstFrame() override { Hide(); }

private:
    Handle<Puppet> anim;
    DESCRIBE(ArrowMoveObject, Component, anim)
};
