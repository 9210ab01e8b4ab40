// The end of the story, on the last island. After the closing dialog, the camera moves to the beacon, fireworks and a
// fanfare play, and the `EndingPanel` opens. This is shown once; if the player leaves too early, at the next visit.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class Ending : public Component, public IMessageHandle {
public:
    void OnEnabled() override;
    void HandleMessage(const Message& message) override;

private:
    Routine Celebrate();

    Handle<SceneObject> fireworks;  // inactive until then; the camera moves there
    Sound fanfare;
    float seconds = 7;  // duration of the fireworks
    bool isOver = false;
    DESCRIBE(Ending, Component, fireworks, fanfare, seconds)
};
