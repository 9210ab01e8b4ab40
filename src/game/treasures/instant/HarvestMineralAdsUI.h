// The bubble of a treasure that needs no helper: take it for nothing, buy it, or watch videos, each of which lowers its
// price. A tap elsewhere makes it pale; another bubble makes it collapse to the count of what was watched.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/catalog/Found.h"
#include "game/catalog/island/ResourceData.h"
#include "game/shell/kit/PriceButton.h"
#include "game/treasures/WatchedAds.h"
#include "runtime/ui/CanvasGroup.h"

class HarvestMineralAdsUI : public Component, public IMessageHandle {
public:
    SceneEvent onHarvest;  // it is paid; once for each `Setup`
    SceneEvent onClose;    // it has collapsed

    void Setup(Found<ResourceAdsData> config, Vector2Int cell);
    // For what has no reward in the catalogue.
    void ShowReward(const CountObject& reward);
    void Show();
    void Hide();
    void Activate();

    void OnCompleteWatchAds();
    void OnCloseAds() { Activate(); }
    void OnClickBuy();

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;
    void OnFrame() override;

private:
    void ComeIntoView() const;
    void ShowLock(const ResourceData& resource);
    void ShowProgress();
    void Grant();

    Handle<CanvasGroup> canvasGroup;
    Handle<SceneObject> panelLock, panelUnlock, panelAdsCountPassive;
    Handle<Image> iconReward;
    Handle<Text> textName, textCount, textAds, textAdsCountPassive, textLevelUnlock, textQuestUnlock;
    Handle<ButtonWatchAds> btnAds;
    Handle<PriceButton> btnBuy;
    Handle<SceneObject> btnFree;

    Found<ResourceAdsData> resourceAdsConfig;
    WatchedAds watched;
    bool isGranted = false;
    double clickTimeStamp = 0;  // real seconds
    DESCRIBE(HarvestMineralAdsUI, Component, onHarvest, onClose, canvasGroup, panelLock, panelUnlock, panelAdsCountPassive, iconReward,
             textName, textCount, textAds, textAdsCountPassive, textLevelUnlock, textQuestUnlock, btnAds, btnBuy, btnFree,
             OnCompleteWatchAds, OnCloseAds, OnClickBuy)
};
