// Resizes its object to the preferred size of the content, for example a label to the width of its text.
#pragma once

#include "runtime/ui/InterfacePart.h"

class SizeFitter : public InterfacePart {
public:
    void Fit() override;

private:
    bool width = false;
    bool height = false;
    Vector2 margin;
    float largestWidth = 0;  // 0 = no limit
    DESCRIBE(SizeFitter, InterfacePart, width, height, margin, largestWidth)
};
