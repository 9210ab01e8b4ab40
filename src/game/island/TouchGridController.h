// Taps on the island: finds the frontmost thing under the finger and tells it, when the finger is lifted at once and on
// the same spot.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Collider.h"

class TouchGridController : public Component {
public:
    // --- What the player has chosen: one thing at most, outlined ---
    static Handle<IOutlineGridObject> LatestClickedObject() { return *latestClickedObject; }
    static void Choose(Handle<IOutlineGridObject> object);
    static void Forget(Handle<IOutlineGridObject> object);  // if it is that one: it leaves

    // What the player is being shown gets the tap, whatever stands in front of it.
    static void Prefer(Handle<ITouchableGridObject> object) { *preferred = object; }
    static void StopPreferring(Handle<ITouchableGridObject> object) {  // if it is still that one
        if (*preferred == object) *preferred = {};
    }

    // What a tap there would reach; a place in the world.
    static Handle<ITouchableGridObject> FrontmostAt(Vector2 place);

    // The smaller, the nearer to the player.
    static float RenderOrder(Vector3 point) { return point.y - 0.01f * point.x; }

    void OnFrame() override;

private:
    void ChoosePressed();
    void ClickIfReleasedThere() const;

    static inline PerRun<Handle<IOutlineGridObject>> latestClickedObject;
    static inline PerRun<Handle<ITouchableGridObject>> preferred;
    Handle<Collider> latestClickCollider;
    bool startedOnInterface = false;
    DESCRIBE(TouchGridController, Component)
};
