// Something to press. It gives a little under the finger and is grey while it cannot be used.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Pointer.h"

class Button : public InterfacePart, public IPointerTarget {
public:
    SceneEvent onClick;

    void SetInteractable(bool on);
    bool IsInteractable() const;  // itself and all groups above
    void Click();                 // as if pressed, also by testers' tools
    // It takes no tap now: another button was tapped there a moment ago, and a double tap means only that one. The next "Claim" of
    // a list, which has the same name, is meant, but not what is new each time: an order, a page, the cross of the next window.
    bool IsResting() const;
    // For what is dear: it also rests so long after any button's tap, wherever that was.
    void SetCalmSeconds(float seconds) { calmSeconds = seconds; }
    static bool WasAnyClicked(double withinSeconds);
    // Whether the latest press is the other half of a double tap on a button, whatever lies there now.
    static bool IsDoubleTap();
    static void NoteClick(const std::string& name);  // for what takes a tap without being a button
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
    Handle<Graphic> graphic;  // turns grey when it cannot be used; else the one on the same object
    float calmSeconds = 0;
    bool isNewEachTime = false;
    bool isHasty = false;                        // the tap that is under way began too soon
    Color disabledTint{0.78f, 0.78f, 0.78f, 1};  // on the grey; with white, it looks as ever
    float pressedScale = 0.94f;
    std::optional<Vector2> normalScale;
    DESCRIBE(Button, InterfacePart, interactable, graphic, calmSeconds, isNewEachTime, disabledTint, pressedScale, onClick, Click)
};
