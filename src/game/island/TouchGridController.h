// Taps on the island: finds the thing that is meant and tells it, when the finger is lifted at once and on the same spot.
//
// The frontmost one under the finger is meant. But what the find arrow points at is reached past all that stands before it, and
// what the player has chosen past helpers who come by, and past whatever his last tap has gone past, too.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Collider.h"

class TouchGridController : public Component {
public:
    // --- What the player has chosen: one thing at most, outlined ---
    static Handle<IOutlineGridObject> LatestClickedObject() { return *latestClickedObject; }
    static void Choose(Handle<IOutlineGridObject> object);
    static void Forget(Handle<IOutlineGridObject> object);  // if it is that one: its price is gone, or it leaves

    // For the find arrow.
    static void PointAt(Handle<ITouchableGridObject> object) { *pointedAt = object; }

    // What a tap there would reach; a place in the world.
    static Handle<ITouchableGridObject> FrontmostAt(Vector2 place);

    // The smaller, the nearer to the player.
    static float RenderOrder(Vector3 point) { return point.y - 0.01f * point.x; }

    void OnFrame() override;

private:
    void ChoosePressed();
    void ClickIfReleasedThere();

    static inline PerRun<Handle<IOutlineGridObject>> latestClickedObject;
    static inline PerRun<Handle<ITouchableGridObject>> pointedAt;
    Handle<Collider> latestClickCollider;
    Handle<ITouchableGridObject> reachedBehind;  // by the last tap, past more than helpers
    bool startedOnInterface = false;
    DESCRIBE(TouchGridController, Component)
};
