// The sale in the album's popup: a button with the remaining time, and a panel with three packs for money or for ads.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/events/album/AlbumSale.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/store/CustomPack.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"

// One pack of the sale. Template: album/SalePack.
class SaleCardPack : public Component {
public:
    void Show(const AlbumSale& sale, int number);

private:
    Template cell;
    Handle<Image> picture;  // picture of the pack's first item
    Handle<SceneObject> contents;
    Handle<CustomPack> btnBuy;
    Handle<ButtonWatchAds> btnWatch;
    Handle<Text> textAdsCount;
    DESCRIBE(SaleCardPack, Component, cell, picture, contents, btnBuy, btnWatch, textAdsCount)
};

class SaleCardUI : public Component {
public:
    void Show();
    void OnClose();
    void OnBuySuccess();
    void OnCompleteWatchAds(int number);

    void OnEnabled() override;

private:
    void Fill();
    void UpdateBackgroundSale();

    Handle<SceneObject> panel, btnSale, notiSale, bundle;
    Handle<TimeLeft> countdown, btnSaleCountdown;
    std::vector<Handle<SaleCardPack>> salePacks;
    Handle<CustomPack> btnBuyAll;
    Handle<Image> bgPopup;
    Handle<Text> saleAllText;
    std::optional<AlbumSale> sale;
    static inline PerRun<bool> hasSeenNoti;
    DESCRIBE(SaleCardUI, Component, bgPopup, panel, btnSale, notiSale, bundle, countdown, btnSaleCountdown, salePacks, btnBuyAll,
             saleAllText, Show, OnClose, OnBuySuccess, OnCompleteWatchAds)
};
