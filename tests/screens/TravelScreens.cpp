#include "game/island/CloudManager.h"
#include "game/travel/MapCompletePanel.h"
#include "game/travel/MapUIPopup.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/SideQuests.h"

SCREENS(Travel) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    Tap("Buttons/Map");
    MapUIPopup::Instance()->PointToIsland(2);
    Picture<"MapUIPopup">();
    Tap("Island2/Isle");
    PlayUntilScene("MAP_2");
    MapCompletePanel::Show();
    Picture<"MapCompletePanel">();
}

SCREENS(LanternReef) {
    StartGameAt({.level = 8, .quests = {"q_2_12"}, .changeSave = [](GameData& data) { data.dialogs.push_back("d_island_3"); }});
    KeepSideQuestsQuiet(3);
    Tap("Buttons/Map");
    Await("Island3/Isle");
    Tap("Island3/Isle");
    PlayUntilScene("MAP_3");
    Picture<"UIPlay">("beach", 3s);
    CloudManager::Instance()->CheckCloudActive({0, 0}, 28);
    Look("b_31");
    Picture<"UIPlay">("hut", 3s);
    Look("LanternGate");
    Picture<"UIPlay">("tower");
}
