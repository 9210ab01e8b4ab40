// Bubble of a treasure that needs no helper. The player can take it for free, buy it, or watch videos that lower its price.
// A tap elsewhere on the island makes the bubble transparent, and closes it ten seconds later unless the player taps the bubble. Its
// buttons still work in that time, but gems are only spent at the second tap. When another bubble opens, this one closes at once. A
// closed bubble still shows the number of watched videos.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/catalog/Found.h"
#include "game/catalog/island/ResourceData.h"
#include "game/shell/kit/PriceButton.h"
#include "game/treasures/WatchedAds.h"
#include "runtime/ui/CanvasGroup.h"

class HarvestMineralAdsUI : public Component, public IMessageHandle {
public:
    SceneEvent onHarvest;  // raised when the treasure is paid; once per `Setup`
    SceneEvent onClose;    // raised when the bubble has closed

    void Setup(Found<ResourceAdsData> config, Vector2Int cell);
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
    bool IsPale() const { return canvasGroup->Alpha() < 1; }  // after a tap elsewhere
    void ComeIntoView() const;
    void OnRelease();  // of the pointer, anywhere, while the bubble is open
    void ShowReward(const CountObject& reward);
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
