// Hand that points at a control. It fades in and ignores touches. Only the latest hand is visible; hands with `isLowPriority` count
// only when there are no others.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"

class FadeInHand : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    static void UpdateVisibleHand();

    bool isLowPriority = false;
    bool isShown = false;
    static inline PerRun<std::vector<Handle<FadeInHand>>> hands;
    DESCRIBE(FadeInHand, Component, isLowPriority)
};
