// Hands the bot over to the first bridge that can be mended now, or to the way there. Without one the bot is idle.
#pragma once

#include "debug/bot/AutoPlayState.h"

class Bridge;

class AutoPlayUnlockZone : public AutoPlayState {
public:
    void Activate();
    void Tick() override { Machine().BecomeIdle(); }

    // Broken, allowed by level and quest, and beginning in an open zone.
    static std::vector<Handle<Bridge>> BridgesToMend();

private:
    DESCRIBE(AutoPlayUnlockZone, AutoPlayState)
};
