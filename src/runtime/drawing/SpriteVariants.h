// Variants of sprites (grey, outline), computed from their pixels when they are shown.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/drawing/Atlas.h"

class SpriteVariants : public RunSingleton<SpriteVariants> {
public:
    const AtlasSprite& Grey(const AtlasSprite& sprite);
    const AtlasSprite& Outline(const AtlasSprite& sprite);

private:
    std::unordered_map<const AtlasSprite*, AtlasSprite> grey, outlines;
};
