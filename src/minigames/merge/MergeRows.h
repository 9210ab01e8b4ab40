// The editions of the merge game. The README of the minigames explains how to add one.
#pragma once

#include "minigames/kit/EditionRow.h"

// One row describes one edition: its shared settings in `edition`, then names derived from them.
// The initializers run in the order of declaration and read `edition`, so it has to stay the first
// member. A row that sets a field by name replaces the derived value; a field left out keeps it.
struct MergeRow {
    EditionRow edition;
    std::string suffix = "_" + edition.tag;                         // of text keys of the main chain
    std::string pieces = "Merge" + edition.Title() + "Entity.png";  // sprites of the pieces: "…[Main_1]"
    // For look "farm" this gives "_farm". An edition whose icons carry no suffix has to set an
    // empty string itself, as the first row does.
    std::string iconSuffix = "_" + edition.look;                    // of icons outside the board: "Main_3_farm"
    // One derived name only, while the two fields below also derive a second one from the look,
    // such as "config_merge_farm_entity".
    CatalogueName rewards{"ConfigMerge" + edition.Title() + "Reward"};
    CatalogueName entities{"ConfigMerge" + edition.Title() + "Entity", "config_merge_" + edition.look + "_entity"};
    // Unlike the other catalogues, the first name here starts with "Config/".
    CatalogueName questRates{"Config/ConfigMerge" + edition.Title() + "Event", "config_merge_" + edition.look + "_event"};
    bool sellsForVideos = false;   // to players who have never bought anything
    bool addsUpLeftovers = false;  // the end pays equal items as one
};

// The rows are `inline`, so all files that include this header share one array. Designated
// initializers must follow the order of declaration. The first row overrides names that don't fit
// the derived pattern; the farm and beach rows set only `edition`, so both flags at the end stay
// false for them.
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
