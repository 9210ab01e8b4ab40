/*
 * Draws a red ball at each position that the die reports, and switches its object off on devices
 * other than the developer's. Bounds and Draw read the same positions and radius, so the balls
 * stay within the bounds.
 */
#include "debug/authoring/DieFlight.h"

#include "game/events/die/DiceRoller.h"
#include "runtime/app/Application.h"
#include "runtime/base/Device.h"

REGISTER(DieFlight)

static constexpr float ballRadius = 0.1f;

void DieFlight::OnFirstFrame() { Object().SetActive(Device::Id() == Application::Setting("developerDevice")); }

Rect DieFlight::Bounds() const {
    const std::vector<Vector3>& places = die->Positions();
    // minmax must not be called on an empty range.
    if (places.empty()) return {};
    const auto [left, right] = std::ranges::minmax(places, {}, &Vector3::x);
    const auto [bottom, top] = std::ranges::minmax(places, {}, &Vector3::y);
    return {left.x - ballRadius, bottom.y - ballRadius, right.x - left.x + 2 * ballRadius, top.y - bottom.y + 2 * ballRadius};
}

void DieFlight::Draw(DrawList& list) const {
    for (const Vector3& place : die->Positions())
        list.AddSprite(*ball, {.position = place}, {-ballRadius, -ballRadius, 2 * ballRadius, 2 * ballRadius}, {1, 0, 0});
}
