// Button beside the energy counter that offers energy for an ad, for half a minute. By default, it appears whenever an ad is ready; the
// remote configuration can limit it to players with little energy.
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
