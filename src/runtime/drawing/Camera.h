// Shows a part of the world. It draws only the objects of its own scene, so several scenes can be open at once.
#pragma once

#include "runtime/drawing/DrawList.h"
#include "runtime/scene/Component.h"

class Camera : public Component {
public:
    // Returns the active camera tagged "MainCamera", otherwise the first active one.
    static Handle<Camera> Main();
    static const std::vector<Handle<Camera>>& All();  // active ones, in drawing order

    // Half of the visible height, in world units.
    float OrthographicSize() const { return orthographicSize; }
    void SetOrthographicSize(float size) { orthographicSize = size; }

    // Screen points are in pixels from the lower left corner.
    Vector2 WorldToScreen(Vector3 world) const;
    Vector3 ScreenToWorld(Vector2 screen) const;  // with z = 0
    Rect VisibleArea() const;
    // True if the object belongs to the camera's scene. Persistent objects are drawn by the cameras of the active scene.
    bool CanSee(const SceneObject& object) const;
    bool Sees(const Rect& worldArea) const { return VisibleArea().Overlaps(worldArea); }
    bool Sees(Vector3 world) const { return VisibleArea().Contains(world.XY()); }

    // While the zoom does not change, the view moves by whole pixels, so that GroundCache can move the ground as an image.
    View GetView() const;
    Color Background() const { return background; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    float orthographicSize = 3.75f;
    Color background{0, 0, 0, 0};  // transparent: keeps what was drawn before
    mutable View view;             // the last result of GetView
    DESCRIBE(Camera, Component, orthographicSize, background)
};
