// The effects of a bomb: its range on the ground, a countdown of three seconds, and the explosion.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class Fuse : public Component {
public:
    void ShowReach(int range);  // in cells to each side
    void HideReach() { reach->SetActive(false); }

    // Counts 3, 2, 1 and then calls `explode`. Ends when the bomb has disappeared.
    Routine Burn(std::function<void()> explode);
    const Template& FxHit() const { return fxHit; }

private:
    void ShowDigit(int digit);

    Handle<Puppet> puppet;
    Handle<SceneObject> reach;  // has the size of one cell
    Handle<SceneObject> sparks;
    Handle<Text> textCountDown;
    Sound explodeClip;  // starts with the countdown
    Sound bangClip;
    Template fxBang, fxHit;
    DESCRIBE(Fuse, Component, puppet, reach, sparks, textCountDown, explodeClip, bangClip, fxBang, fxHit)
};
