// A resource that grows under scenery which covers the helpers stays behind that scenery, too.
#pragma once

#include "runtime/scene/Component.h"

class MineralLayerController : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(MineralLayerController, Component)
};
