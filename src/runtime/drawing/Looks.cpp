/*
 * Makes grey copies and white outlines of atlas sprites and remembers them per sprite. The first
 * request reads the sprite's pixels from the atlas, takes new areas from AtlasRoom and writes the
 * changed pixels there. Later requests only look up the result, until AtlasRoom reports
 * onForgotten and all of them are drawn again.
 */
#include "runtime/drawing/Looks.h"

#include "runtime/base/Run.h"
#include "runtime/drawing/AtlasRoom.h"

namespace {
PerRun<Looks> currentLooks;
constexpr float rimInPixels = 3;  // of the interface
}

Looks& Looks::Current() { return *currentLooks; }

Looks::Looks() {
    AtlasRoom::Current().onForgotten.Add(nullptr, [this] { MakeAgain(); });
}

// The key is the sprite's address, so a sprite must stay in place as long as its entry. References
// into an unordered_map survive later insertions, so looks that were returned stay valid.
const AtlasSprite& Looks::Get(const AtlasSprite& sprite, Made& made, Make make) {
    const auto [found, isNew] = made.try_emplace(&sprite);
    if (isNew) make(sprite, found->second);
    return found->second;
}

// Overwrites the entries in place, so references that Get has handed out show the new areas.
void Looks::MakeAgain() {
    for (auto& [from, to] : grey) MakeGrey(*from, to);
    for (auto& [from, to] : outlines) MakeOutline(*from, to);
}

void Looks::MakeGrey(const AtlasSprite& from, AtlasSprite& to) {
    to = from;
    for (AtlasArea& area : to.areas) {
        const std::vector<std::uint32_t> pixels = Atlas::Current().ReadArea(area);
        area = AtlasRoom::Current().Take(area.width, area.height);
        for (int y = 0; y < area.height; ++y)
            for (int x = 0; x < area.width; ++x) {
                const std::uint32_t pixel = pixels[std::size_t(y) * area.width + std::size_t(x)];
                // The weights add up to 256, so white stays 255, and 255 in the lowest byte alone
                // gives 76.
                const std::uint32_t light = ((pixel & 255) * 77 + (pixel >> 8 & 255) * 150 + (pixel >> 16 & 255) * 29) >> 8;
                AtlasRoom::Current().Row(area, y)[x] = light * 0x010101 | (pixel & 0xFF000000);
            }
    }
}

// The picture's shape, grown by a rim with soft edges.
void Looks::MakeOutline(const AtlasSprite& from, AtlasSprite& to) {
    to = from;
    to.width += 2 * rimInPixels;
    to.height += 2 * rimInPixels;
    to.pivotX = (from.pivotX * from.width + rimInPixels) / to.width;
    to.pivotY = (from.pivotY * from.height + rimInPixels) / to.height;
    for (AtlasArea& area : to.areas) {
        const std::vector<std::uint32_t> pixels = Atlas::Current().ReadArea(area);
        const int width = area.width, height = area.height;
        // The rim follows the area's resolution: an area 80 wide for a sprite of width 40 gets a
        // rim of 6.
        const float rim = rimInPixels * float(width) / from.width;
        const int reach = int(std::ceil(rim));
        area = AtlasRoom::Current().Take(width + 2 * reach, height + 2 * reach);
        for (int y = 0; y < area.height; ++y)
            for (int x = 0; x < area.width; ++x) {
                float most = 0;
                for (int dy = -reach; dy <= reach; ++dy)
                    for (int dx = -reach; dx <= reach; ++dx) {
                        const int fromX = x - reach + dx, fromY = y - reach + dy;
                        if (fromX < 0 || fromY < 0 || fromX >= width || fromY >= height) continue;
                        // With a rim of 3, this is 1 up to distance 2.5, one half at 3 and 0 from
                        // 3.5.
                        const float near = std::clamp(rim + 0.5f - std::hypot(float(dx), float(dy)), 0.0f, 1.0f);
                        // Soft shadows are no part of the shape.
                        const float alpha = float(pixels[std::size_t(fromY * width + fromX)] >> 24) / 255;
                        // Alpha up to 0.5 counts as nothing, and from 0.9 as solid.
                        most = std::max(most, near * std::clamp(alpha * 2.5f - 1.25f, 0.0f, 1.0f));
                    }
                AtlasRoom::Current().Row(area, y)[x] = 0xFFFFFF | std::uint32_t(most * 255 + 0.5f) << 24;
            }
    }
}
