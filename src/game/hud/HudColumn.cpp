/*
 * Sizes the icon window to its visible icons and slides it sideways when the player folds it.
 * FitWindow works out the layout and passes the folded state on to SetFolded, which moves the
 * window and the button.
 */
#include "game/hud/HudColumn.h"

#include "runtime/scene/Tweens.h"

REGISTER(HudColumn)

namespace {
constexpr int fewestToFold = 4;
constexpr float slideSeconds = 0.25f;
constexpr float beyondTheEdge = 60;
}

void HudColumn::FitWindow() {
    const int count = int(std::ranges::count_if(icons->Children(), &SceneObject::IsActiveSelf));
    const float room = Object().Size().y;
    if (count == shownCount && room == shownRoom) return;
    shownCount = count;
    shownRoom = room;
    // With 7 icons of height 100 and room for 600, 700 does not fit, so there are 2 columns and (7
    // + 1) / 2 = 4 rows.
    const int columns = float(count) * cell.y > room ? 2 : 1, rows = (count + columns - 1) / columns;
    window->SetSize({float(columns) * cell.x, std::min(float(rows) * cell.y, room)});
    btnFold->SetActive(count >= fewestToFold);
    // Applied again because the slide distance depends on the new width; with fewer than four
    // icons, the column unfolds.
    SetFolded(isFolded && count >= fewestToFold);
}

void HudColumn::Unfold() {
    if (isFolded) SetFolded(false);
}

// The icons stay active outside the screen, so that their countdowns continue.
void HudColumn::SetFolded(bool away) {
    isFolded = away;
    const float width = window->Size().x;
    Tween::StopAll(&*window);
    Tween::StopAll(&*btnFold);
    MoveAnchoredTo(*window, Axis::X, away ? width + beyondTheEdge : 0, slideSeconds);
    MoveAnchoredTo(*btnFold, Axis::X, away ? 0 : -width, slideSeconds);
    arrow->SetLocalAngle(away ? 180 : 0);
}
