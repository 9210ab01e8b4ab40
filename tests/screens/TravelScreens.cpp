#include "game/travel/MapCompletePanel.h"
#include "game/travel/MapUIPopup.h"
#include "tests/screens/ScreenTest.h"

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
