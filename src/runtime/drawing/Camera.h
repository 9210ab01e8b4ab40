// An eye on a scene. It sees only the objects of its own scene, so that scenes can lie side by side. Several cameras
// paint one over the other, the deeper one first.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

class Camera : public Component {
public:
    // The active one tagged "MainCamera", else the first active one.
    static Handle<Camera> Main();
    static const std::vector<Handle<Camera>>& All();  // active ones, in the order in which they paint

    // Half of the height that it shows, in world units.
    float OrthographicSize() const { return orthographicSize; }
    void SetOrthographicSize(float size) { orthographicSize = size; }
    int Depth() const { return depth; }

    // Points of the screen are pixels from the lower left corner.
    Vector2 WorldToScreen(Vector3 world) const;
    Vector3 ScreenToWorld(Vector2 screen) const;  // with z = 0
    // (0, 0) is the lower left corner of what it shows, (1, 1) the upper right one.
    Vector2 WorldToViewport(Vector3 world) const;
    Rect VisibleArea() const;
    // Whether the object's scene is the camera's. What outlives scenes is seen by the active scene's cameras.
    bool CanSee(const SceneObject& object) const;
    bool Sees(const Rect& worldArea) const { return VisibleArea().Overlaps(worldArea); }
    bool Sees(Vector3 world) const { return VisibleArea().Contains(world.XY()); }

    // As long as it comes no closer and goes no further away, it moves by whole pixels, so that the ground can move as it is painted.
    View GetView() const;
    Color Background() const { return background; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    float orthographicSize = 3.75f;
    int depth = 0;
    Color background{0, 0, 0, 0};  // clear: what was painted before stays
    mutable View view;             // the last one
    DESCRIBE(Camera, Component, orthographicSize, depth, background)
};
