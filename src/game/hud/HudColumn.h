// The icons of sales and events at the right edge. They take no more room than they need, so that the island behind can
// be touched: one column, then two, then it scrolls. The player can fold a crowd of them away.
#pragma once

#include "runtime/scene/Component.h"

class HudColumn : public Component {
public:
    void OnClickFold();
    void OnLateFrame() override;

private:
    void Slide(bool away);

    Handle<SceneObject> window, icons, btnFold, arrow;
    Vector2 cell;
    int shownCount = -1;
    float shownRoom = 0;
    bool isFolded = false;
    DESCRIBE(HudColumn, Component, window, icons, btnFold, arrow, cell, OnClickFold)
};
