// Object on the island that can be tapped. TouchGridController decides which one gets the tap if several lie under the pointer.
#pragma once

#include "runtime/scene/SceneObject.h"

class ITouchableGridObject {
public:
    virtual ~ITouchableGridObject() = default;
    virtual void OnClick() = 0;
    virtual SceneObject& GetSceneObject() const = 0;
    // Position of its sprite, which determines which object is in front.
    virtual Vector3 GetRenderPosition() const = 0;
};

// Object that can be selected. At most one object is selected at a time. It is shown with a white outline, if it has one.
class IOutlineGridObject {
public:
    virtual ~IOutlineGridObject() = default;
    virtual void SetOutline([[maybe_unused]] bool active) {}
};
