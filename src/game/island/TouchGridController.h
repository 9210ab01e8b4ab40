// Handles taps on the island: finds the tapped object and calls its OnClick. A tap is a short press without movement.
//
// Normally the frontmost object gets the tap, but helpers get it only where nothing else can be tapped. Exceptions: the target of the find
// arrow gets it even behind other objects, and so does the selected object if the last tap has already reached it there.
#pragma once

#include "game/island/ITouchableGridObject.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Collider.h"

class TouchGridController : public Component {
public:
    // --- The selected object. It is outlined; there is at most one ---
    static Handle<IOutlineGridObject> LatestClickedObject() { return *latestClickedObject; }
    static void Select(Handle<IOutlineGridObject> object);
    static void Deselect(Handle<IOutlineGridObject> object);  // deselects the object if it is the selected one

    // Sets the target of the find arrow.
    static void PointAt(Handle<ITouchableGridObject> object) { *pointedAt = object; }

    // The object that a tap at this world position would reach.
    static Handle<ITouchableGridObject> FrontmostAt(Vector2 place);

    // Objects with smaller values are in front.
    static float RenderOrder(Vector3 point) { return point.y - 0.01f * point.x; }

    void OnFrame() override;

private:
    void ChoosePressed();
    void ClickIfReleasedThere();

    static inline PerRun<Handle<IOutlineGridObject>> latestClickedObject;
    static inline PerRun<Handle<ITouchableGridObject>> pointedAt;
    Handle<Collider> latestClickCollider;
    Handle<ITouchableGridObject> lastTappedBehind;  // the object that the last tap has reached behind others
    bool startedOnInterface = false;
    DESCRIBE(TouchGridController, Component)
};
