/*
 * Activates the arrow's object and schedules Hide, which deactivates it again.
 */
#include "game/travel/IslandArrow.h"

REGISTER(IslandArrow)

void IslandArrow::Show() {
    constexpr double secondsShown = 5;
    Object().SetActive(true);
    InvokeUnique("Hide", secondsShown, [this] { Hide(); });
}
