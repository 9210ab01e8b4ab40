// The place for icons at the right edge: one column, then two, then it scrolls. The player can fold a crowd of them away.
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
