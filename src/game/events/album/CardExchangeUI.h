// The star store: doubles are worth stars, and stars buy energy and card packs. A video brings a few stars more.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/events/album/CardExchangeElement.h"

class CardExchangeUI : public Component, public IMessageHandle {
public:
    // Something better than the first offer can be had.
    static bool IsNotiActive();

    void Setup();
    void OnClickStar();
    void OnClickWatchAds();

    void HandleMessage(const Message&) override { UpdateStatus(true); }
    void OnEnabled() override;

private:
    void UpdateStatus(bool updateStar);
    Routine ShowToolTip();

    Handle<Text> starText, adsText;
    std::vector<Handle<CardExchangeElement>> elements;
    Handle<SceneObject> starToolTip, btnAds;
    DESCRIBE(CardExchangeUI, Component, starText, adsText, elements, starToolTip, btnAds, OnClickStar, OnClickWatchAds)
};
