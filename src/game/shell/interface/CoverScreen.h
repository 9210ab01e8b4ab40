// Enlarges a background until it covers its parent at any aspect ratio of the screen. The picture is not distorted.
#pragma once

#include "runtime/scene/Component.h"

class CoverScreen : public Component {
public:
    void OnFrame() override;

private:
    DESCRIBE(CoverScreen, Component)
};
