// Shows the player something on the island: moves the view there by itself, comes nearer, scrolls while something is
// dragged to the edge. Looking around by hand is the touch camera's business.
#pragma once

#include "runtime/drawing/Camera.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/TouchCamera.h"

class CameraController : public Component, public Singleton<CameraController> {
public:
    static constexpr int creationOrder = -19;

    Handle<Camera> ActiveCamera() const { return cam; }

    // The island keeps still until the camera has arrived. Where it looks there already, nothing happens.
    void MoveTo(Handle<SceneObject> target, Vector3 offset, float duration);
    void MoveTo(Vector3 position, float duration);
    // Sizes say how much of the island is seen, from a close-up to an overview; a visit begins between the two.
    static constexpr float closeUp = 5, overview = 10;
    void Zoom(float size, float duration);
    float Size() const { return cam->OrthographicSize() / unitsPerSize; }
    // A change that wants an overview. Afterwards the view comes as near as it was, unless the player has zoomed himself.
    void ShowFromAfar(Vector3 place, float flight);
    bool IsShowing() const;  // until the view is back from there
    // One step in a direction, within the island's bounds. Call it in every frame to go on.
    void MoveByDirection(Vector2 newDirection);

    // --- The interface lies on the screen in pixels, from the lower left corner ---
    Vector3 ScreenToOverlay(Vector2 screenPoint) const { return screenPoint; }  // unused so far
    Vector3 WorldToOverlay(Vector3 worldPoint) const { return cam->WorldToScreen(worldPoint); }
    Vector3 OverlayToWorld(Vector2 screenPoint) const { return cam->ScreenToWorld(screenPoint); }

    void OnCreated() override;
    void OnLateFrame() override;

private:
    static constexpr float unitsPerSize = 0.6f;  // of the world, in half of the height that is shown

    void Travel(Vector3 goal, float duration);

    Handle<Camera> cam;
    Handle<TouchCamera> touchCamera;
    bool shouldMove = false;
    Vector2 direction;
    float sizeBefore = overview;
    double showsUntil = 0;
    RoutineHandle arrival;
    DESCRIBE(CameraController, Component, cam)
};
