// The names of an edition in saved files, services, reports and content. A row sets only what is specific to the edition; the other
// names have defaults, which a row overrides where saved files or services use an older name.
//
//     {.edition = {.eventName = "merge_winter", .look = "winter"}}
#pragma once

#include "runtime/base/Text.h"

// A packaged text, and its key in the remote configuration, which takes precedence over the packaged text.
struct CatalogueName {
    std::string text;  // "ConfigPearlReward"
    std::string remoteKey = text;
};

struct EditionRow {
    // --- Specific to the edition ---
    std::string eventName;  // "FindGame_Pearl": its name in the calendar and among the completed events
    std::string look;       // "pearl": its pictures are "Minigames/pearl_…", its texts "pearl_…" (EditionLook.h)

    // --- Base of the default names ---
    std::string tag = ToLower(eventName);

    // --- Names in services and saved files ---
    std::string filePrefix = eventName + "SaveData_";
    std::string cloudPrefix = "Minigame_" + eventName + "_";
    std::string backupCategory = eventName;
    std::string packPrefix = tag + "_sale_";  // start of the names of its packs

    // --- Names in reports ---
    std::string source = "minigame_" + tag;  // source of the items that the edition gives and takes, unless its game names another
    std::string cardSource;                  // source of card packs, if it differs
    std::string counterType = "user_" + tag;
    std::string startCounter = "Start";
    std::string endCounter = "End";
    std::string completeCounter = "Complete";
    // Keys of the record's counters with the player's totals at the start of the run. `secondsInGame` starts at 0.
    struct Baselines {
        std::string startTime, timePlayed, gemsSpent, energySpent, secondsInGame;
        static Baselines Of(const std::string& game) {
            return {game + "_start_time", game + "_time_played_start", game + "_gem_spend_on_start", game + "_energy_spend_on_start",
                    game + "_ingame_time"};
        }
    } baselines = Baselines::Of(tag);

    // --- Names in the content ---
    std::string scene = eventName + "/Gameplay";
    bool isBesideIsland = false;  // the scene is an OverlayScene, loaded beside the island; otherwise it replaces the island
    // Name of the lessons inside the minigame, in the record.
    std::string lesson = "intro_" + tag;
    // Text colours of the countdown in the start popup and in the sale.
    std::string startTimeColor = "FFFFFF", saleTimeColor = "EF004F";

    // --- Start and end on the island ---
    std::string dialog = "ds_" + tag;
    std::string islandTutorial = "tut_" + tag;
    std::string startUICommand = "spawn_" + tag + "_start_ui", endUICommand = "spawn_" + tag + "_end_ui";  // in the popup queue
    bool waitsForAlbum = false;    // starts only after the introduction of the card album
    bool popupComesFirst = false;  // shows the start popup before the dialog
    bool comesFirst = false;       // moves its icon to the first place if the player has just unlocked it
    // Actions of the island tutorial (EventTutorialActions). `closeAction` closes the start popup if it is still open.
    std::string closeAction, clickIconAction, assignIconAction;

    // "Pearl": part of the catalogues' names, and the name of the icon in the HUD.
    std::string Title() const { return Capitalized(look); }
};
