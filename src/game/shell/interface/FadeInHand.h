// A hand that points at something. It fades in softly and never catches a finger. Only one points at a time: the last that
// came, and those that give way only when there is no other.
#pragma once

#include "runtime/base/Run.h"
#include "runtime/scene/Component.h"

class FadeInHand : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    static void ShowTheOne();

    bool givesWay = false;
    bool isShown = false;
    static inline PerRun<std::vector<Handle<FadeInHand>>> hands;
    DESCRIBE(FadeInHand, Component, givesWay)
};
