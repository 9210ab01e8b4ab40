// How many videos each placement has shown today, and when the last one was shown.
#pragma once

#include "game/catalog/offers/PlayerClassifyData.h"

struct AdsData {
    std::string adsName;
    int adsCount = 0;
    double adsTimeStamp = 0;
    FIELDS(AdsData, adsName, adsCount, adsTimeStamp)

    bool CanShowAds();
    void OnShowAds();
    int GetAdsCooldownSecond() const;
    int GetAdsCooldown() const;  // in minutes, at least 1
    void Clear() { adsCount = 0, adsTimeStamp = 0; }
    void ResetIfOld();

private:
    double SecondsLeft() const;
};

struct AdsDataCollection {
    std::vector<AdsData> adsCollection;
    FIELDS(AdsDataCollection, adsCollection)

    // Adds the placement if it is missing, so that its limits always apply. The reference is valid only until the
    // next call, because the list may grow.
    AdsData& GetAdsDataByName(std::string_view adsName);
    // Adds the placements that are missing in the list.
    void UpdateAdsCollection(const AdsSettings& settings);
};
