// All differences between rewarded videos and interstitials in the mediation.
#pragma once

#include "backend/VyrAnalytics.h"
#include "backend/VyrApp.h"
#include "game/ads/mediation/MaxConfig.h"
#include "runtime/base/Strings.h"
#include "services/Mediation.h"

struct MaxFormat {
    AdFormat format;
    AdType adType;
    MAXAdFormat listed;       // type in the backend's lists
    std::string word;         // in logs and counters
    std::string fullWord;     // longer name in some logs
    std::string showName;     // name of the function that shows it, for logs
    std::string defaultUnit;  // name in the packaged settings
    int MaxConfig::* retryMax;
    int MaxConfig::* timeoutSeconds;
    std::optional<bool> MaxConfig::* isAutoLoad;
    void (*countFirstLoad)();
    void (*countFirstShow)();
    void (*countFirstShowSuccess)();

    static const MaxFormat& Of(AdFormat format);
    void Log(const std::string& text) const { LogInfo("MaxSdk - " + word + " - " + text); }
};

inline constexpr std::array fullScreenFormats{AdFormat::Rewarded, AdFormat::Interstitial};

// One value for each of the two formats.
template<class T>
struct PerFormat {
    T rewarded{}, interstitial{};
    T& operator[](AdFormat format) { return format == AdFormat::Rewarded ? rewarded : interstitial; }
    const T& operator[](AdFormat format) const { return format == AdFormat::Rewarded ? rewarded : interstitial; }
};

// Like Format, but also accepts numbers; for log lines.
template<class... Values> std::string FormatValues(std::string_view text, const Values&... values) {
    const auto word = []<class T>(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) return std::to_string(value);
        else return value;
    };
    return Format(text, {word(values)...});
}
