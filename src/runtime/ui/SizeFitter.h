// Gives its object the size that its content would like to have: a label as wide as its words.
#pragma once

#include "runtime/ui/InterfacePart.h"

class SizeFitter : public InterfacePart {
public:
    void Fit() override;

private:
    bool width = false;
    bool height = false;
    Vector2 margin;
    float largestWidth = 0;  // 0 = any
    DESCRIBE(SizeFitter, InterfacePart, width, height, margin, largestWidth)
};
