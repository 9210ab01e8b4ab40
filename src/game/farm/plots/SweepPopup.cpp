/*
 * Opens a tray and turns a drag from it into touches on plots. BeginSweep swaps the tray for the
 * prop, whose active state is what marks a sweep as running. OnFrame then moves the prop and calls
 * Touch along the path until the finger is lifted, and OnClickClose ends the sweep.
 */
#include "game/farm/plots/SweepPopup.h"

#include "game/farm/plots/Farm.h"
#include "game/island/CameraController.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/ui/Canvas.h"

REGISTER(SweepPopup)

void SweepPopup::OpenAt(Handle<Farm> plot) {
    // Resets IsSweeping, because a sweep ends without hiding the prop.
    prop->Object().SetActive(false);
    popup->SetActive(true);
    Open();
    if (plot) CameraController::Instance()->MoveTo(&plot->Object(), {0, 1}, 1);
}

void SweepPopup::BeginSweep() {
    sweptTo = Pointer::PressPosition();  // the finger may have moved far since the press
    prop->Object().SetActive(true);
    prop->Object().SetPosition(Pointer::Position());
    popup->SetActive(false);
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object(), "something is swept across the plots");
}

bool SweepPopup::IsPointerOver(const SceneObject& element) const {
    return std::ranges::any_of(UIElementsAt(Pointer::Position()), [&](const auto& hit) { return hit->IsBelow(element); });
}

void SweepPopup::OnFrame() {
    if (!IsSweeping()) return;
    SweepTo(Pointer::Position());
    if (!Pointer::IsDown()) OnClickClose();
}

// Moves in short steps, so that a fast drag misses no plot.
void SweepPopup::SweepTo(Vector2 point) {
    constexpr float longestStep = 16;  // pixels
    const Vector2 from = std::exchange(sweptTo, point);
    // A move of 40 pixels gives 1 + 2 = 3 steps of about 13 pixels. A finger at rest still gives
    // one step, so the plot under it is touched again every frame.
    const int steps = 1 + int((point - from).Length() / longestStep);
    prop->Object().SetPosition(point);
    for (int step = 1; step <= steps; ++step) {
        const Vector3 place = CameraController::Instance()->OverlayToWorld(from + (point - from) * (float(step) / float(steps)));
        for (const Handle<Collider>& hit : Collider::At(place.XY()))
            if (const Handle<Farm> plot = hit ? hit->Object().GetInParents<Farm>() : Handle<Farm>()) Touch(*plot);
    }
}

void SweepPopup::OnClickClose() {
    // The tray is already hidden, so there is nothing to animate.
    if (IsSweeping()) Object().SetActive(false);
    else RunTweenClosePopup();
}

void SweepPopup::OnDisabled() {
    if (TouchInputHelper::HasInstance()) TouchInputHelper::Instance()->UnsubscribeTouchBlocker(Object());
}
