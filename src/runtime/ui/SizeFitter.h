// Resizes its object to the preferred size of the content, for example a label to the width of its text.
#pragma once

#include "runtime/ui/UIComponent.h"

class SizeFitter : public UIComponent {
public:
    void Fit() override;

private:
    bool width = false;
    bool height = false;
    Vector2 margin;
    float largestWidth = 0;  // 0 = no limit
    DESCRIBE(SizeFitter, UIComponent, width, height, margin, largestWidth)
};
