// One step of the intro. It goes on by itself after a while, or when the player wants to.
#pragma once

#include "runtime/sound/AudioSource.h"

class CutSceneController;

class DelayCutScene : public Component {
public:
    // The last step stays; its button also completes the intro.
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
