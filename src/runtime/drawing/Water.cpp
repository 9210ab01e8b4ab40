#include "runtime/drawing/Water.h"

#include <numbers>

#include "runtime/base/Clock.h"

REGISTER(Water)

namespace {
// Returns a number between 0 and 1, always the same one for the same arguments.
float Chance(int x, int y, std::uint32_t what) {
    std::uint32_t bits = std::uint32_t(x) * 0x9E3779B1u ^ std::uint32_t(y) * 0x85EBCA77u ^ what * 0xC2B2AE3Du;
    bits = (bits ^ bits >> 15) * 0x2C1B3C6Du;
    bits = (bits ^ bits >> 12) * 0x297A2D39u;
    return float((bits ^ bits >> 15) >> 8) / float(1 << 24);
}
}

Rect Water::Bounds() const {
    constexpr float endless = 1e6f;
    return {-endless, -endless, 2 * endless, 2 * endless};
}

void Water::Draw(DrawList& list) const {
    const Rect visible = list.VisibleArea();
    list.AddBackground(color);
    if (!wave) return;
    // One wave in each field of a wide grid, at another place each time it appears.
    constexpr Vector2 field{1.5f, 0.75f};
    const Rect shape = wave.WorldRect();
    for (int y = int(std::floor(visible.y / field.y)) - 1; float(y) * field.y < visible.Top() + field.y; ++y)
        for (int x = int(std::floor(visible.x / field.x)) - 1; float(x) * field.x < visible.Right() + field.x; ++x) {
            const double turns = Clock::GameSeconds() / waveSeconds + double(Chance(x, y, 0));
            const auto coming = std::uint32_t(turns) + 1;
            const float t = float(turns - std::floor(turns));
            const float strength = std::min(1.0f, 2 * std::sin(t * std::numbers::pi_v<float>));
            const Vector2 at{(float(x) + Chance(x, y, 2 * coming) + t * 0.12f) * field.x,
                             (float(y) + Chance(x, y, 2 * coming + 1)) * field.y};
            const float rise = 0.4f + 0.6f * strength;  // the wave grows and flattens
            list.AddSprite(*wave, {1, 0, 0, rise, Vector3(at)}, shape, waveColor * Color{1, 1, 1, strength});
        }
}
