/*
 * Pictures islands 5 and 6, each once on arrival and once built up. The level, quests, buildings
 * and bridges handed to StartOnIsland decide which of the two states appears. The tests then look
 * at one place after another, and the last one goes on to finish island 6 and reach the ending.
 */
#include "game/shell/SceneRoles.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/Abroad.h"

SCREENS_WITH(Abroad<ScreenTest>, CoveWrecked) {
    StartOnIsland(5, {.level = 16, .quests = {"q_4_20"}});
    Picture<"UIPlay">("landing", 2s);
    for (const char* place : {"b_501", "b_502", "b_506"}) {
        Look(place);
        Picture<"UIPlay">(place);
    }
}

SCREENS_WITH(Abroad<ScreenTest>, CoveRestored) {
    StartOnIsland(5, {.level = 20,
                      .quests = {"q_5_21"},
                      .buildings = {{"b_5", 4}, {"b_501", 2}, {"b_502", 1}, {"b_504", 2}, {"b_506", 1}},
                      .bridges = {"br_5_1", "br_5_2"}});
    // Takes the interface away first, so that it does not cover the places.
    HideMainUI();
    for (const char* place : {"b_5", "b_504", "Gold", "br_5_3"}) {
        Look(place);
        Picture<"UIPlay">(place, 2s);
    }
}

SCREENS_WITH(Abroad<ScreenTest>, PeakSnowedIn) {
    StartOnIsland(6, {.level = 21, .quests = {"q_5_50"}});
    Picture<"UIPlay">("landing", 2s);
    for (const char* place : {"b_601", "b_603", "b_6"}) {
        Look(place);
        Picture<"UIPlay">(place);
    }
}

SCREENS_WITH(Abroad<ScreenTest>, PeakLit) {
    StartOnIsland(6, {.level = 25,
                      .quests = {"q_6_23"},
                      .buildings = {{"b_6", 3}, {"b_601", 2}, {"b_602", 1}, {"b_603", 2}, {"b_605", 1}, {"b_606", 1}, {"b_607", 1}},
                      .bridges = {"br_6_1", "br_6_2", "br_6_3"},
                      .changeSave = [](GameData& data) {
                          data.unlockCharacter.insert(data.unlockCharacter.end(), {int(CharacterName::August), int(CharacterName::Nylah)});
                      }});
    for (const char* place : {"b_601", "b_607"}) {
        Look(place);
        Picture<"UIPlay">(place, 2s);
    }
    // b_6 starts at level 3, and raising it once more completes the island. The claim and the
    // dialog must follow in this order before the fireworks and the ending panel come.
    Raise("b_6");
    Press("MapCompletePanel/Panel/Claim");
    Hear("d_island_6");
    Picture<"Fireworks">("", 4s);
    Picture<"EndingPanel">("", 5s);
}
