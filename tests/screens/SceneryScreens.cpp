#include "game/island/CameraController.h"
#include "game/story/TutorialController.h"
#include "runtime/ui/TouchCamera.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/Abroad.h"

SCREENS_WITH(Abroad<ScreenTest>, HomeFromAfar) {
    StartGameAt({.level = 8,
                 .quests = {"q3_03"},
                 .buildings = {{"b_02", 3}, {"b_03", 2}, {"b_04", 2}, {"b_09", 2}, {"b_10", 1}},
                 .bridges = {"br_1_1", "br_1_2"}});
    CameraController::Instance()->MoveTo(Vector3{10.5f, -6.6f}, 0);
    Scenes::FindFirst<TouchCamera>()->SetZoom(7);
    Picture<"UIPlay">("village", 3s);
}

SCREENS_WITH(Abroad<ScreenTest>, SunstoneFromAfar) {
    StartOnIsland(2, {.level = 5, .quests = {"q3_03"}, .buildings = {{"b_2", 2}}, .bridges = {"br_2_1"}});
    CameraController::Instance()->MoveTo(Vector3{-2, 4.6f}, 0);
    Scenes::FindFirst<TouchCamera>()->SetZoom(6);
    Picture<"UIPlay">("temple", 3s);
}

SCREENS_WITH(Abroad<ScreenTest>, ReefFromAfar) {
    StartOnIsland(3, {.level = 9, .quests = {"q_3_18"}, .buildings = {{"b_3", 3}}, .bridges = {"br_3_1", "br_3_2"}});
    CameraController::Instance()->MoveTo(Vector3{0, 2.4f}, 0);
    Scenes::FindFirst<TouchCamera>()->SetZoom(7);
    Picture<"UIPlay">("lagoon", 3s);
}

SCREENS_WITH(Abroad<ScreenTest>, Tanglewater) {
    StartOnIsland(4, {.level = 10, .quests = {"q_3_18"}});
    Picture<"UIPlay">("landing");
    Look("Cleaning");
    Picture<"UIPlay">("flood");
}

SCREENS_WITH(Abroad<ScreenTest>, TanglewaterRestored) {
    StartOnIsland(4, {.level = 14,
                      .quests = {"q_4_20"},
                      .buildings = {{"b_4", 3}, {"b_401", 1}, {"b_402", 1}, {"b_403", 1}, {"b_404", 3}},
                      .bridges = {"br_4_1", "br_4_2", "br_4_3"}});
    Look("b_404");
    Picture<"UIPlay">("works", 3s);
    CameraController::Instance()->MoveTo(Vector3{-3, 4.4f}, 0);
    Picture<"UIPlay">("temple", 2s);
    Look("b_401");
    Tap("b_401");
    Picture<"CraftingUI">("potter", 2s);
}

SCREENS_WITH(Abroad<ScreenTest>, GlowcapIsle) {
    StartGameAt({.level = 12, .quests = {"qs_daophu103"}});
    Look("EventPort");
    Picture<"UIPlay">("port", 2s);
    TutorialController::Instance()->ActivateTut("tt_daoevent");
    Picture<"Port/Content">();
    Press("Port/Content");
    Press("Map/Content/Spot");
    Picture<"Festivals/Content">();
    Press("Festivals/Content/Spot");
    Picture<"Island/Content">();
    Press("Island/Content");
    KeepSideQuestsQuiet(103);
    SailTo(103);
    Picture<"UIPlay">("landing", 2s);
}

SCREENS_WITH(Abroad<ScreenTest>, GlowcapIsleRestored) {
    StartOnIsland(103, {.level = 14,
                        .quests = {"q_103_16"},
                        .buildings = {{"b_103", 3}, {"b_701", 2}, {"b_702", 1}, {"b_703", 1}},
                        .bridges = {"br_103_1", "br_103_2"}});
    Look("b_701");
    Picture<"UIPlay">("post", 3s);
    CameraController::Instance()->MoveTo(Vector3{0, 6}, 0);
    CameraController::Instance()->Zoom(8.5f, 0);
    Picture<"UIPlay">("mere", 2s);
}
