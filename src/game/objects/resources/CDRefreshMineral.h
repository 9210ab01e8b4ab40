// A place where something grows again, such as mushrooms: a clock above it counts down, and who does not want to wait
// pays with gems. The last half minute is free.
#pragma once

#include "game/objects/Countdown.h"
#include "game/objects/resources/Mineral.h"

class CDRefreshMineral : public Component {
public:
    void OnClick();  // asks before gems are spent
    void OnClickUseGem();
    void ForceComplete();
    void OnEnabled() override;

private:
    std::int64_t SecondsLeft() const;
    Routine CountDown();
    void RefreshResource();

    Handle<Mineral> mineral;
    Handle<Countdown> countDownPanel;
    Sound finishGemClip;
    Record<ResourceState> resourceState;
    DESCRIBE(CDRefreshMineral, Component, mineral, countDownPanel, finishGemClip, OnClick, OnClickUseGem)
};
