// The star store: duplicates of cards are worth stars, with which the player buys energy and card packs. Watching an ad gives some stars.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/events/album/CardExchangeElement.h"

class CardExchangeUI : public Component, public IMessageHandle {
public:
    // Returns whether the player can pay for any offer except the first one.
    static bool IsNotiActive();

    void Setup();
    void OnClickStar();
    void OnClickWatchAds();

    void HandleMessage(const Message&) override { UpdateStatus(true); }
    void OnEnabled() override;

private:
    void UpdateStatus(bool updateStar);

    Handle<Text> starText, adsText;
    std::vector<Handle<CardExchangeElement>> elements;
    Handle<SceneObject> starToolTip, btnAds;
    DESCRIBE(CardExchangeUI, Component, starText, adsText, elements, starToolTip, btnAds, OnClickStar, OnClickWatchAds)
};
