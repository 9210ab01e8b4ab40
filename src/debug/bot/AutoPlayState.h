// The base class of the bot's states. An activated state does one step at each tick, comparable to one tap of a player, until it makes the
// bot idle or activates another state. It is never resumed.
#pragma once

#include "debug/bot/AutoPlayController.h"

class AutoPlayState : public Component {
public:
    virtual void Tick() = 0;

protected:
    AutoPlayController& Machine() const { return *Object().GetInParents<AutoPlayController>(); }
    // Closes the popups of the previous task, makes this the current state and starts ticking.
    void Activate();
    void TakeOver();
    void StartTicking();  // stops the previous loop, if any
    void Finish();

    DESCRIBE(AutoPlayState, Component)

private:
    Routine LoopPlay();

    RoutineHandle loop;
};
