// How often each placement was watched today, and when last.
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
    void ClearUnlessOfToday();

private:
    double SecondsLeft() const;
};

struct AdsDataCollection {
    std::vector<AdsData> adsCollection;
    FIELDS(AdsDataCollection, adsCollection)

    // Made when it is new, so that no placement is without limits. Use it at once: the list grows.
    AdsData& GetAdsDataByName(std::string_view adsName);
    // Adds the placements that it does not know yet.
    void UpdateAdsCollection(const AdsSettings& settings);
};
