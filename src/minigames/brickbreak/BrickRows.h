// The editions of brick-break. The README of the minigames explains how to add one.
#pragma once

#include "minigames/kit/EditionRow.h"

// `edition` must stay the first member: members are initialised in order of declaration, and the
// default name of the rewards catalogue is built from its title.
struct BrickRow {
    EditionRow edition;
    std::string video = "hammer_brick_break";  // ad placement of the video that pays for hammers
    CatalogueName rewards{"Config" + edition.Title() + "Reward"};
};

// Designated initialisers must follow the order in which the fields are declared. A field that is
// left out takes its default, as `video` does here, while `rewards` is given and so replaces the
// name built from the title.
inline const BrickRow brickRows[] = {
    {
        .edition =
            {
                .eventName = "brick_break",
                .look = "brick",
                .filePrefix = "BrickBreakSaveData_",
                .cloudPrefix = "Minigame_Brick_",
                .backupCategory = "brick_easter",
                .source = "minigame_brick_easter",
                .cardSource = "BreakBrick",
                .baselines = EditionRow::Baselines::Of("brick"),
                .scene = "BrickBreak/Gameplay",
                .isBesideIsland = true,
                .lesson = "brick_easter_intro",
                .startTimeColor = "C24E00",
                .dialog = "ds_brick_easter",
                .islandTutorial = "tut_brick_easter",
                .startUICommand = "spawn_brick_easter_start_ui",
                .endUICommand = "spawn_brick_easter_end_ui",
                .closeAction = "CloseEventBrickBreakPopup",
            },
        .rewards = {"ConfigBrickBreakReward"},
    },
};
