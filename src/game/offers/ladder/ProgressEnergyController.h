// Rules and HUD icon of the energy ladder: a series of steps, free or for gems, which the player takes in order
// within a limited time. It starts when the player has too little energy.
#pragma once

#include "game/offers/OfferIcon.h"

class ProgressEnergyController : public OfferIcon {
public:
    static bool IsRunning();
    static bool CanInit();      // whether a new ladder may start: the cooldown is over, and the player has enough gems
    static void InitContent();  // starts a new ladder and shows it
    static bool IsShowCooldownEnd();
    static void ShowAgain();  // shows the ladder automatically, and starts the cooldown
    static void Count(const std::string& name, int value = 1);

    void OnClick();
    void HandleMessage(const Message& message) override;

private:
    void Begin() override;
    void Refresh() override;
    static void GiveStepsAfterEnd();  // after the end, gives the player the free steps that a paid one has unlocked

    DESCRIBE(ProgressEnergyController, OfferIcon, OnClick)
};
