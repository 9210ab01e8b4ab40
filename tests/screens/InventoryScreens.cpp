/*
 * Walks through the tabs of the inventory, tapping items to picture their bubbles, and ends by
 * opening a pick box and making a choice.
 */
#include "game/inventory/InventoryBadge.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Inventory) {
    StartGameAt({.level = 4, .items = {{"m_20", 31}, {"m_21", 48}, {"m_22", 12}, {"t_01", 3}, {"pb_pick_1", 2}}});
    InventoryBadge::Set(true);
    Tap("Buttons/Storage");
    Picture<"InventoryUI">("materials");
    Tap("MaterialPage/Content/m_21");
    Picture<"InventoryUI">("exchange");
    Tap("Tabs/Tools");
    // Unlike t_01, this tool is not among the items given at the start.
    Tap("ToolPage/Content/t_03");
    Picture<"InventoryUI">("tools");
    Tap("Tabs/Special");
    Tap("SpecialPage/Content/s_01");
    Picture<"InventoryUI">("not_for_exchange");
    Tap("Tabs/Special");  // closes the bubble
    Tap("SpecialPage/Content/pb_pick_1");
    Picture<"InventoryUI">("special");
    Tap("Info/Use");
    Await("Choices/Choice");
    Play(0.5s);
    Tap("Choices/Choice");
    Picture<"PickBoxOpen">();
}
