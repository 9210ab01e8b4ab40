// Clicks through level-ups, dialogs and tutorials, and taps the card that a tutorial step waits for.
#pragma once

#include "debug/bot/AutoPlayState.h"

class AutoPlayTut : public AutoPlayState {
public:
    void Activate();
    void Tick() override;
    void OnEnabled() override;

private:
    static void ReadOn();
    static bool ClickOnward();
    static void TapCardOfLesson();

    DESCRIBE(AutoPlayTut, AutoPlayState)
};
