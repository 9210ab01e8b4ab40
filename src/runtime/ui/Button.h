// A button. It shrinks a little while it is pressed, and is grey while it cannot be used.
//
// Buttons ignore hasty taps, which are probably meant for what was there before:
// - Every button ignores the second half of a double tap: a tap less than 0.3 seconds after the last one, at the same place. It still
//   counts if both taps hit buttons of the same name, such as "Claim" in a list. Set `changesAfterTap` to ignore it in that case, too.
// - `isCostly` is for buttons that take gems, tickets, videos or money. They ignore swipes, taps in the first 0.5 seconds after the button
//   has appeared, and taps less than 0.4 seconds after the last one at the same place, even if that one came too soon after the button had
//   appeared. If the last tap there hit something else, both pauses are 1.5 seconds: the player may go on tapping, and needs time to notice
//   the price. After a tap on a button of the same name, such as "Buy", which brings the next order, the pauses stay short.
// - `secondsToRead` is for buttons that appear by themselves or cover the whole screen, as in dialogs and tutorials. They ignore all taps
//   for this long after they have appeared, unless a tap on a button of the same name has brought them, such as "Next".
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Pointer.h"

class Button : public UIComponent, public IPointerTarget {
public:
    SceneEvent onClick;

    void SetInteractable(bool on);
    bool IsInteractable() const;  // false also if a group above is locked
    void Click();                 // same as a tap; also for testers' tools
    bool IgnoresTaps() const;     // true while a tap would be too hasty
    void SetCostly(bool on) { isCostly = on; }
    static bool WasAnyClicked(double withinSeconds);
    // True if the latest press is the second half of a double tap on a button, whatever lies there now.
    static bool IsDoubleTap();
    // Records a tap on an object that is not a button.
    static void NoteClick(const std::string& name, Vector2 place = Pointer::PressPosition());
    void SetDisabledTint(Color tint) { disabledTint = tint, ShowState(); }

    static inline PerRun<Event<Button&>> onAnyClick;  // for the click sound

    void OnPointerDown() override;
    void OnPointerUp() override;
    void OnPointerClick() override;
    void OnEnabled() override;
    void OnDisabled() override;

protected:
    bool isPressIgnored = false;  // the current press began while taps were ignored

private:
    void ShowState();

    bool interactable = true;
    Handle<Graphic> graphic;  // turns grey when the button cannot be used; default: the one on the same object
    bool isCostly = false;
    bool changesAfterTap = false;  // each tap brings something new here: an order, a page, a window
    float secondsToRead = 0;
    Color disabledTint{0.78f, 0.78f, 0.78f, 1};  // multiplies the grey picture; white keeps the normal look
    float pressedScale = 0.94f;
    std::optional<Vector2> normalScale;
    double appearedAt = 0;  // real seconds
    Vector2 pressThen;      // where the last press was at that time
    // Real seconds. The last press that came too soon after the button had appeared; only set if `isCostly`.
    double ignoredAt = std::numeric_limits<double>::lowest();
    DESCRIBE(Button, UIComponent, interactable, graphic, isCostly, changesAfterTap, secondsToRead, disabledTint, pressedScale, onClick,
             Click)
};
