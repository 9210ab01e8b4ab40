// The mouse or the first finger, and what it does to the interface and to things in the world.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Math.h"
#include "runtime/base/Run.h"
#include "runtime/scene/SceneObject.h"

// A component that answers the pointer. The frontmost element under it decides: the first object from there upwards
// that has such a component gets the calls. Elements of the interface cover what lies in the world.
class IPointerTarget {
public:
    virtual ~IPointerTarget() = default;
    virtual void OnPointerDown() {}
    virtual void OnPointerUp() {}     // for whoever was pressed, wherever the pointer is now
    virtual void OnPointerClick() {}  // pressed and released on the same target, without a drag in between
    virtual void OnPointerEnter() {}
    virtual void OnPointerExit() {}

    // Who takes drags gets them also when a button inside was pressed first.
    virtual bool TakesDrags() const { return false; }
    virtual bool IsGliding() const { return false; }  // then a press only stops it, and nothing inside is pressed
    virtual void OnDragBegin() {}
    virtual void OnDrag([[maybe_unused]] Vector2 pixels) {}  // moved since the last call
    virtual void OnDragEnd() {}
};

class Pointer {
public:
    static constexpr float dragThreshold = 10;  // pixels; a hand that only taps is not quite steady

    // In pixels from the lower left corner of the screen.
    static Vector2 Position();
    static bool IsDown();
    static bool WasPressed();  // in this frame
    static bool WasReleased();
    static bool WasCancelled();  // released, but not by the player
    static float Wheel();        // turns since the last frame, up is positive; a pinch counts as turns, too
    static Vector2 PressPosition();
    // How long the press lasts, or the last one did, in game time: from the first picture with the pointer down to the last one.
    // That is never more than it really was, so a short tap stays one on a slow machine.
    static double PressSeconds();
    static double SecondsSinceTouch();  // real ones; none while it is down

    // The frontmost target at a point, of the interface or of the world; empty when there is none.
    static Handle<IPointerTarget> TargetAt(Vector2 position);

    // From the device or a script. What happens within one frame is spread over several, so that nothing is missed.
    static void Move(Vector2 position);
    static void Press();
    static void Release();
    static void Cancel();  // nobody will tell when the finger is lifted: the press ends here, without a click
    static void Turn(float wheel);
};

class Keyboard {
public:
    enum class Key { Backspace, Delete, Left, Right, Home, End, Enter, Escape };
    static inline PerRun<Event<const std::string&>> onText;
    static inline PerRun<Event<Key>> onKey;
};
