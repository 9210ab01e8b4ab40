// Draws a resource behind scenery with a CZLayerController, if the two overlap.
#pragma once

#include "runtime/scene/Component.h"

class MineralLayerController : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(MineralLayerController, Component)
};
