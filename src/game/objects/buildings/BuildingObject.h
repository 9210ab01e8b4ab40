// A house, store or workshop. It shows what its saved level looks like; level 0 is the place where it will be built.
#pragma once

#include "game/island/GridObject.h"
#include "game/island/ITouchableGridObject.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/sound/Sound.h"

class BuildingObject : public GridObject, public ITouchableGridObject {
public:
    const std::string& ID() const override { return id; }
    int Level() const;

    // Puts it on its cell, in place of whatever grows there.
    void Init(Vector2Int cell) override;
    // Shows the looks of a level.
    void ActivateSkin(int level);

    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return avatar->Object().Position(); }

    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;

private:
    std::string id;
    Handle<SpriteRenderer> avatar;  // pictures `Gameplay/<id>x<level>.png`
    Sound clickClip;
    DESCRIBE(BuildingObject, GridObject, id, avatar, clickClip)
};
