// Controls the island's camera from code: moves to an object, zooms, and scrolls while the player drags an object to the edge of the
// screen. TouchCamera handles scrolling and zooming by the player.
#pragma once

#include "runtime/drawing/Camera.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/TouchCamera.h"

class CameraController : public Component, public Singleton<CameraController> {
public:
    static constexpr int creationOrder = -19;

    Handle<Camera> ActiveCamera() const { return cam; }

    // Touches on the island are blocked until the camera has arrived. Does nothing if the camera is already there.
    void MoveTo(Handle<SceneObject> target, Vector3 offset, float duration);
    void MoveTo(Vector3 position, float duration);
    // `size` determines how much of the island is visible. An island opens with a size between these two.
    static constexpr float closeUp = 5, overview = 10;
    void Zoom(float size, float duration);
    float Size() const { return cam->OrthographicSize() / unitsPerSize; }
    // Shows a change on the island: moves there in `flight` seconds and zooms out. Five seconds later it zooms back in, unless the player
    // has changed the zoom.
    void ShowFromAfar(Vector3 place, float flight);
    bool IsShowing() const;  // until the camera has zoomed back in
    // Moves one step in a direction, within the island's bounds. Call it every frame to keep moving.
    void MoveByDirection(Vector2 newDirection);

    // --- Converting to UI positions, which are in pixels from the lower left corner of the screen ---
    Vector3 ScreenToOverlay(Vector2 screenPoint) const { return screenPoint; }  // unused so far
    Vector3 WorldToOverlay(Vector3 worldPoint) const { return cam->WorldToScreen(worldPoint); }
    Vector3 OverlayToWorld(Vector2 screenPoint) const { return cam->ScreenToWorld(screenPoint); }

    void OnCreated() override;
    void OnLateFrame() override;

private:
    static constexpr float unitsPerSize = 0.6f;  // half of the visible height at size 1, in world units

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
