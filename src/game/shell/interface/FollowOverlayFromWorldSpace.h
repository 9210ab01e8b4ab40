// Something in the world that keeps to a place of the interface, as a trail behind a flying icon would. The game's own rewards
// fly over the interface, trail and all, so no template has it yet.
#pragma once

#include "runtime/scene/Component.h"

class FollowOverlayFromWorldSpace : public Component {
public:
    // `onDeactivate` runs once, when the target is hidden.
    void SetTarget(Handle<SceneObject> newTarget, std::function<void()> onTargetHidden = {});
    void OnFrame() override;

private:
    void FollowTarget();

    Handle<SceneObject> target;
    std::function<void()> onDeactivate;
    DESCRIBE(FollowOverlayFromWorldSpace, Component, target)
};
