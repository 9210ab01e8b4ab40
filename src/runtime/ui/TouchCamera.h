// Lets the player look around the island: dragging moves the view, two fingers or the wheel zoom it.
#pragma once

#include "runtime/drawing/Camera.h"

class TouchCamera : public Component {
public:
    // The rectangle of the world in which the player can move the centre of the view.
    Vector2 BoundaryMin() const { return boundaryMin; }
    Vector2 BoundaryMax() const { return boundaryMax; }
    void SetBoundary(Vector2 min, Vector2 max);
    // For boundaries that are no rectangle: returns the allowed centre that is nearest to the given place.
    void SetNearestPlace(std::function<Vector2(Vector2)> newNearestPlace) { nearestPlace = std::move(newNearestPlace); }

    // Half of the visible height, in world units, so a larger value shows more of the island.
    float Zoom() const;
    void SetZoom(float size);
    // Moves the view there, or as near as the boundary allows.
    void MoveTo(Vector2 place);

    void OnCreated() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    Vector2 PointerFromMiddle() const;
    void Drag();
    void Glide();
    void TurnWheel();

    Handle<Camera> camera;  // default: the one on the same object, or the main camera
    Vector2 boundaryMin{-20, -10};
    Vector2 boundaryMax{20, 10};
    std::function<Vector2(Vector2)> nearestPlace;
    bool dragging = false;
    Vector2 grip;   // the world point under the finger
    Vector2 speed;  // with which the view glides on after a drag
    DESCRIBE(TouchCamera, Component, camera, boundaryMin, boundaryMax, SetZoom)
};
