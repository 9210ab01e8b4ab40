// The editions of the merge game. A further one is a row here, its texts and its pictures: README.md tells the way.
#pragma once

#include "minigames/kit/EditionRow.h"

struct MergeRow {
    EditionRow edition;
    std::string suffix = "_" + edition.tag;                         // of the main chain's texts
    std::string pieces = "Merge" + edition.Title() + "Entity.png";  // their pictures are "…[Main_1]"
    std::string iconSuffix = "_" + edition.look;                    // "Main_3_farm" is the icon outside of the board
    CatalogueName rewards{"ConfigMerge" + edition.Title() + "Reward"};
    CatalogueName entities{"ConfigMerge" + edition.Title() + "Entity", "config_merge_" + edition.look + "_entity"};
    CatalogueName questRates{"Config/ConfigMerge" + edition.Title() + "Event", "config_merge_" + edition.look + "_event"};
    bool sellsForVideos = false;  // to who has never paid
    bool addsUpLeftovers = false;
};

inline const MergeRow mergeRows[] = {
    {
        .edition =
            {
                .eventName = "merge_valentine",
                .look = "valentine",
                .filePrefix = "MergeValentineSaveData_",
                .cloudPrefix = "Minigame_Merge_Valentine_",
                .backupCategory = "valentine",
                .startCounter = "start",
                .endCounter = "end",
                .completeCounter = "complete",
                .baselines = EditionRow::Baselines::Of("merge"),
                .scene = "MergeValentine/Gameplay",
                .startUICommand = "spawn_valentine_start_ui",
                .endUICommand = "spawn_valentine_end_ui",
            },
        .iconSuffix = "",
        .rewards = {"ConfigMergeValentineReward", "config_merge_valentine_reward"},
        .questRates = {"Config/ConfigMergeEvent", "config_merge_valentine_event"},
        .sellsForVideos = true,
        .addsUpLeftovers = true,
    },
    {
        .edition =
            {
                .eventName = "Merge_Farm",
                .look = "farm",
                .filePrefix = "MergeFarmSaveData_",
                .cloudPrefix = "Minigame_MergeFarm_",
                .backupCategory = "farm",
                .startCounter = "start",
                .endCounter = "end",
                .completeCounter = "complete",
                .baselines = EditionRow::Baselines::Of("merge"),
                .scene = "MergeFarm/Gameplay",
                .endUICommand = "end_merge_farm_event",
            },
    },
    {
        .edition =
            {
                .eventName = "Merge_Beach",
                .look = "beach",
                .filePrefix = "MergeBeachSaveData_",
                .cloudPrefix = "Minigame_MergeBeach_",
                .backupCategory = "beach",
                .startCounter = "start",
                .endCounter = "end",
                .completeCounter = "complete",
                .baselines = EditionRow::Baselines::Of("merge"),
                .scene = "MergeBeach/Gameplay",
                .endUICommand = "end_merge_beach_event",
                .comesFirst = true,
            },
    },
};
