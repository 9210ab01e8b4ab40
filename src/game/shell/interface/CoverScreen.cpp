/*
 * Takes the larger of the two size ratios, but at least 1: 100 x 100 in a parent of 200 x 150 is
 * scaled by 2.
 */
#include "game/shell/interface/CoverScreen.h"

REGISTER(CoverScreen)

void CoverScreen::OnFrame() {
    const Vector2 own = Object().Size(), screen = Object().Parent()->Size();
    Object().SetLocalScale(std::max({1.0f, screen.x / own.x, screen.y / own.y}));
}
