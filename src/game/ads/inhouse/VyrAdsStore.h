// The maker's own advertisements that lie ready on this device, one of each kind.
#pragma once

#include "backend/VyrAds.h"

struct VyrAdsData {
    std::string id;  // of its campaign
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

    // Kinds that do not exist change nothing.
    void UpdateAdsData(const Campaign& campaign, const AdsItem& item, const std::filesystem::path& folder);
    void ResetAds(VyrAdsType type);
    // Only while its file is there. Of pictures and videos, the one that fits the screen, whichever was asked for.
    Slot GetAdsData(VyrAdsType type) const;
    Slot GetIconAd() const { return GetAdsData(VyrAdsType::Icon); }
    Slot GetBannerAd() const { return GetAdsData(VyrAdsType::Banner); }
    Slot GetSquareAd() const { return GetAdsData(VyrAdsType::Square); }
    Slot GetInterstitialAd() const { return GetAdsData(VyrAdsType::AdFullPortrait); }
    Slot GetVideoAd() const { return GetAdsData(VyrAdsType::VideoAdPortrait); }
};
