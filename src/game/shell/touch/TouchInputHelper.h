// The player's finger on the island: is it a tap, a long press or a drag, and what lies under it. Whoever needs the island
// to keep still blocks it; while any blocker exists it can neither be moved nor zoomed nor tapped.
#pragma once

#include "runtime/scene/Collider.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/TouchCamera.h"

class TouchInputHelper : public Component, public Singleton<TouchInputHelper> {
public:
    static constexpr int creationOrder = -20;

    // A blocker ends with its object, at the latest. The note is for testers.
    void SubscribeTouchBlocker(SceneObject& blocker, std::string note = "");
    void UnsubscribeTouchBlocker(const SceneObject& blocker);
    void ReleaseAllTouchBlockers();
    bool IsBlocked() const { return !touchBlockers.empty(); }
    struct TouchBlocker {
        Handle<SceneObject> object;
        std::string note;
    };
    const std::vector<TouchBlocker>& TouchBlockers() const { return touchBlockers; }
    Handle<TouchCamera> GetTouchCamera() const { return touchCamera; }

    // --- The press that is under way, or the last one ---
    static bool IsClick();          // short, and still where it began
    static bool IsHoldingFinger();  // longer, and still there
    static bool IsMovingFinger();

    // --- What lies under the pointer ---
    static Vector3 WorldTouchPos();
    // On the island, in front first.
    static std::vector<Handle<Collider>> GetAllRaycastHit(bool skipColliderOnClick = false);
    // Of the interface. Empty: the finger is on the island.
    static std::vector<Handle<SceneObject>> GetRaycastUIHit();

    void OnCreated() override;
    void OnFrame() override;

private:
    void SwitchCamera();

    Handle<TouchCamera> touchCamera;
    std::vector<TouchBlocker> touchBlockers;
    DESCRIBE(TouchInputHelper, Component)
};
