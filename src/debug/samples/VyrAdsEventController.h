// Logs the events of in-house ads.
#pragma once

#include "runtime/scene/Component.h"

class VyrAdsEventController : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(VyrAdsEventController, Component)
};
