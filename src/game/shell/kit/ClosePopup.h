// On a button: closes the popup that it lies in.
#pragma once

#include "runtime/scene/Component.h"

class ClosePopup : public Component {
public:
    void OnCreated() override;
    DESCRIBE(ClosePopup, Component)
};
