#include "game/save/DataController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"

SCREENS_WITH(WithAds<ScreenTest>, Crafting) {
    StartGameAt({.level = 14,
                 .items = {{"m_20", 9}, {"m_21", 9}, {"m_22", 4}, {"t_10", 2}, {"t_11", 1}, {"bs_01", 2}},
                 .buildings = {{"b_04", 2}},
                 .andAlso = [](GameData& data) { data.firstIAPActive = true; }});
    StartAds();
    DataController::Data().level = 15;
    Look("b_04");
    Tap("b_04");
    Picture<"CraftingUI">("empty", 1200ms);
    for (const char* card : {"Cards/t_01", "Cards/t_09", "Cards/t_09"}) Drag(card, "Panel/Queue");
    Tap("Cards/t_08");
    Picture<"CraftingUI">();
    Tap("Queue/Boost");
    Picture<"CraftingUI">("boosters");
    Tap("CraftingUI/Panel/Close");
    Picture<"Bubbles">();
    Look("b_10");
    Picture<"Dishes">();
    Tap("b_10");
    Play(1200ms);
    Drag("Cards/t_10", "Panel/Queue");
    Tap("Cards/t_11");
    Tap("Cards/t_11");
    Picture<"EatingUI">();
}
