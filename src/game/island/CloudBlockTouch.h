// Catches taps, so that they do not reach the objects behind it.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/Component.h"

class CloudBlockTouch : public Component, public ITouchableGridObject {
public:
    void OnClick() override {}
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return {0, -1000, 0}; }  // in front of everything else

private:
    DESCRIBE(CloudBlockTouch, Component)
};
