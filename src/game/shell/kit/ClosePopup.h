// Added to a button: a click closes the popup that contains the button.
#pragma once

#include "runtime/scene/Component.h"

class ClosePopup : public Component {
public:
    void OnCreated() override;
    DESCRIBE(ClosePopup, Component)
};
