// The stock of the maker's own advertisements: it asks the backend for campaigns, keeps their files in the folder
// "adinhouse", and remembers over a restart what is ready.
#pragma once

#include "game/ads/inhouse/VyrAdsStore.h"

class AdInhouseModel : public Referable {
public:
    static std::filesystem::path AdsFolderPath();

    void LoadData();
    // Empties the folder when it is full, and orders what is missing.
    void HandleConfigLoaded(const VyrAds::AdsConfig& config);
    // Empties the place of that kind, and has it filled by the next campaign.
    void LoadAds(VyrAdsType type);
    VyrAdsStore::Slot GetAdsData(VyrAdsType type) const { return adsStore.GetAdsData(type); }

private:
    void TakeCampaign(const Campaign& campaign);
    void DownloadFile(const Campaign& campaign, const AdsItem& item);
    void UpdateAdsData(const Campaign& campaign, const AdsItem& item);
    static void RemoveOldFiles(int limit);

    VyrAdsStore adsStore;
};
