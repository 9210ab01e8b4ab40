#include "game/save/DataController.h"
#include "game/save/player/DataWrapperStorage.h"
#include "tests/screens/ScreenTest.h"

SCREENS(BuildMenu) {
    StartGameAt({.level = 6, .items = {{"ss_003", 90}}, .changeSave = [](GameData& data) { data.firstIAPActive = true; }});
    Tap("Buttons/Build");
    Picture<"BuildingUI">("buildings");
    for (const std::string tab : {"Animals", "Energy", "Materials", "Decorations", "Stored"}) {
        Tap("Tabs/" + tab);
        Picture<"BuildingUI">(tab);
    }
    DataController::Data().hasFirstIAPBoost = true;
    DataWrapperStorage::AddObjectToStorage("d_42", 1);
    DataWrapperStorage::AddObjectToStorage("d_01", 3);
    Tap("Tabs/Energy");
    Await("Daily/Open/Claim");
    Play(0.3s);
    Tap("Daily/Open/Claim");
    Picture<"BuildingUI">("claimed", 3s);
    Tap("Tabs/Stored");
    Picture<"BuildingUI">("gifts");
}
