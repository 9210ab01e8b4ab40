// The in-house ads that are ready on this device, one of each type.
#pragma once

#include "backend/VyrAds.h"

struct VyrAdsData {
    std::string id;  // ID of the campaign
    VyrAdsType type{};
    std::string fileName;
    std::string urlRedirect;
    std::string filePath;
    FIELDS(VyrAdsData, id, type, fileName, urlRedirect, filePath)

    bool IsAdsAvaiable() const;
};

struct VyrAdsStore {
    using Slot = std::optional<VyrAdsData>;
    Slot icon, banner, square, adFullPortrait, adFullLandscape, videoPortrait, videoLandscape;
    FIELDS(VyrAdsStore, icon, banner, square, adFullPortrait, adFullLandscape, videoPortrait, videoLandscape)

    // Ignores unknown types.
    void UpdateAdsData(const Campaign& campaign, const AdsItem& item, const std::filesystem::path& folder);
    void ResetAds(VyrAdsType type);
    // Returns nothing if the ad's file is missing. Full-screen ads are chosen by the screen's orientation, whichever type is passed.
    Slot GetAdsData(VyrAdsType type) const;
    Slot GetIconAd() const { return GetAdsData(VyrAdsType::Icon); }
    Slot GetBannerAd() const { return GetAdsData(VyrAdsType::Banner); }
    Slot GetSquareAd() const { return GetAdsData(VyrAdsType::Square); }
    Slot GetInterstitialAd() const { return GetAdsData(VyrAdsType::AdFullPortrait); }
    Slot GetVideoAd() const { return GetAdsData(VyrAdsType::VideoAdPortrait); }
};
