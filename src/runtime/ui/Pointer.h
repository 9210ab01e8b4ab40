// Pointer input (mouse or first finger) and keyboard input.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Math.h"
#include "runtime/base/Run.h"
#include "runtime/scene/SceneObject.h"

// Interface of components that react to the pointer. Calls go to the frontmost object under the pointer or, if it has
// no such component, to its nearest ancestor that has one. UI elements cover the world behind them.
class IPointerTarget {
public:
    virtual ~IPointerTarget() = default;
    virtual void OnPointerDown() {}
    virtual void OnPointerUp() {}     // sent to the pressed target, wherever the pointer is now
    virtual void OnPointerClick() {}  // pressed and released on the same target, without a drag in between
    virtual void OnPointerEnter() {}
    virtual void OnPointerExit() {}

    // True if the component wants drags. It gets them even if the drag starts on a button inside it.
    virtual bool TakesDrags() const { return false; }
    virtual float DragThreshold() const;  // pixels that the pointer must move before a press becomes a drag
    // True while a press on this component, or on a button inside it, does nothing. Drags still reach it.
    virtual bool IgnoresPresses() const { return false; }
    virtual void OnDragBegin() {}
    virtual void OnDrag([[maybe_unused]] Vector2 pixels) {}  // movement since the last call
};

class Pointer {
public:
    static constexpr float dragThreshold = 10;  // pixels; a tap may move this far without becoming a drag

    // In pixels from the lower left corner of the screen.
    static Vector2 Position();
    static bool IsDown();
    static bool WasPressed();  // in this frame
    static bool WasReleased();
    static bool WasCancelled();  // the press was ended by Cancel, not by the player
    static float Wheel();        // notches since the last frame, up is positive; pinching counts as well
    static Vector2 PressPosition();
    // Duration of the current or last press in game time, from the first to the last frame with the pointer down. This
    // is never longer than the real press, so a short tap stays a tap at a low frame rate.
    static double PressSeconds();
    static double SecondsSinceTouch();  // in real time; 0 while the pointer is down

    // Returns the frontmost target at a point, in the UI or in the world; empty if there is none.
    static Handle<IPointerTarget> TargetAt(Vector2 position);

    // Input from the device or a script. Presses and releases within one frame are spread over several, so that none is missed.
    static void Move(Vector2 position);
    static void Press();
    static void Release();
    static void Cancel();  // ends the press without a click, for when the release will not be reported
    static void Turn(float wheel);
};

class Keyboard {
public:
    enum class Key { Backspace, Delete, Left, Right, Home, End, Enter, Escape };
    static inline PerRun<Event<const std::string&>> onText;
    static inline PerRun<Event<Key>> onKey;
};
