// Touch input on the island: tells taps, long presses and drags apart, and does hit tests. Any object can block the input; while
// there is a blocker, the island cannot be scrolled, zoomed or tapped.
#pragma once

#include "runtime/scene/Collider.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/TouchCamera.h"

class TouchInputHelper : public Component, public Singleton<TouchInputHelper> {
public:
    static constexpr int creationOrder = -20;

    // The block ends when `blocker` is unsubscribed or destroyed. `note` tells testers the reason.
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

    // --- The current press, or the last one ---
    static bool IsClick();          // short, without movement
    static bool IsHoldingFinger();  // long, without movement
    static bool IsMovingFinger();

    // --- Hit tests at the pointer ---
    static Vector3 WorldTouchPos();
    // Colliders on the island, frontmost first.
    static std::vector<Handle<Collider>> GetAllRaycastHit(bool skipColliderOnClick = false);
    // UI elements. Empty if the pointer is on the island.
    static std::vector<Handle<SceneObject>> GetRaycastUIHit();

    void OnCreated() override;
    void OnFrame() override;

private:
    void SwitchCamera();

    Handle<TouchCamera> touchCamera;
    std::vector<TouchBlocker> touchBlockers;
    DESCRIBE(TouchInputHelper, Component)
};
