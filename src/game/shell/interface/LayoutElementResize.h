// Stretches one element of a row over the width that the others leave free.
#pragma once

#include "runtime/ui/InterfacePart.h"

class LayoutElementResize : public InterfacePart {
public:
    void Fit() override;
    DESCRIBE(LayoutElementResize, InterfacePart)
};
