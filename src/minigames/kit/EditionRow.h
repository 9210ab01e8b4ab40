// What an edition of a minigame is called, by the player's device, the services and the content. A further edition of a
// game is such a row, its pictures and its texts.
#pragma once

#include "runtime/base/Standard.h"

struct EditionRow {
    // --- As services and files know it ---
    std::string eventName;       // "smash": its window in the calendar, and its entry among the completed
    std::string filePrefix;      // "SmashSaveData_"
    std::string cloudPrefix;     // "Minigame_Smash_"
    std::string backupCategory;  // "smash_easter"
    std::string packPrefix;      // "smash_sale_": the packs that are its own

    // --- As reports know it ---
    std::string counterType;  // "user_smash_egg"
    std::string startCounter = "Start";
    std::string endCounter = "End";
    std::string completeCounter = "Complete";
    // Counters of the record that hold what the player had done before the run began.
    struct Baselines {
        std::string startTime, timePlayed, gemsSpent, energySpent, secondsInGame;
    } baselines;
    std::string cardSource;  // of card packs that it gives: "EggSmash"

    // --- As the content knows it ---
    // Its pictures are "Minigames/<look>_…", its texts "<look>_…": see EditionLook.h.
    std::string look;
    std::string scene;              // "Smash/Gameplay"
    bool isBesideIsland = false;    // its scene is a SideStage; else it takes the island's place
    bool startsOnlyAtHome = false;  // a run that has begun goes on everywhere
    // Colours of the time that is left: in the popup that begins the event, and in its sale.
    std::string startTimeColor = "FFFFFF", saleTimeColor = "EF004F";

    // --- Its beginning and its end on the island ---
    bool waitsForAlbum = false;                                  // the card album introduces itself first
    std::string dialog;                                          // "ds_breakegg_aprilfish"
    std::string islandTutorial;                                  // "tut_smash_easter"
    std::string startUICommand, endUICommand;                    // their turns in the popup queue
    bool popupComesFirst = false;                                // and the talk after it
    bool comesFirst = false;                                     // its icon, when the quest that unlocks it has just begun it
    std::string closeAction, clickIconAction, assignIconAction;  // what that tutorial may ask for (EventTutorialActions)
};
