// While an object with this component is shown, no interstitial comes by itself: a purchase, a sign-in.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"

class NoAdBreak : public Component {
public:
    static bool Any();

    void OnCreated() override;

private:
    static inline PerRun<std::vector<Handle<NoAdBreak>>> all;
    DESCRIBE(NoAdBreak, Component)
};
