// The gardener's signpost at the bridge, which offers to restart an unfinished garden. It disappears two days after the
// garden's time was up.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/Component.h"

class GardenBuyTimeObject : public Component, public ITouchableGridObject {
public:
    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return signpost->Position(); }

    void OnFirstFrame() override { StartRoutine(UpdateSignpostEverySecond()); }

private:
    Routine UpdateSignpostEverySecond();

    Handle<SceneObject> signpost;
    DESCRIBE(GardenBuyTimeObject, Component, signpost)
};
