/*
 * Converts the target's screen position to a world position each frame until the target is hidden
 * or destroyed. Destruction ends the following without the callback.
 */
#include "game/shell/interface/FollowOverlayFromWorldSpace.h"

#include "runtime/drawing/Camera.h"

REGISTER(FollowOverlayFromWorldSpace)

void FollowOverlayFromWorldSpace::SetTarget(Handle<SceneObject> newTarget, std::function<void()> onTargetHidden) {
    target = newTarget;
    onDeactivate = std::move(onTargetHidden);
    // Moves at once instead of waiting for the next frame; the new target must exist.
    FollowTarget();
}

void FollowOverlayFromWorldSpace::FollowTarget() { Object().SetPosition(Camera::Main()->ScreenToWorld(target->Position().XY())); }

void FollowOverlayFromWorldSpace::OnFrame() {
    if (!target) return;
    if (target->IsActive()) return FollowTarget();
    target = nullptr;
    // The callback is taken out before it runs, so it can set a new target and callback itself.
    if (const auto action = std::exchange(onDeactivate, nullptr)) action();
}
