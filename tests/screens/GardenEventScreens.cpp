#include "game/events/garden/GardenObjectHolder.h"
#include "game/island/CameraController.h"
#include "tests/screens/ScreenTest.h"

// Every object of the garden, in each of its four looks.
SCREENS(GardenLooks) {
    StartGameAt({.level = 12, .quests = {"qs_cau3"}, .bridges = {"br_1_1", "br_1_2", "br_1_3"}});
    CameraController::Instance()->MoveTo(Vector3{35, -9.5f}, 0);
    for (int version = 0; version <= 3; ++version) {
        for (const auto& object : Scenes::FindAll<GardenObjectHolder>()) object->SpawnObject(version);
        Picture<"UIPlay">("garden_" + std::to_string(version));
    }
}
