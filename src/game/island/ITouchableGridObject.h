// Something on the island that answers a tap. Of several under the finger, the one that stands in front does.
#pragma once

#include "runtime/scene/SceneObject.h"

class ITouchableGridObject {
public:
    virtual ~ITouchableGridObject() = default;
    virtual void OnClick() = 0;
    virtual SceneObject& GetSceneObject() const = 0;
    // Where its picture stands: that decides who is in front.
    virtual Vector3 GetRenderPosition() const = 0;
};

// Something that can be chosen. On an island one thing is, at most, and gets a white rim if it has one.
class IOutlineGridObject {
public:
    virtual ~IOutlineGridObject() = default;
    virtual void SetOutline([[maybe_unused]] bool active) {}
};
