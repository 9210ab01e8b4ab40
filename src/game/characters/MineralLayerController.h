// A resource that grows under scenery which covers the helpers stays behind that scenery, too.
#pragma once

#include "runtime/scene/Collider.h"

class MineralLayerController : public Component, public IContactListener {
public:
    void OnContactBegin(Collider& other) override;

private:
    DESCRIBE(MineralLayerController, Component)
};
