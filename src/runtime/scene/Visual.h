// Interface of components that show one picture: sprites in the world, images in the UI.
#pragma once

#include "runtime/base/Math.h"

class Visual {
public:
    virtual ~Visual() = default;
    virtual void SetSprite(std::string_view key) = 0;
    virtual Color GetColor() const = 0;
    virtual void SetColor(Color color) = 0;
};
