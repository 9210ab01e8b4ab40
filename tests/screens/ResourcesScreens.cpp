/*
 * Pictures the harvest bubble and the popup for a resource that costs several items.
 */
#include "tests/screens/ScreenTest.h"

SCREENS(Resources) {
    // Gives r_23 a cost of two m_20 and one m_21. The content is changed before the game starts
    // with it.
    ChangeContent("texts/Map_1/Configs/ConfigResources.json", R"("id": "r_23",)",
                  R"("id": "r_23", "costs": [{"id": "m_20", "count": "2"}, {"id": "m_21", "count": "1"}],)");
    StartGameAt({.items = {{"m_20", 5}}});
    Picture<"UIPlay">("new-game");
    Tap("r_21 at -6,-25");
    Picture<"HarvestBubble">();
    Tap("r_23 at -5,-21");
    Picture<"MultipleCostMineralUI">();
    Press("Row1/Use");
    Picture<"MultipleCostMineralUI">("paid");
}
