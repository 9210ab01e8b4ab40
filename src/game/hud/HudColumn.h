// The icon area at the right edge: one column, then two, then it scrolls. If there are many icons, the player can
// slide them off the screen.
#pragma once

#include "game/shell/kit/HudPlace.h"

class HudColumn : public HudPlace {
public:
    void OnClickFold() { Slide(!isFolded); }
    void Unfold();

private:
    void FitWindow() override;
    void Slide(bool away);

    Handle<SceneObject> btnFold, arrow;
    Vector2 cell;
    int shownCount = -1;
    float shownRoom = 0;
    bool isFolded = false;
    DESCRIBE(HudColumn, HudPlace, btnFold, arrow, cell, OnClickFold, Unfold)
};
