// The popup of a minigame's sale: a paid bundle, and two free ones that unlock once it was bought.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/kit/SaleLadder.h"

// One of the three bundles. Template: minigames/SaleBundle.
class SaleBundle : public Component {
public:
    enum class State { Locked, Open, Taken };
    void Show(const std::vector<CountObject>& ofRewards, State state);
    void OnClickReward(int index) const;

private:
    Template rewardTemplate;
    Handle<SceneObject> rewardHolder, activeButton, inactiveButton, tick;
    Handle<SceneObject> headline;  // a picture, shown if the rewards leave room for it
    std::vector<CountObject> rewards;
    DESCRIBE(SaleBundle, Component, rewardTemplate, rewardHolder, activeButton, inactiveButton, tick, headline)
};

// One reward in a bundle. A tap shows its details. Template: minigames/SaleReward.
class SaleReward : public Component {
public:
    void OnClick() { Object().GetInParents<SaleBundle>()->OnClickReward(Object().ChildIndex()); }
    DESCRIBE(SaleReward, Component, OnClick)
};

class SaleUI : public BasePopup<SaleUI> {
public:
    // The sale is paid with money or with videos.
    struct Price {
        bool isForVideos = false;
        std::string adsName;
        int adsWatched = 0, adsNeeded = 0;
    };
    // `opensByItself`: the game opens the popup, not the player. Only used in reports.
    void Show(const Edition& ofEdition, SaleLadder& ofLadder, bool opensByItself, std::function<Price()> price = {},
              std::function<void()> onWatched = {});

    void OnBuyIAPSale();
    void OnCompleteWatchAds();
    void OnClickClaimReward(int bundle);
    void OnFrame() override;
    void OnDisabled() override;

private:
    void Present();
    void Refresh();
    void CloseDuringRewards(const std::vector<RewardAny>& given);
    Routine ComeBack(double flightSeconds);

    Handle<TimeLeft> textTime;
    Handle<Text> textAdsWatch;
    std::vector<Handle<SaleBundle>> bundles;
    Handle<CustomPack> btnBuy;
    Handle<ButtonWatchAds> btnWatch;
    Handle<const Edition> edition;
    SaleLadder* ladder = nullptr;  // owned by the edition
    std::function<Price()> getPrice;
    std::function<void()> onAdWatched;
    std::string videosWatched;               // "1/3"
    std::optional<std::string> countedPack;  // the pack that was reported as shown
    DESCRIBE(SaleUI, Popup, textTime, textAdsWatch, bundles, btnBuy, btnWatch, OnBuyIAPSale, OnCompleteWatchAds, OnClickClaimReward)
};
