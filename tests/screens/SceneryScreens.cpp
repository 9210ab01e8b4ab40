/*
 * Pictures the islands themselves: the furnished home island, and views of islands 2, 3, 4 and
 * 103. Each walk starts from a save with a chosen level and quests, and often buildings and
 * bridges, then aims the camera by position and zoom or by looking at a named object. The home
 * walk also writes crops, animals and decorations into the save as it starts. Walks abroad start
 * on their island, except GlowcapIsle, which pictures the way there.
 */
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/island/CameraController.h"
#include "game/objects/resources/MineralAds.h"
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/shell/SceneRoles.h"
#include "game/story/TutorialController.h"
#include "runtime/ui/TouchCamera.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/Abroad.h"

namespace {
// Furnishes the home island as at the end of the story, with buildings, crops, animals and decorations.
void FurnishHome() {
    // Both shrubs get a harvest time, so that the save counts them as harvested.
    for (const Vector2Int shrub : {Vector2Int{-6, -32}, {-7, -32}}) DataWrapperResource::SetResourceHarvestTimestamp(shrub);
    // The first pair fixes the element type, and the plain braces after it are converted to that
    // type. The level comes from the configuration, so the buildings stay at their maximum if it
    // changes.
    for (const auto& [building, cell] : {std::pair{"b_07", Vector2Int{-6, -24}}, {"b_15", {-6, -35}}, {"b_18", {0, -24}}})
        DataWrapperBuilding::CreateBuilding(building, cell)->level = ConfigWrapperBuilding::GetBuildingMaxLevel(building);
    for (const auto& [plant, cell] :
         {std::pair{"p_02", Vector2Int{-11, -19}}, {"p_03", {-11, -21}}, {"p_05", {-13, -19}}, {"p_01", {-13, -21}}}) {
        DataWrapperPlant::CreateFarm(cell);
        // back() is the farm created on the line above, so the plant has to be set before the next
        // farm is added.
        DataWrapperPlant::GetFarms().back()->plantId = plant;  // ripe
    }
    // Marks the hint about tapping a plot as done, so that it does not come up over the ripe
    // crops.
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::tapPlot);
    // A feeding time of now makes the animals count as just fed.
    for (const auto& [animal, cell] : {std::pair{"a_01", Vector2Int{-13, -27}}, {"a_03", {-13, -25}}, {"a_02", {-12, -29}}})
        DataWrapperAnimal::CreateAnimal(animal, cell)->timeStampFeed = TimeManager::UnixTimeNow();
    for (const auto& [decoration, cell] : {std::pair{"d_23", Vector2Int{-6, -38}},
                                           {"d_22", {-9, -33}},
                                           {"d_15", {-2, -28}},
                                           {"d_10", {-4, -26}},
                                           {"d_21", {-9, -36}},
                                           {"d_19", {-7, -30}},
                                           {"d_11", {-9, -38}},
                                           {"d_16", {-5, -28}},
                                           {"d_16", {-5, -27}},
                                           {"d_24", {-4, -31}}})
        DataWrapperDecoration::CreateDecoration(decoration, cell, false);
}
}

SCREENS(HomeRestored) {
    StartGameAt({.level = 24,
                 .quests = {"q3_03"},
                 .buildings = {{"b_02", 4}, {"b_03", 4}, {"b_04", 3}, {"b_09", 4}, {"b_10", 2}},
                 .bridges = {"br_1_1", "br_1_2", "br_1_5"},
                 .changeSave = [](GameData& data) {
                     // The save keeps characters as numbers, hence the conversion to int.
                     for (const auto helper : {CharacterName::Grayson, CharacterName::August, CharacterName::Zach, CharacterName::Nylah})
                         data.unlockCharacter.push_back(int(helper));
                     // Runs inside changeSave, so the furnishing is part of the save that the game
                     // starts with.
                     FurnishHome();
                 }});
    CloudManager::Instance()->CheckCloudActive({0, 0}, 60);
    CameraController::Instance()->MoveTo(Vector3{10.2f, -7.4f}, 0);
    Scenes::FindFirst<TouchCamera>()->SetZoom(6.2f);
    // The main interface and the ad objects are both hidden, because the picture should show the
    // village alone.
    HideMainUI();
    for (const auto& ad : Scenes::FindAll<MineralAds>()) ad->Object().SetActive(false);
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

// No buildings or bridges are given here, so the pictures show the island as found on arrival.
// TanglewaterRestored is the counterpart with both.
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
    // The interface is hidden just for the temple picture. It is shown again before the walk goes
    // on to the crafting popup.
    HideMainUI();
    Picture<"UIPlay">("temple", 2s);
    ShowMainUI();
    Look("b_401");
    Tap("b_401");
    Picture<"CraftingUI">("potter", 2s);
}

SCREENS_WITH(Abroad<ScreenTest>, GlowcapIsle) {
    // Starts with StartGameAt instead of StartOnIsland, because the port and the tutorial that
    // leads to the island are pictured first.
    StartGameAt({.level = 12, .quests = {"qs_daophu103"}});
    Look("EventPort");
    Picture<"UIPlay">("port", 2s);
    TutorialController::Instance()->ActivateTut("tt_daoevent");
    Picture<"Port/Content">();
    // The tutorial has four steps here: Port, Map, Festivals and Island. Map is pressed without a
    // picture of its own.
    Press("Port/Content");
    Press("Map/Content/Spot");
    Picture<"Festivals/Content">();
    Press("Festivals/Content/Spot");
    Picture<"Island/Content">();
    Press("Island/Content");
    // Called before sailing, so that the side quests are already quiet when the landing is
    // pictured.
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
    // The camera leaves b_701 only after its picture is taken, so this position and zoom apply to
    // the mere alone.
    CameraController::Instance()->MoveTo(Vector3{0, 6}, 0);
    CameraController::Instance()->Zoom(8.5f, 0);
    Picture<"UIPlay">("mere", 2s);
}
