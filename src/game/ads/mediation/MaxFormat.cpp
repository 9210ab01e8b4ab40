/*
 * Holds the table that lets the controllers run the same code for videos and interstitials.
 */
#include "game/ads/mediation/MaxFormat.h"

#include "game/online/partners/VyrMaxCounterLog.h"

const MaxFormat& MaxFormat::Of(AdFormat format) {
    using Counters = VyrMaxCounterLog;
    // The values are positional and follow the order of the fields in MaxFormat. Neighbours such
    // as the strings share a type, so swapping them would still compile. The table lives until
    // exit, so callers may keep the reference.
    static const PerFormat<MaxFormat> formats{
        {AdFormat::Rewarded, AdType::videoReward, MAXAdFormat::Rewarded, "Reward", "Reward", "ShowVideoAds", "RewardDefault",
         &MaxConfig::retryMaxReward, &MaxConfig::timeoutLoadRewardSeconds, &MaxConfig::isAutoLoadRewardVideo,
         Counters::CounterFirstRewardedLoad, Counters::CounterFirstRewardedShow, Counters::CounterFirstRewardedShowSuccess},
        {AdFormat::Interstitial, AdType::interstitial, MAXAdFormat::Interstitial, "Inter", "Interstitial", "ShowInterstitial",
         "InterstitialDefault", &MaxConfig::retryMaxInter, &MaxConfig::timeoutLoadInterSeconds, &MaxConfig::isAutoLoadInterstitial,
         Counters::CounterFirstInterLoad, Counters::CounterFirstInterShow, Counters::CounterFirstInterShowSuccess},
    };
    return formats[format];
}
