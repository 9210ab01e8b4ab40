// Base of plots, animals and decorations: the player places and moves them, they can be tapped, and helpers walk
// along their edges. Their sprites are sorted one by one, so that a helper can stand between them.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "game/objects/moving/MoveableObject.h"
#include "runtime/drawing/SpriteRenderer.h"

class FarmObject : public MoveableObject, public ITouchableGridObject {
public:
    const std::string& ID() const override { return id; }
    // Also removes the resources that have grown on its cells.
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
    // Returns the seconds left of a wait. A start time in the future is set to now.
    static std::int64_t SecondsLeft(std::int64_t& since, int minutes);
    // Returns false if the player has too few gems. `purpose` is logged, `kind` is reported to quests.
    static bool PayToFinish(std::int64_t secondsLeft, const std::string& purpose, std::string_view kind);
    static bool HasRoomInStorehouse(std::string_view id);
    // Does nothing while the panel is already shown.
    void ShowForAWhile(SceneObject& panel, double seconds);

    std::string id;
    Handle<SceneObject> middle;     // parent of everything that is visible
    Handle<SpriteRenderer> ground;  // flat, drawn below anyone who stands there
    DESCRIBE(FarmObject, MoveableObject, id, middle, ground)

private:
    RoutineHandle hidePanel;
};
