// The file in which the build hands a page to the game, "art/<name>.page": this head, then every sprite, then every key in
// the same order, each ended by a zero, then the pixels of one picture after the other.
#pragma once

#include "runtime/drawing/Atlas.h"

// The edge of the texture. No page holds more than would fill it.
constexpr int AtlasSize = 4096;

struct PageHead {
    std::array<char, 8> mark = {'p', 'a', 'g', 'e', '0', '0', '0', '1'};
    std::uint32_t sprites = 0, keyBytes = 0, pixels = 0;
};

struct PageSprite {
    SpriteShape shape;
    std::array<std::uint32_t, 3> firstPixels{};  // of each level
};

static_assert(std::is_trivially_copyable_v<PageSprite> && std::is_trivially_copyable_v<PageHead>);
