// The files in which the build hands the atlas to the game: "atlas.index" has this head, then every sprite, then every
// key in the same order, each ended by a zero; "atlas.pixels" has nothing but pixels.
#pragma once

#include "runtime/drawing/Atlas.h"

struct AtlasHead {
    std::array<char, 8> mark = {'a', 't', 'l', 'a', 's', '0', '0', '1'};
    std::uint32_t width = 0, height = 0, freeFrom = 0;
    std::uint32_t sprites = 0, keyBytes = 0;
};

static_assert(std::is_trivially_copyable_v<AtlasSprite> && std::is_trivially_copyable_v<AtlasHead>);
