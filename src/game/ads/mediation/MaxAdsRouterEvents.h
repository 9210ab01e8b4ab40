// What the controllers of the mediation do, for whoever wants to watch: each with the ad unit's id.
#pragma once

#include "game/ads/mediation/MaxFormat.h"

struct MaxAdsRouterEvents {
    Event<std::string> onStartLoad, onLoaded, onLoadFail, onStartShow;

    static MaxAdsRouterEvents& Of(AdFormat format) {
        static PerRun<PerFormat<MaxAdsRouterEvents>> events;
        return (*events)[format];
    }
};
