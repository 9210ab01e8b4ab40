// Lets a background cover what it lies in, whatever the shape of the screen: it grows, and keeps its own.
#pragma once

#include "runtime/scene/Component.h"

class CoverScreen : public Component {
public:
    void OnFrame() override;

private:
    DESCRIBE(CoverScreen, Component)
};
