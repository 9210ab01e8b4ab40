// A debugging helper: the space bar draws a pack of cards and logs it.
#pragma once

#include "runtime/scene/Component.h"

class Test : public Component {
public:
    // Moves the figures of all resources below this object back to the position of their resource.
    void Change();

    void OnEnabled() override;

private:
    void OnText(const std::string& typed);

    DESCRIBE(Test, Component, Change)
};
