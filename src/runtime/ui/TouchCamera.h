// The player looks around the island: drags it with a finger or the mouse, and comes nearer with two fingers or the wheel.
// While it is switched off, neither does anything.
#pragma once

#include "runtime/drawing/Camera.h"

class TouchCamera : public Component {
public:
    // The middle of the view never leaves this rectangle of the world.
    Vector2 BoundaryMin() const { return boundaryMin; }
    Vector2 BoundaryMax() const { return boundaryMax; }
    void SetBoundary(Vector2 min, Vector2 max);
    // For lands that are no rectangle: the place nearest to the given one that the middle of the view may have.
    void SetNearestPlace(std::function<Vector2(Vector2)> newNearestPlace) { nearestPlace = std::move(newNearestPlace); }

    // Half of the height that is shown, in world units.
    float Zoom() const;
    void SetZoom(float size);
    // As near to it as the boundary allows.
    void MoveTo(Vector2 place);

    void OnCreated() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    Vector2 PointerFromMiddle() const;
    void Drag();
    void Glide();
    void TurnWheel();

    Handle<Camera> camera;  // the one on its own object, or the main one
    Vector2 boundaryMin{-20, -10};
    Vector2 boundaryMax{20, 10};
    std::function<Vector2(Vector2)> nearestPlace;
    float nearest = 2.2f;  // zoom
    float furthest = 7;
    bool dragging = false;
    Vector2 grip;   // the point of the world under the finger
    Vector2 speed;  // with which it glides on when let go
    DESCRIBE(TouchCamera, Component, camera, boundaryMin, boundaryMax, nearest, furthest, SetZoom)
};
