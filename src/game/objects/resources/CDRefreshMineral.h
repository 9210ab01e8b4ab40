// Place where a resource such as mushrooms grows again. Shows a countdown, which the player can end for gems; the last 30 seconds are
// free.
#pragma once

#include "game/objects/Countdown.h"
#include "game/objects/resources/Mineral.h"

class CDRefreshMineral : public Component {
public:
    void OnClick();        // asks for confirmation before gems are spent
    void OnClickUseGem();  // spends gems without asking; unused so far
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
