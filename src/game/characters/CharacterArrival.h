// The day on which a helper comes to live with the player: a level, a quest, or both. On whichever island that is, he steps
// up to the lead character and introduces himself. Who is past that day already meets him at the next arrival.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class CharacterArrival : public Component, public IMessageHandle {
public:
    // Called while he is hidden.
    void Await();
    void HandleMessage(const Message& message) override;

private:
    bool IsDue() const;
    void TakeTurn();
    Routine StepUp();

    int level = 0;
    std::string quest;
    std::string dialogId;
    Template fxArrive;
    Sound arriveClip;
    bool isIntroduced = false;
    DESCRIBE(CharacterArrival, Component, level, quest, dialogId, fxArrive, arriveClip)
};
