// The gardener's signpost at the bridge. It is shown for two days after a garden was left unfinished, and offers to restart the garden.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/Component.h"

class GardenBuyTimeObject : public Component, public ITouchableGridObject {
public:
    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return signpost->Position(); }

    void OnFirstFrame() override { StartRoutine(ComeAndGo()); }

private:
    Routine ComeAndGo();

    Handle<SceneObject> signpost;
    DESCRIBE(GardenBuyTimeObject, Component, signpost)
};
