// What plots, animals and decorations share: the player puts them up and moves them about, they answer taps, and helpers
// walk along their edges. Their pictures are sorted one by one, so that a helper can stand between them.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "game/objects/moving/MoveableObject.h"
#include "runtime/drawing/SpriteRenderer.h"

class FarmObject : public MoveableObject, public ITouchableGridObject {
public:
    const std::string& ID() const override { return id; }
    // Whatever has grown on its cells goes.
    void Init(Vector2Int cell) override;

    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void SetOverlay(bool on) override;
    SceneObject& GetSceneObject() const override { return Object(); }
    SceneObject& Middle() const { return *middle; }
    Vector3 GetRenderPosition() const override { return avatarHolder->Position(); }
    void OnCreated() override { CenterOnArea(); }

protected:
    void CenterOnArea();
    // Of a wait of so many minutes.
    static std::int64_t SecondsLeft(std::int64_t& since, int minutes);
    // False for who lacks the gems. `purpose` is for the books, `kind` for quests.
    static bool PayToFinish(std::int64_t secondsLeft, const std::string& purpose, std::string_view kind);
    static bool HasRoomInStorehouse(std::string_view id);
    // Does nothing while it is shown already.
    void ShowForAWhile(SceneObject& panel, double seconds);

    std::string id;
    Handle<SceneObject> middle;     // all that is seen hangs on it
    Handle<SpriteRenderer> ground;  // lies flat, below whoever stands there
    DESCRIBE(FarmObject, MoveableObject, id, middle, ground)

private:
    RoutineHandle hidePanel;
};
