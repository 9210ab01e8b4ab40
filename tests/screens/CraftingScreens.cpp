#include "game/save/DataController.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/Placed.h"
#include "tests/support/WatchAds.h"

SCREENS_WITH(WithAds<ScreenTest>, Crafting) {
    StartGameAt({.level = 14,
                 .items = {{"m_20", 9}, {"m_21", 9}, {"m_22", 4}, {"t_10", 2}, {"t_11", 1}, {"bs_01", 2}},
                 .buildings = {{"b_04", 2}},
                 .changeSave = [](GameData& data) { data.firstIAPActive = true; }});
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

namespace {
class WithPlacedBuildings : public ScreenTest {
protected:
    void StartWith(std::string id, Progress progress) { StartGameAt(WithPlaced(std::move(id), std::move(progress))); }
    void Visit(std::string_view id) {
        Look(id);
        Tap(id);
        Play(1200ms);
    }
};
}

SCREENS_WITH(WithPlacedBuildings, TableBeforeTheGrill) {
    StartGameAt({.level = 1});
    Visit("b_10");
    Picture<"EatingUI">("nothing_yet");
}

SCREENS_WITH(WithPlacedBuildings, Salvage) {
    StartWith("b_17", {.level = 12, .items = {{"t_01", 3}, {"t_02", 3}}});
    Visit("b_17");
    for (int i = 0; i < 4; ++i) Tap("Cards/t_69");
    Away(25min);
    Picture<"SalvageUI">("", 1200ms);
}

SCREENS_WITH(WithPlacedBuildings, SalvageTutorial) {
    StartWith("b_17", {.level = 10, .quests = {"q10_03"}});
    std::erase(DataController::Data().tutorials, "tt_salvage");
    TutorialController::Instance()->ActivateTut("tt_salvage");
    Picture<"Yard">("", 2s);
    Tap("Yard/Content/Spot");
    Picture<"Pack">("", 1500ms);
    Tap("Pack/Content/Spot");
    Picture<"Unpack">("", 1500ms);
}

SCREENS_WITH(WithPlacedBuildings, Lighthouse) {
    StartWith("b_18", {.level = 14, .items = {{"m_21", 9}, {"m_23", 4}}, .changeSave = [](GameData& data) {
                           data.lighthouseState = {.currentPoint = 40, .lastMilestoneRewarded = 20, .unlockRewarded = {0}};
                       }});
    Look("b_18");
    Picture<"Light">();
    Visit("b_18");
    Picture<"LighthouseCraftingUI">("info");
    Tap("Info/Go");
    for (int i = 0; i < 2; ++i) Tap("Cards/t_lh_01");
    Tap("Cards/t_lh_02");
    Picture<"LighthouseCraftingUI">();
    Away(10min);
    Await("Slots/t_lh_01/Ready");
    Tap("Slots/t_lh_01/Ready");
    Await("NewRecipe/Continue");
    Picture<"LighthouseCraftingUI">("recipe");
    TapAt({640, 100});
    Play(100ms);
    Tap("Box[3]/Closed");
    Picture<"LighthouseCraftingUI">("box");
    Tap("Panel/Gifts");
    Picture<"LighthouseCraftingUI">("collection");
}

SCREENS_WITH(WithPlacedBuildings, Garden) {
    StartWith("b_05", {.level = 14, .items = {{"m_20", 9}}});
    Visit("b_05");
    Drag("Cards/t_20", "Panel/Queue");
    Tap("CraftingUI/Panel/Close");
    Away(30min);
    Picture<"Crop">("", 1200ms);
}

SCREENS_WITH(WithPlacedBuildings, Ranch) {
    StartWith("b_06", {.level = 14, .items = {{"m_10", 4}, {"m_11", 2}}});
    Visit("b_06");
    for (int i = 0; i < 2; ++i) Tap("Cards/t_22");
    Tap("CraftingUI/Panel/Close");
    Picture<"Animal">();
}
