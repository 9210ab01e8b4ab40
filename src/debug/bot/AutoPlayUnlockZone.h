// Lets the bot repair the first bridge that can be repaired now, or clear the way to it. If there is none, the bot becomes idle.
#pragma once

#include "debug/bot/AutoPlayState.h"

class Bridge;

class AutoPlayUnlockZone : public AutoPlayState {
public:
    void Activate();
    void Tick() override { Machine().BecomeIdle(); }

    // Broken bridges that start in an open zone, and for which the player has the level and the quest.
    static std::vector<Handle<Bridge>> BridgesToMend();

private:
    DESCRIBE(AutoPlayUnlockZone, AutoPlayState)
};
