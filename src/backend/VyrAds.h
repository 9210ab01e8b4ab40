// The maker's own advertisements for its other games: campaigns, and whose turn it is to advertise. All of it needs a
// login; without a client nothing is asked and nobody is called.
#pragma once

#include "backend/VyrClient.h"

enum class VyrAdsType { Icon = 1, Banner, Square, AdFullPortrait, AdFullLandscape, VideoAdPortrait, VideoAdLandscape };
enum class AdSourceType { InHouse = 0, OutHouse = 1 };

// One picture or video of a campaign.
struct AdsItem {
    VyrAdsType type{};
    std::string url;
    std::string name;  // of its file
    std::string installLink;
    FIELDS(AdsItem, type, url, name, installLink)

    // The name comes from outside: only a plain one may become a file.
    bool HasPlainName() const;
    // In the data folder itself; empty without a plain name.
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
    // The usual one when the backend cannot be asked, or when `callBack` throws; nothing for an unreadable answer.
    static void GetConfig(std::function<void(const std::optional<AdsConfig>&)> callBack);

    static void LoadAds(VyrAdsType type, CampaignAction onComplete, ErrorAction errorCallback = {});
    static void RequestAdsCampaign(CampaignAction onComplete, ErrorAction errorCallback = {});
    static void ActionAds(ActionAdsData::AdsActionType act, VyrAdsType type, const std::string& campaignId,
                          std::function<void()> onComplete = {}, ErrorAction errorCallback = {});

    // Answers once, within a second: OutHouse unless the backend says otherwise.
    static void GetAdSource(VyrAdsType type, std::function<void(AdSourceType)> onComplete);
};
