// The icon of another game of the maker, which appears after a while and leads to that game: the template "ads/IconAd".
#pragma once

#include "game/ads/inhouse/VyrAdsStore.h"
#include "runtime/drawing/PictureFile.h"
#include "runtime/ui/Image.h"

class VyrAdsIcon : public Component {
public:
    // Another source may be set before the first frame; these ask the `AdInhouseController`, if there is one.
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
