// Errors in the ad system must not stop the game: they are counted for the backend and logged.
#pragma once

#include "runtime/base/Standard.h"

class VyrAdManagerTracking {
public:
    static constexpr std::string_view CounterType = "Vyr_Ad_Issue";

    static constexpr std::string_view MgrInitEx = "mgr_init_ex";
    static constexpr std::string_view MgrIsRewardVideoReadyEx = "mgr_is_reward_video_ready_ex";
    static constexpr std::string_view MgrIsInterstitialReadyEx = "mgr_is_interstitial_ready_ex";
    static constexpr std::string_view AdsEvtRewardVideoEx = "ads_evt_reward_video_ex";
    static constexpr std::string_view AdsEvtInterstitialEx = "ads_evt_interstitial_ex";
    static constexpr std::string_view CoordRewardVideoEx = "coord_reward_video_ex";
    static constexpr std::string_view CoordInterstitialEx = "coord_interstitial_ex";
    static constexpr std::string_view OutRewardVideoShowEx = "out_reward_video_show_ex";
    static constexpr std::string_view OutInterstitialSdkShowEx = "out_interstitial_sdk_show_ex";
    static constexpr std::string_view OutInterstitialOnCompletedEx = "out_interstitial_on_completed_ex";
    static constexpr std::string_view OutIsRewardVideoReadyEx = "out_is_reward_video_ready_ex";
    static constexpr std::string_view OutIsInterstitialReadyEx = "out_is_interstitial_ready_ex";
    static constexpr std::string_view InhouseRewardVideoEx = "inhouse_reward_video_ex";
    static constexpr std::string_view InhouseInterstitialEx = "inhouse_interstitial_ex";
    static constexpr std::string_view InhouseIconEx = "inhouse_icon_ex";

    static void CounterLog(std::string_view counter);
    // Counts the error, and logs its message after the text `logged`.
    static void Report(std::string_view counter, std::string_view logged, const std::exception& error);
    // Returns the result of the action. If it throws, reports the error and returns false.
    static bool Try(std::string_view counter, std::string_view logged, const std::function<bool()>& action);
};
