// In-house advertisements for the publisher's other games, and the choice between these and those of the ad
// networks. All requests need a login. Without a client, no callback is called.
#pragma once

#include "backend/VyrClient.h"

enum class VyrAdsType { Icon = 1, Banner, Square, AdFullPortrait, AdFullLandscape, VideoAdPortrait, VideoAdLandscape };
enum class AdSourceType { InHouse = 0, OutHouse = 1 };

// One picture or video of a campaign.
struct AdsItem {
    VyrAdsType type{};
    std::string url;
    std::string name;  // file name
    std::string installLink;
    FIELDS(AdsItem, type, url, name, installLink)

    // Returns whether `name`, which comes from the network, is safe as a file name.
    bool HasPlainName() const;
    // Return the file's path in the data folder (empty if the name is not safe), and whether the file exists there. Unused
    // so far: AdInhouseModel stores the files in a folder of its own.
    std::filesystem::path GetAdsPath() const;
    bool IsAdsAvaiable() const;
};

struct Campaign {
    std::string id;
    std::vector<AdsItem> ads;
    std::string pknId;
    FIELDS(Campaign, id, ads, pknId)
};

struct ActionAdsData {
    enum class AdsActionType { Show = 1, Click = 2 };
    std::string campId;
    AdsActionType act{};
    VyrAdsType type{};
    FIELDS(ActionAdsData, campId, act, type)
};

class VyrAds {
public:
    using ErrorAction = VyrClient::ErrorAction;
    using CampaignAction = std::function<void(const std::optional<Campaign>&)>;

    struct AdsConfig {
        int fileLimitCount = 60;
        bool enableFirstRequestAds = true;
        FIELDS(AdsConfig, fileLimitCount, enableFirstRequestAds)
    };
    // Passes the default configuration if the request fails or `callBack` throws; nothing if the answer cannot be read.
    static void GetConfig(std::function<void(const std::optional<AdsConfig>&)> callBack);

    static void LoadAds(VyrAdsType type, CampaignAction onComplete, ErrorAction errorCallback = {});
    static void RequestAdsCampaign(CampaignAction onComplete, ErrorAction errorCallback = {});
    static void ActionAds(ActionAdsData::AdsActionType act, VyrAdsType type, const std::string& campaignId,
                          std::function<void()> onComplete = {}, ErrorAction errorCallback = {});

    // Calls `onComplete` once, within a second. Passes OutHouse if the backend does not answer.
    static void GetAdSource(VyrAdsType type, std::function<void(AdSourceType)> onComplete);
};
