// One ticket offer in TabTicketAds. It costs gems or, a limited number of times per day, a video.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/shell/kit/TimeLeft.h"
#include "runtime/ui/Image.h"

class TicketAdsElement : public Component {
public:
    const std::string& Id() const { return ticketAdsData.id; }
    void InitData(const ConfigTicketAds& offer, Handle<SceneObject> flyTarget);
    // Called whenever the tab opens.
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
