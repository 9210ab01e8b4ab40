// Swallows taps on what lies beneath it.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/Component.h"

class CloudBlockTouch : public Component, public ITouchableGridObject {
public:
    void OnClick() override {}
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return {0, -1000, 0}; }  // in front of everything

private:
    DESCRIBE(CloudBlockTouch, Component)
};
