// The icon area at the right edge: one column, then two, then it scrolls. If there are many icons, the player can
// slide them off the screen.
#pragma once

#include "game/shell/kit/HudIconArea.h"

class HudColumn : public HudIconArea {
public:
    void OnClickFold() { SetFolded(!isFolded); }
    void Unfold();

private:
    void FitWindow() override;
    void SetFolded(bool away);

    Handle<SceneObject> btnFold, arrow;
    Vector2 cell;
    int shownCount = -1;
    float shownRoom = 0;
    bool isFolded = false;
    DESCRIBE(HudColumn, HudIconArea, btnFold, arrow, cell, OnClickFold, Unfold)
};
