// The card of a decoration. The price is an item or a number of ads, and is paid when the decoration is placed.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/buildmenu/cards/MenuCard.h"
#include "game/catalog/island/BuildingData.h"
#include "game/shell/kit/PriceButton.h"

class DecorationElement : public MenuCard {
public:
    void InitData(const DecorationData& decoration);
    void OnClick() override;
    void OnWatchAdsCompleted();

private:
    bool IsOnOffer() const override { return Total() < data.maxQuantity; }
    bool HasPictures() const override { return MenuCard::HasPictures() && iconCost->GetSprite(); }
    void Refresh() override;
    void ShowPrice();
    void ShowAdsStatus();
    int Total() const;  // placed and stored
    bool CostsVideos() const;
    int& WatchedVideos() const;
    static void PayFor(const DecorationData& decoration);

    Handle<Image> iconCost, iconReward;
    Handle<SceneObject> energyPanel;  // shows how much it will give in total
    Handle<PriceButton> btnGems;
    Handle<SceneObject> btnBuy;  // for prices in items other than gems
    Handle<SceneObject> textAdsOwn;
    Handle<ButtonWatchAds> btnAds;
    Handle<Text> textEnergy, textAds;
    DecorationData data;
    DESCRIBE(DecorationElement, MenuCard, iconCost, iconReward, energyPanel, btnGems, btnBuy, textAdsOwn, btnAds, textEnergy, textAds,
             OnWatchAdsCompleted)
};
