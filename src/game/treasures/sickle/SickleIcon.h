// The golden sickle. It floats near the middle of the screen until the player drags it over the island. It harvests
// everything that it can cut at once, for the usual energy. A press on other UI elements or on a building hides it.
#pragma once

#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Pointer.h"

class Mineral;

class SickleIcon : public Component, public IPointerTarget {
public:
    // Shows the sickle at its rest position.
    void Init(SceneObject& hudButton, std::function<void()> onTurnOff);

    void OnPointerDown() override { isMouseDown = true; }
    void OnFrame() override;
    void OnDisabled() override;

private:
    static constexpr float secondsUntilHint = 3;

    void CheckRaycastResult();
    bool IsPressedElsewhere() const;
    bool IsUnderPointer() const;
    void CountDownToHint();

    void Grab();
    void Sweep();
    void Cut(Handle<Mineral> mineral);
    std::string_view ReasonNotToCut(Handle<Mineral> mineral);  // text key of the reason why it cannot be cut; empty if it can
    void EndDrag();
    void ReturnToRest();

    Handle<SceneObject> invisibleRaycastImage;  // the area where it can be grabbed
    Handle<SceneObject> trail;
    Handle<Puppet> puppet;
    Sound cutClip;
    Template fxCut;

    Handle<SceneObject> button;
    std::function<void()> turnOff;
    bool isMouseDown = false;  // the press started on the sickle, and the pointer has not left it yet
    bool isActive = false;     // being dragged
    double nextCut = 0;        // in game time
    bool lackEnergy = false;
    float passiveTutDelayCountDown = secondsUntilHint;
    Handle<PassiveTutorialObject> tutObject;
    DESCRIBE(SickleIcon, Component, invisibleRaycastImage, trail, puppet, cutClip, fxCut)
};
