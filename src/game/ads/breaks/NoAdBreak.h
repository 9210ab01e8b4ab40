// Prevents automatic interstitials while its object is visible, for example during a purchase or a sign-in.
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
