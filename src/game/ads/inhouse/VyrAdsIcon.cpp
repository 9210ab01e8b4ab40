/*
 * Shows the icon ad after the delay and forwards taps on it. The routine checks for an ad once: if
 * none is ready, it requests a load and leaves the icon hidden.
 */
#include "game/ads/inhouse/VyrAdsIcon.h"

#include "game/ads/inhouse/AdInhouseController.h"

REGISTER(VyrAdsIcon)

VyrAdsIcon::VyrAdsIcon() {
    using Source = AdInhouseController;
    // Looks the controller up on each call, so a missing one just yields an empty slot.
    requestGetAdsData = [](VyrAdsType type) { return Source::Instance() ? Source::Instance()->GetAdsData(type) : std::nullopt; };
    requestShowAd = [] { return Source::Instance() ? Source::Instance()->TakeToShow(VyrAdsType::Icon) : std::nullopt; };
    requestLoadAd = [] {
        if (Source::Instance()) Source::Instance()->LoadIconAd();
    };
}

Routine VyrAdsIcon::Appear() {
    iconBackground->SetActive(false);
    co_await RealSeconds(delay);
    adsData = requestGetAdsData(VyrAdsType::Icon);
    if (!adsData) {
        requestLoadAd();
        co_return;
    }
    if (const VyrAdsStore::Slot shown = requestShowAd()) adsImage->SetSprite(picture.emplace(shown->filePath).GetSprite());
    iconBackground->SetActive(bool(adsImage->GetSprite()));
}

void VyrAdsIcon::OnClickAds() {
    // Empty until Appear has found an ad, so earlier taps do nothing.
    if (!adsData) return;
    AdInhousePresenter::HandleAdClicked(*adsData);
    onClickAd(*adsData);
}
