// The in-house ads on this device. Requests campaigns from the backend and stores their files in the folder
// "adinhouse". Ads that are ready are still available after a restart.
#pragma once

#include "game/ads/inhouse/VyrAdsStore.h"

class AdInhouseModel : public Referable {
public:
    static std::filesystem::path AdsFolderPath();

    void LoadData();
    // Empties the folder if it contains too many files, and requests the types that are missing.
    void HandleConfigLoaded(const VyrAds::AdsConfig& config);
    // Removes the ad of this type, and requests the next campaign for it.
    void LoadAds(VyrAdsType type);
    VyrAdsStore::Slot GetAdsData(VyrAdsType type) const { return adsStore.GetAdsData(type); }

private:
    void TakeCampaign(const Campaign& campaign);
    void DownloadFile(const Campaign& campaign, const AdsItem& item);
    void UpdateAdsData(const Campaign& campaign, const AdsItem& item);
    static void RemoveOldFiles(int limit);

    VyrAdsStore adsStore;
};
