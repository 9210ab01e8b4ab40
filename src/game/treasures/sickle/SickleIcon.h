// The golden sickle. It floats near the middle of the screen until the player grabs it; swept over the island, it
// harvests on the spot whatever it can cut, for the usual energy. A press on other controls or on a building puts it away.
#pragma once

#include "game/shell/hints/PassiveTutorialObject.h"
#include "runtime/animation/Puppet.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Pointer.h"

class Mineral;

class SickleIcon : public Component, public IPointerTarget {
public:
    // Shows it at rest.
    void Init(SceneObject& hudButton, std::function<void()> onTurnOff);

    void OnPointerDown() override { isMouseDown = true; }
    void OnFrame() override;
    void OnDisabled() override;

private:
    static constexpr float secondsUntilHint = 3;

    void CheckRaycastResult();
    bool IsPressedElsewhere() const;
    bool IsUnderPointer() const;
    void WaitForHand();

    void Grab();
    void Sweep();
    void Cut(Handle<Mineral> mineral);
    std::string_view WhyNot(Handle<Mineral> mineral);  // the key of a toast; empty when it can be cut
    void LetGo();
    void ReturnToRest();

    Handle<SceneObject> invisibleRaycastImage;  // where it can be grabbed
    Handle<SceneObject> trail;
    Handle<Puppet> puppet;
    Sound cutClip;
    Template fxCut;

    Handle<SceneObject> button;
    std::function<void()> turnOff;
    bool isMouseDown = false;  // pressed, and not left yet
    bool isActive = false;     // dragged
    double nextCut = 0;        // in game time
    bool lackEnergy = false;
    float passiveTutDelayCountDown = secondsUntilHint;
    Handle<PassiveTutorialObject> tutObject;
    DESCRIBE(SickleIcon, Component, invisibleRaycastImage, trail, puppet, cutClip, fxCut)
};
