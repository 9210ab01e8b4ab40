// Places its visible children in a row, in a column or in a grid.
#pragma once

#include "runtime/ui/UIComponent.h"

enum class Flow { Horizontal, Vertical, Grid };
ENUM_NAMES(Flow, Horizontal, Vertical, Grid)

class LayoutGroup : public UIComponent {
public:
    // Returns the width that the other children leave for this one.
    float WidthLeftFor(const SceneObject& child) const;

    void Fit() override;
    void Arrange() override;
    Vector2 PreferredSize() const override { return preferredSize; }

private:
    Vector2 SizeOf(const SceneObject& child) const;
    int ColumnCount() const;

    Flow flow = Flow::Vertical;
    Vector2 spacing;
    Rect padding;             // left, bottom, right, top
    Vector2 alignment{0, 1};  // of the children in the free space; 0.5 = centred
    Vector2 cell;             // size of each child; 0 = its own
    int columns = 0;          // of a grid; 0 = as many as fit
    bool even = false;        // fills the rows of a grid evenly
    bool stretch = false;     // children take all the room across the flow
    bool fitSize = false;     // takes the size of its content along the flow
    Vector2 preferredSize;
    int count = 0, inRow = 1;
    DESCRIBE(LayoutGroup, UIComponent, flow, spacing, padding, alignment, cell, columns, even, stretch, fitSize)
};
