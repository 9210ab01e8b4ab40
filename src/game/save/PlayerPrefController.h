// Settings stored on this device only. The save in the cloud does not contain them. A new game keeps them, unless it starts because the
// account was deleted.
#pragma once

#include "runtime/base/Preferences.h"

// `PlayerPrefController::CurrentMap = 2; int map = PlayerPrefController::CurrentMap;`
template<class T> class NumberPreference {
public:
    constexpr NumberPreference(std::string_view key, T otherwise) : key(key), otherwise(otherwise) {}
    operator T() const {
        const std::int64_t value = Preferences::GetInt(key, otherwise);
        if constexpr (std::same_as<T, bool>) return value == 1;  // any other number is false
        else return value;
    }
    const NumberPreference& operator=(T value) const {
        Preferences::SetInt(key, value);
        return *this;
    }

private:
    std::string_view key;
    T otherwise;
};
using IntPreference = NumberPreference<std::int64_t>;
using FlagPreference = NumberPreference<bool>;

class TextPreference {
public:
    constexpr TextPreference(std::string_view key, std::string_view otherwise) : key(key), otherwise(otherwise) {}
    operator std::string() const { return Get(); }
    std::string Get() const { return Preferences::GetText(key, otherwise); }
    const TextPreference& operator=(std::string_view value) const {
        Preferences::SetText(key, value);
        return *this;
    }

private:
    std::string_view key;
    std::string_view otherwise;
};

class PlayerPrefController {
public:
    static constexpr IntPreference CurrentMap{"CurrentMap", 0};  // the island being played
    static constexpr TextPreference PlayerName{"PlayerName", "Survivor"};
    static constexpr FlagPreference SkipTutorial{"SkipTutorial", false};       // for testers
    static constexpr IntPreference PushNotiTimestamp{"PushNotiTimestamp", 0};  // kept up to date, but unused
    static constexpr TextPreference CurrentLanguage{"Language", ""};           // empty follows the device
    static constexpr FlagPreference Notification{"Notification", true};
    static constexpr IntPreference SessionSinceLastSupply{"SessionSinceLastSupply", 999};  // kept up to date, but unused
    static constexpr IntPreference SupplyPurchaseToday{"SupplyPurchaseToday", 0};          // unused
    static constexpr TextPreference DemandIAP{"DemandIAP", "default"};                     // why the player opened the shop
    static constexpr IntPreference AvatarIndex{"avatar_index", 1};
    static constexpr IntPreference FirstIAPTimestamp{"first_iap", 0};
    static constexpr IntPreference LogLevelTimeStamp{"log_level_time_stamp", 0};
    static constexpr TextPreference FBUserID{"facebook_userID", ""};
    static constexpr TextPreference IsFirstOrderSources{"is_first_order_source", "true"};  // "true" or "false"
    static constexpr IntPreference CountAdsFull{"count_ads_full", 0};
    static constexpr IntPreference isAcceptPrivacy{"is_accept_privacy", -1};  // unused
    static constexpr IntPreference isLoginNotiActive{"is_login_noti_active", 1};
    static constexpr IntPreference isLogUserProperties{"is_log_user_properties", 0};
    static constexpr IntPreference SetPropertyMap{"set_property_map", 1};  // the highest island visited; unused
    static constexpr FlagPreference EffectUI{"effect_ui", false};          // snow over the HUD
    static constexpr IntPreference TutorialCountIndex{"tutorial_count_index", 0};
    static constexpr IntPreference AdsWatchedToday{"ads_watched_today", 0};
    static constexpr IntPreference DailyRewardStart{"start_daily_reward", 0};  // start time; 0 while no daily reward calendar runs
    static constexpr FlagPreference HasDailyRewardEnded{"complete_daily_reward", false};
    static constexpr FlagPreference HasFirstIAPOpened{"first_iap_auto_open", false};  // the first-purchase offer was opened automatically
};
