// Beside the energy counter: when the player runs low, a video for some energy is offered for half a minute.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class EnergyAdButton : public Component, public IMessageHandle {
public:
    void OnCompleteWatchAds();

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void OfferIfReady();
    Routine ShowAdsButton();

    Handle<ButtonWatchAds> btnAds;
    Handle<Image> adsCooldown;
    Handle<Text> textReward;
    RoutineHandle showAdsRoutine;
    DESCRIBE(EnergyAdButton, Component, btnAds, adsCooldown, textReward, OnCompleteWatchAds)
};
