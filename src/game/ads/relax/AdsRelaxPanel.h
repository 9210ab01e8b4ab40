// Daily series of twenty rewards, one for each video. It starts again at midnight.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/ads/relax/AdsRelaxElement.h"
#include "game/catalog/offers/AdsRelaxConfig.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/ScrollView.h"

// Holds the parts of the popup for the daily series: a scroll view, the elements and their data,
// the watch button, and a progress bar with count and countdown. OfferNextStep and ScrollToNewest
// are routines, so they can pause halfway, and the panel may have changed by the time they go on.
// DESCRIBE names the template, the widgets and OnEarnReward, but not elements, data or
// adsWatchedCount.
class AdsRelaxPanel : public BasePopup<AdsRelaxPanel> {
public:
    static AdsRelaxConfig ConfigForPlayer();

    void Show();
    void InitPanel();
    void OnEarnReward();

    void Initialize() override;

private:
    void ShowProgress();
    Routine OfferNextStep();
    void SetWatchable(bool canWatch);
    Routine ScrollToNewest();

    Template elementTemplate;
    Handle<SceneObject> steps;
    Handle<ButtonWatchAds> watchAdsBtn;
    Handle<SceneObject> marker;  // moves along the progress bar
    Handle<Text> countText;
    Handle<TimeLeft> countDownText;
    Handle<Image> progressBar;
    Handle<ScrollView> items;
    std::vector<Handle<AdsRelaxElement>> elements;
    std::vector<CountObject> data;
    int adsWatchedCount = 0;
    DESCRIBE(AdsRelaxPanel, Popup, elementTemplate, steps, watchAdsBtn, marker, countText, countDownText, progressBar, items, OnEarnReward)
};
