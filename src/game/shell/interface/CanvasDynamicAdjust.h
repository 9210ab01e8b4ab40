// Fits the interface to the shape of the screen: on a wide one it keeps its height, on a squarish one its width.
#pragma once

#include "runtime/scene/Component.h"

class CanvasDynamicAdjust : public Component {
public:
    void OnCreated() override;

private:
    void Adjust();
    DESCRIBE(CanvasDynamicAdjust, Component)
};
