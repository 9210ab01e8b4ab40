#include "runtime/drawing/SpriteVariants.h"

namespace {
constexpr float rimInPixels = 3;  // in UI pixels

std::vector<std::uint32_t> GreyPixels(const AtlasSprite& from, std::size_t level) {
    std::vector<std::uint32_t> pixels = from.Pixels(level);
    for (std::uint32_t& pixel : pixels) {
        const std::uint32_t light = ((pixel & 255) * 77 + (pixel >> 8 & 255) * 150 + (pixel >> 16 & 255) * 29) >> 8;
        pixel = light * 0x010101 | (pixel & 0xFF000000);
    }
    return pixels;
}

float RimOf(const SpriteShape& from, std::size_t level) { return rimInPixels * float(from.levels[level].x) / from.width; }

SpriteShape OutlineShape(const SpriteShape& from) {
    SpriteShape to = from;
    to.width += 2 * rimInPixels;
    to.height += 2 * rimInPixels;
    to.pivotX = (from.pivotX * from.width + rimInPixels) / to.width;
    to.pivotY = (from.pivotY * from.height + rimInPixels) / to.height;
    for (std::size_t level = 0; level < to.levels.size(); ++level) {
        const int reach = int(std::ceil(RimOf(from, level)));
        to.levels[level] = {from.levels[level].x + 2 * reach, from.levels[level].y + 2 * reach};
    }
    return to;
}

// The shape of the sprite in white, with a soft rim around it.
std::vector<std::uint32_t> OutlinePixels(const AtlasSprite& from, std::size_t level) {
    const std::vector<std::uint32_t> pixels = from.Pixels(level);
    const auto [width, height] = from.levels[level];
    const float rim = RimOf(from, level);
    const int reach = int(std::ceil(rim));
    std::vector<std::uint32_t> outline;
    for (int y = -reach; y < height + reach; ++y)
        for (int x = -reach; x < width + reach; ++x) {
            float most = 0;
            for (int fromY = std::max(y - reach, 0); fromY <= std::min(y + reach, height - 1); ++fromY)
                for (int fromX = std::max(x - reach, 0); fromX <= std::min(x + reach, width - 1); ++fromX) {
                    const float near = std::clamp(rim + 0.5f - std::hypot(float(fromX - x), float(fromY - y)), 0.0f, 1.0f);
                    // Soft shadows do not belong to the shape.
                    const float alpha = float(pixels[std::size_t(fromY * width + fromX)] >> 24) / 255;
                    most = std::max(most, near * std::clamp(alpha * 2.5f - 1.25f, 0.0f, 1.0f));
                }
            outline.push_back(0xFFFFFF | std::uint32_t(most * 255 + 0.5f) << 24);
        }
    return outline;
}
}

// Each variant keeps a copy of its original, because that may be a PictureFile, which can be destroyed.
const AtlasSprite& SpriteVariants::Grey(const AtlasSprite& sprite) {
    const auto [found, isNew] = grey.try_emplace(&sprite);
    if (isNew) found->second = {sprite, [sprite](std::size_t level) { return GreyPixels(sprite, level); }};
    return found->second;
}

const AtlasSprite& SpriteVariants::Outline(const AtlasSprite& sprite) {
    const auto [found, isNew] = outlines.try_emplace(&sprite);
    if (isNew) found->second = {OutlineShape(sprite), [sprite](std::size_t level) { return OutlinePixels(sprite, level); }};
    return found->second;
}
