// One kind of the bot's work. Once it is activated it does one step at each tick, as a player does one thing at each tap,
// until it makes the bot idle or hands it over to another state. It is never resumed.
#pragma once

#include "debug/bot/AutoPlayController.h"

class AutoPlayState : public Component {
public:
    virtual void Tick() = 0;

protected:
    AutoPlayController& Machine() const { return *Object().GetInParents<AutoPlayController>(); }
    // Closes the popups of the task before, and takes the bot over.
    void Activate();
    void TakeOver();
    void StartTicking();  // in place of the loop that is running
    void Finish();

    DESCRIBE(AutoPlayState, Component)

private:
    Routine LoopPlay();

    RoutineHandle loop;
};
