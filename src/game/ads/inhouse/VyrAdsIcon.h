// Icon that advertises another game of the publisher. It appears after a delay, and a tap opens the game's page. Used
// by the template "ads/IconAd".
#pragma once

#include "game/ads/inhouse/VyrAdsStore.h"
#include "runtime/drawing/PictureFile.h"
#include "runtime/ui/Image.h"

class VyrAdsIcon : public Component {
public:
    // The source of the ad. By default this is the `AdInhouseController`, if there is one; it can be replaced before the first frame.
    std::function<VyrAdsStore::Slot(VyrAdsType)> requestGetAdsData;
    std::function<void()> requestLoadAd;
    std::function<VyrAdsStore::Slot()> requestShowAd;
    Event<VyrAdsData> onClickAd;

    VyrAdsIcon();
    void OnClickAds();
    void OnFirstFrame() override { StartRoutine(Appear()); }

private:
    Routine Appear();

    Handle<Image> adsImage;
    Handle<SceneObject> iconBackground;
    int delay = 10;
    VyrAdsStore::Slot adsData;
    std::optional<PictureFile> picture;
    DESCRIBE(VyrAdsIcon, Component, adsImage, iconBackground, delay, OnClickAds)
};
