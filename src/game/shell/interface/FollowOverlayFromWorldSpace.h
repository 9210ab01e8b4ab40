// Keeps an object in the world at the screen position of a UI object, such as a trail behind a flying icon. No template uses it
// yet.
#pragma once

#include "runtime/scene/Component.h"

class FollowOverlayFromWorldSpace : public Component {
public:
    // `onTargetHidden` runs once, when the target is hidden.
    void SetTarget(Handle<SceneObject> newTarget, std::function<void()> onTargetHidden = {});
    void OnFrame() override;

private:
    void FollowTarget();

    Handle<SceneObject> target;
    std::function<void()> onDeactivate;
    DESCRIBE(FollowOverlayFromWorldSpace, Component, target)
};
