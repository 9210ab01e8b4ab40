// What an edition of a minigame is called, by the player's device, the services and the content. A row says what is its own; all
// other names follow from that, but for those under which players' files and services know an older one.
//
//     {.edition = {.eventName = "merge_winter", .look = "winter"}}
#pragma once

#include "runtime/base/Text.h"

// A text that the game brings, and its name at the service, whose text counts first.
struct CatalogueName {
    std::string text;  // "ConfigPearlReward"
    std::string remoteKey = text;
};

struct EditionRow {
    // --- Its own ---
    std::string eventName;  // "FindGame_Pearl": its window in the calendar, and its entry among the completed
    std::string look;       // "pearl": its pictures are "Minigames/pearl_…", its texts "pearl_…" (EditionLook.h)

    // --- What the other names are made of ---
    std::string tag = ToLower(eventName);

    // --- As services and files know it ---
    std::string filePrefix = eventName + "SaveData_";
    std::string cloudPrefix = "Minigame_" + eventName + "_";
    std::string backupCategory = eventName;
    std::string packPrefix = tag + "_sale_";  // the packs that are its own

    // --- As reports know it ---
    std::string source = "minigame_" + tag;  // of what it gives and takes
    std::string cardSource;                  // of card packs, where that differs
    std::string counterType = "user_" + tag;
    std::string startCounter = "Start";
    std::string endCounter = "End";
    std::string completeCounter = "Complete";
    // Counters of the record that hold what the player had done before the run began.
    struct Baselines {
        std::string startTime, timePlayed, gemsSpent, energySpent, secondsInGame;
        static Baselines Of(const std::string& game) {
            return {game + "_start_time", game + "_time_played_start", game + "_gem_spend_on_start", game + "_energy_spend_on_start",
                    game + "_ingame_time"};
        }
    } baselines = Baselines::Of(tag);

    // --- As the content knows it ---
    std::string scene = eventName + "/Gameplay";
    bool isBesideIsland = false;  // its scene is a SideStage; else it takes the island's place
    std::string lesson = "intro_" + tag;
    // Colours of the time that is left: in the popup that begins the event, and in its sale.
    std::string startTimeColor = "FFFFFF", saleTimeColor = "EF004F";

    // --- Its beginning and its end on the island ---
    std::string dialog = "ds_" + tag;
    std::string islandTutorial = "tut_" + tag;
    std::string startUICommand = "spawn_" + tag + "_start_ui", endUICommand = "spawn_" + tag + "_end_ui";  // in the popup queue
    bool waitsForAlbum = false;    // the card album introduces itself first
    bool popupComesFirst = false;  // and the talk after it
    bool comesFirst = false;       // its icon, when the quest that unlocks it has just begun it
    // What that tutorial may ask for (EventTutorialActions). `closeAction` closes the start popup, which the herald has leave before.
    std::string closeAction, clickIconAction, assignIconAction;

    // "Pearl": so are its catalogues named, and its icon in the HUD.
    std::string Title() const { return Capitalized(look); }
};
