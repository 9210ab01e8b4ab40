// The editions of the egg mine. The README of the minigames explains how to add one.
#pragma once

#include "minigames/kit/EditionRow.h"

struct MinerRow {
    EditionRow edition;
    std::string finalDecoration;           // "d_53"
    std::string video = "hook_egg_miner";  // ad placement of the video that pays for hooks
    CatalogueName rewards{"Config" + edition.Title() + "Reward"};
};

inline const MinerRow minerRows[] = {
    {
        .edition =
            {
                .eventName = "egg_miner",
                .look = "miner",
                .filePrefix = "EggMinerSaveData_",
                .cloudPrefix = "Minigame_EggMiner_",
                .backupCategory = "eggminer",
                .cardSource = "EggMiner",
                .counterType = "Event_Vizari_Zed_Orez",
                .startCounter = "start",
                .scene = "EggsMiner/Gameplay",
                .isBesideIsland = true,
                .lesson = "egg_miner_intro",
                .startTimeColor = "C35109",
                .dialog = "ds_minner_egg",
                .startUICommand = "spawn_eggminer_start_ui",
                .endUICommand = "spawn_eggminer_end_ui",
                .popupComesFirst = true,
                .clickIconAction = "ClickEggMinerIcon",
                .assignIconAction = "AssignEggMinerIcon",
            },
        .finalDecoration = "d_53",
        .rewards = {"ConfigEggMinerReward"},
    },
};
