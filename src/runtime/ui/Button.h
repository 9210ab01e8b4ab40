// A button. It shrinks a little while it is pressed, and is grey while it cannot be used.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Pointer.h"

class Button : public InterfacePart, public IPointerTarget {
public:
    SceneEvent onClick;

    void SetInteractable(bool on);
    bool IsInteractable() const;  // false also if a group above is locked
    void Click();                 // same as a tap; also for testers' tools
    // True while taps are ignored: if another button was tapped here less than 0.4 seconds ago, this is probably a
    // double tap. A button of the same name, such as the "Claim" of the next row, still accepts it, unless
    // isNewEachTime is set (the next order, the next page, the close button of the next window).
    bool IsResting() const;
    // For costly buttons: also ignores taps for this long after a tap on any button, wherever that was.
    void SetCalmSeconds(float seconds) { calmSeconds = seconds; }
    static bool WasAnyClicked(double withinSeconds);
    // True if the latest press is the second half of a double tap on a button, whatever lies there now.
    static bool IsDoubleTap();
    static void NoteClick(const std::string& name);  // records a tap on an object that is not a button
    void SetDisabledTint(Color tint) { disabledTint = tint, ShowState(); }

    static inline PerRun<Event<Button&>> onAnyClick;  // for the click sound

    void OnPointerDown() override;
    void OnPointerUp() override;
    void OnPointerClick() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowState();

    bool interactable = true;
    Handle<Graphic> graphic;  // turns grey when the button cannot be used; default: the one on the same object
    float calmSeconds = 0;
    bool isNewEachTime = false;
    bool isHasty = false;                        // the current press began while taps were ignored
    Color disabledTint{0.78f, 0.78f, 0.78f, 1};  // multiplies the grey picture; white keeps the normal look
    float pressedScale = 0.94f;
    std::optional<Vector2> normalScale;
    DESCRIBE(Button, InterfacePart, interactable, graphic, calmSeconds, isNewEachTime, disabledTint, pressedScale, onClick, Click)
};
