// All that is seen and heard of a bomb: the ground that it reaches, three seconds of sparks and trembling, the bang.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class Fuse : public Component {
public:
    void ShowReach(int range);  // in cells to each side
    void HideReach() { reach->SetActive(false); }

    // Counts 3, 2, 1, runs `explode` with the bang, and ends when the bomb is seen no more.
    Routine Burn(std::function<void()> explode);
    const Template& FxHit() const { return fxHit; }

private:
    void ShowDigit(int digit);

    Handle<Puppet> puppet;
    Handle<SceneObject> reach;  // as large as one cell
    Handle<SceneObject> sparks;
    Handle<Text> textCountDown;
    Sound explodeClip;  // from the first spark on
    Sound bangClip;
    Template fxBang, fxHit;
    DESCRIBE(Fuse, Component, puppet, reach, sparks, textCountDown, explodeClip, bangClip, fxBang, fxHit)
};
