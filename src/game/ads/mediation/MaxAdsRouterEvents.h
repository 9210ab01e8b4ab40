// Events about loading and showing mediated ads, each with the ad unit's ID.
#pragma once

#include "game/ads/mediation/MaxFormat.h"

struct MaxAdsRouterEvents {
    Event<std::string> onStartLoad, onLoaded, onLoadFail, onStartShow;

    static MaxAdsRouterEvents& Of(AdFormat format) {
        static PerRun<PerFormat<MaxAdsRouterEvents>> events;
        return (*events)[format];
    }
};
