// Interface to ad mediation, which picks the ad network that pays best. An ad unit is loaded first and shown
// later. Each ad format has events that report the progress, with the unit's id.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

enum class AdFormat { Rewarded, Interstitial, Banner, MREC };

struct AdInfo {
    double revenue = 0;  // in US dollars
    std::string networkName;
    std::string adUnitIdentifier;
    std::string adFormat;  // "REWARDED", "INTER", "BANNER", "MREC"
    std::string placement;
};

struct SdkConfiguration {
    std::string countryCode;
};

class Mediation {
public:
    virtual ~Mediation() = default;

    // Calls `then` on a later frame, once the service has answered, which may never happen.
    virtual void Initialize(std::function<void(const SdkConfiguration&)> then) = 0;
    virtual std::string Version() const = 0;

    virtual void Load(AdFormat format, const std::string& unit) = 0;
    virtual bool IsReady(AdFormat format, const std::string& unit) const = 0;
    // Every display ends with `onHidden` or `onDisplayFailed`. Some networks send `onRewardReceived` after that.
    virtual void Show(AdFormat format, const std::string& unit) = 0;

    // An empty `unit` sets the parameter for all units.
    virtual void SetExtraParameter(const std::string& unit, const std::string& key, const std::string& value) = 0;

    struct Events {
        using Step = Event<const std::string&, const AdInfo&>;
        Step onLoaded, onLoadFailed, onDisplayed, onDisplayFailed, onClicked, onRevenuePaid, onRewardReceived, onHidden;
    };
    static Events& On(AdFormat format) { return (*events)[std::size_t(format)]; }

private:
    static inline PerRun<std::array<Events, 4>> events;
};
