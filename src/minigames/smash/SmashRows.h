// The editions of Smash. The README of the minigames explains how to add one.
#pragma once

#include "minigames/kit/EditionRow.h"
#include "minigames/smash/SmashConfig.h"

struct SmashRow {
    EditionRow edition;
    SmashRules::Theme theme = SmashRules::eggs;
    std::string finalDecoration;  // "d_51"
    CatalogueName rewards{"Config" + edition.Title() + "Reward"};
    CatalogueName layouts{"Config" + edition.Title() + "EntityPosition"};
    bool hidesUnpayable = false;  // hides the purchase if the player has too few gems
    bool hidesDone = false;       // hides the rewards of completed milestones
    bool endsAtOnce = false;      // leaves the board when the time is up; asks first if tools are left
};

inline const EditionRow::Baselines smashBaselines{
    .startTime = "crack_egg_start_time",
    .timePlayed = "crack_egg_time_played_start",
    .gemsSpent = "smash_gem_spend_on_start",
    .energySpent = "smash_energy_spend_on_start",
    .secondsInGame = "crack_egg_ingame_time",
};

inline const SmashRow smashRows[] = {
    {
        .edition =
            {
                .eventName = "smash",
                .look = "smash",
                .filePrefix = "SmashSaveData_",
                .cloudPrefix = "Minigame_Smash_",
                .backupCategory = "smash_easter",
                .source = "minigame_smash_easter",
                .cardSource = "EggSmash",
                .counterType = "user_smash_egg",
                .baselines = smashBaselines,
                .scene = "Smash/Gameplay",
                .isBesideIsland = true,
                .dialog = "ds_breakegg_aprilfish",
                .islandTutorial = "tut_smash_easter",
                .startUICommand = "spawn_smash_easter_start_ui",
                .endUICommand = "spawn_smash_easter_end_ui",
                .waitsForAlbum = true,
                .closeAction = "CloseEventSmashPopup",
                .clickIconAction = "ClickSmashEventIcon",
                .assignIconAction = "AssignMinigameSmashIcon",
            },
        .finalDecoration = "d_51",
        .layouts = {"ConfigSmashEntityPosition", "config_smash_easter_position"},
    },
    {
        .edition =
            {
                .eventName = "FindGame_Pearl",
                .look = "pearl",
                .packPrefix = "pearl_sale_",
                .source = "FindGame_Pearl",
                .cardSource = "FindGame_Pearl",
                .counterType = "user_FindGame_Pearl",
                .baselines = smashBaselines,
                .lesson = "intro_smash",
                .startTimeColor = "C04900",
                .saleTimeColor = "C14D00",
                .startUICommand = "spawn_FindGame_Pearl_start_ui",
                .endUICommand = "spawn_FindGame_Pearl_end_ui",
                .closeAction = "CloseEventFindGamePearlPopup",
                .clickIconAction = "ClickFindGamePearlIcon",
                .assignIconAction = "AssignFindGamePearlIcon",
            },
        .theme = SmashRules::shells,
        .finalDecoration = "d_55",
        .layouts = {"ConfigPearlEntityPosition", "config_pearl_position"},
        .hidesUnpayable = true,
        .hidesDone = true,
        .endsAtOnce = true,
    },
};
