// Something in the world that keeps to a place of the interface, such as a reward that flies into the energy bar.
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
