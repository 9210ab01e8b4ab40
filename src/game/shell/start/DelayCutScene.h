// One step of the intro. The next step follows after `delay` seconds, or when the player taps.
#pragma once

#include "runtime/sound/AudioSource.h"

class CutSceneController;

class DelayCutScene : public Component {
public:
    // Shows the next step. The last step stays visible; its button also calls CutSceneController::Complete.
    void OnClickNext();
    void StopSFX();
    void OnEnabled() override;

private:
    Routine ChangeState();

    float delay = 4;
    Sound cutSceneSFX;
    Handle<AudioSource> SoundPlayer;
    Handle<CutSceneController> cutSceneController;
    DESCRIBE(DelayCutScene, Component, delay, cutSceneSFX, OnClickNext, StopSFX)
};
