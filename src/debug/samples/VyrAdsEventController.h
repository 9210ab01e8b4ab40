// Writes into the log what happens to the maker's own advertisements.
#pragma once

#include "runtime/scene/Component.h"

class VyrAdsEventController : public Component {
public:
    void OnFirstFrame() override;

private:
    DESCRIBE(VyrAdsEventController, Component)
};
