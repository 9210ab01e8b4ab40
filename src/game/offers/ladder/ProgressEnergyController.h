// The ladder of energy: steps for gems and free ones, to be taken in order, for a while after the player has run out of
// energy. Its rules, and its icon in the HUD.
#pragma once

#include "game/offers/OfferIcon.h"

class ProgressEnergyController : public OfferIcon {
public:
    static bool IsRunning();
    static bool CanInit();
    static void InitContent();  // a new ladder, shown at once
    static bool IsShowCooldownEnd();
    static void ShowAgain();  // by the game; the cooldown begins
    static void Count(const std::string& name, int value = 1);

    void OnClick();
    void HandleMessage(const Message& message) override;

private:
    void Begin() override;
    void Refresh() override;
    static void SettleEnd();  // when the time is up, the free step that a paid one has opened is the player's, too

    DESCRIBE(ProgressEnergyController, OfferIcon, OnClick)
};
