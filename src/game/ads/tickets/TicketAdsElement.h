// One offer of tickets: for gems, or for a video, so many times a day.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/ui/Image.h"

class TicketAdsElement : public Component {
public:
    const std::string& Id() const { return ticketAdsData.id; }
    void InitData(const ConfigTicketAds& offer, Handle<SceneObject> flyTarget);
    // Whenever its tab opens.
    void Init();
    void CheckAdsStatus();
    void OnClick();

private:
    void BuyWithGems();
    void WatchVideo();
    void FlyTickets() const;
    Routine Appear();

    Handle<Text> textName, textAdsRemain, textPrice, textQuantity;
    Handle<TimeLeft> textAdsCooldown;
    Handle<Image> icon;
    Handle<SceneObject> panelAds, panelBuy;
    ConfigTicketAds ticketAdsData;
    Handle<SceneObject> propTargetPos;
    DESCRIBE(TicketAdsElement, Component, textName, textAdsRemain, textAdsCooldown, textPrice, textQuantity, icon, panelAds, panelBuy,
             OnClick)
};
