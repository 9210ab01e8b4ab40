// Scales the UI with the screen: by its width up to an aspect ratio of 4:3, by its height above 16:9, by a mix in between.
#pragma once

#include "runtime/scene/Component.h"

class CanvasDynamicAdjust : public Component {
public:
    void OnCreated() override;

private:
    void Adjust();
    DESCRIBE(CanvasDynamicAdjust, Component)
};
