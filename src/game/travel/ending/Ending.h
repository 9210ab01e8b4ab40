// The end of the story, on the last island: after its closing dialog the view rises to the beacon, fireworks go up to a
// fanfare, and `EndingPanel` says farewell. Who left before that sees it at the next visit; nobody sees it twice.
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

    Handle<SceneObject> fireworks;  // hidden until then; the view goes there
    Sound fanfare;
    float seconds = 7;  // of looking at them
    bool isOver = false;
    DESCRIBE(Ending, Component, fireworks, fanfare, seconds)
};
