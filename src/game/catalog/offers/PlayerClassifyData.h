// The limits that divide players into classes by payments and progress, and the advertisement settings of each class.
#pragma once

#include "runtime/base/Json.h"

struct AdsSetting {
    std::string adsName = "default";
    int adsQuota = 1;        // per day
    int adsCooldown = 1800;  // seconds
    FIELDS(AdsSetting, adsName, adsQuota, adsCooldown)
};

struct AdsSettings {
    std::vector<AdsSetting> adsSettings;
    FIELDS(AdsSettings, adsSettings)
};

// The conditions for showing advertisements automatically. Times are in seconds.
struct AdsFullCondition {
    int level = 15;
    int adsCooldown = 0;
    int timeRemoveAds = 0;
    int cooldownAfterAdsReward = 60;
    FIELDS(AdsFullCondition, level, adsCooldown, timeRemoveAds, cooldownAfterAdsReward)
};

struct PlayerClassifyData {
    std::vector<int> levelThresholds = {5, 10};
    std::vector<int> moneyThresholds = {5, 20, 50};
    std::vector<AdsSettings> adsSettingsCollection;  // by player class
    std::vector<AdsFullCondition> adsFullConditions;
    FIELDS(PlayerClassifyData, levelThresholds, moneyThresholds, adsSettingsCollection, adsFullConditions)
};
