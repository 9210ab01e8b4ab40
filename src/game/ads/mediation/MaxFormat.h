// All in which rewarded videos and interstitials differ on their way through the mediation.
#pragma once

#include "backend/VyrAnalytics.h"
#include "backend/VyrApp.h"
#include "game/ads/mediation/MaxConfig.h"
#include "runtime/base/Strings.h"
#include "services/Mediation.h"

struct MaxFormat {
    AdFormat format;
    AdType adType;
    MAXAdFormat listed;       // in the backend's lists
    std::string word;         // in logs and counters
    std::string fullWord;     // where these spell it out
    std::string showName;     // of the operation that shows it
    std::string defaultUnit;  // its name in the packaged settings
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

// One of something for each of the two.
template<class T>
struct PerFormat {
    T rewarded{}, interstitial{};
    T& operator[](AdFormat format) { return format == AdFormat::Rewarded ? rewarded : interstitial; }
    const T& operator[](AdFormat format) const { return format == AdFormat::Rewarded ? rewarded : interstitial; }
};

// For the lines of the log: Format, with numbers as they are.
template<class... Values> std::string FormatValues(std::string_view text, const Values&... values) {
    const auto word = []<class T>(const T& value) {
        if constexpr (std::is_arithmetic_v<T>) return std::to_string(value);
        else return value;
    };
    return Format(text, {word(values)...});
}
