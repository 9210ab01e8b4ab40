// A board on a post, placed by hand in a scene. It occupies its cell, and a tap raises the event that the scene has bound.
#pragma once

#include "game/island/GridObject.h"
#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/SceneEvent.h"

class NoticeBoard : public GridObject, public ITouchableGridObject {
public:
    const std::string& ID() const override { return Object().name; }
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;

    void OnClick() override;
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }

    void OnFirstFrame() override { Init(cell); }

private:
    Vector2Int cell;
    Handle<SceneObject> avatar;
    SceneEvent onClick;
    DESCRIBE(NoticeBoard, GridObject, cell, avatar, onClick)
};
