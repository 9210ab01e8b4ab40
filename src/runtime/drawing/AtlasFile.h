// The format of "art/<name>.page", which the build writes: this head, all sprites, their keys in the same order, each
// with a zero at its end, and the pixels of all images.
#pragma once

#include "runtime/drawing/Atlas.h"

// Width and height of the texture. The sprites of a page never need more room than that.
constexpr int AtlasSize = 4096;

struct PageHead {
    std::array<char, 8> mark = {'p', 'a', 'g', 'e', '0', '0', '0', '1'};
    std::uint32_t sprites = 0, keyBytes = 0, pixels = 0;
};

struct PageSprite {
    SpriteShape shape;
    std::array<std::uint32_t, 3> firstPixels{};  // index of each level's first pixel
};

static_assert(std::is_trivially_copyable_v<PageSprite> && std::is_trivially_copyable_v<PageHead>);
