// Stretches one element of a row over the width that the others leave free.
#pragma once

#include "runtime/ui/UIComponent.h"

class LayoutElementResize : public UIComponent {
public:
    void Fit() override;
    DESCRIBE(LayoutElementResize, UIComponent)
};
