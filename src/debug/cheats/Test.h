// A developer's hand in a scene: the space bar draws a pack of cards into the log.
#pragma once

#include "runtime/scene/Component.h"

class Test : public Component {
public:
    // Of all resources below it that are figures, these go back to the place of their resource.
    void Change();

    void OnEnabled() override;

private:
    void OnText(const std::string& typed);

    DESCRIBE(Test, Component, Change)
};
