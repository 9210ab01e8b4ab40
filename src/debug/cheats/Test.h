// A developer's hand in a scene: the space bar draws a pack of cards into the log.
#pragma once

#include "runtime/scene/Component.h"

class Test : public Component {
public:
    // The pictures of all resources below it go back to the place of their resource.
    void Change();

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void OnText(const std::string& typed);

    DESCRIBE(Test, Component, Change)
};
