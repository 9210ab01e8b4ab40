// The editions of the merge game. A further one is a row of names, its texts and its pictures.
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "minigames/kit/Editions.h"
#include "minigames/merge/MergeEdition.h"

namespace {
// Each of the three rows copies these names, so nothing in them tells one edition from another.
// They stand above the registrations at the end because objects of one source file are initialised
// from top to bottom, and a maker that runs during start-up must find them filled in.
const EditionRow::Baselines baselines{
    .startTime = "merge_start_time",
    .timePlayed = "merge_time_played_start",
    .gemsSpent = "merge_gem_spend_on_start",
    .energySpent = "merge_energy_spend_on_start",
    .secondsInGame = "merge_ingame_time",
};

// All three remember together when their sale opened by itself.
SaleLadder::Row SaleOf(const std::string& lesson, const std::string& source) {
    // Only the lesson and the source vary. Members that are not named here, such as group, keep
    // the defaults of SaleLadder::Row.
    return {.lesson = lesson,
            .source = source,
            .shownOnce = "auto_show_valentine_sale",
            .lastAutoShow = "auto_show_sale_valentine",
            .countsShows = true};
}

// It remembers both in one place, so it greets only who has never seen it.
SaleLadder::Row VideoSaleOf(const std::string& lesson, const std::string& source) {
    // This key differs from both keys in SaleOf, so the two kinds of sale do not share their
    // memory.
    const std::string shown = "auto_show_sale_ads_valentine";
    return {.lesson = lesson, .source = source, .shownOnce = shown, .lastAutoShow = shown, .group = std::string(Constants::GroupVyr::ADS)};
}

// The only maker here that fills in videoSale, and the only one that uses VideoGameData, whose
// field list also holds saleType and adsWatch. The record type decides which fields the file
// contains, so exchanging it changes the format of the saved progress.
std::unique_ptr<Edition> MakeValentine() {
    const std::string source = "minigame_merge_valentine", lesson = "intro_merge_valentine";
    // Designated initialisers must follow the order in which the members are declared, so a new
    // entry goes to its declared place and not simply to the end. The getters for rewardText,
    // pieceText and eventConfig are handed over without being called, so this function itself
    // reads no settings.
    return std::make_unique<MergeEditionOf<Merge::VideoGameData>>(
        EditionRow{
            .eventName = "merge_valentine",
            .filePrefix = "MergeValentineSaveData_",
            .cloudPrefix = "Minigame_Merge_Valentine_",
            .backupCategory = "valentine",
            .packPrefix = "merge_valentine_sale_",
            .counterType = "user_merge_valentine",
            .startCounter = "start",
            .endCounter = "end",
            .completeCounter = "complete",
            .baselines = baselines,
            .look = "valentine",
            .scene = "MergeValentine/Gameplay",
            .dialog = "ds_merge_valentine",
            .islandTutorial = "tut_merge_valentine",
            .startUICommand = "spawn_valentine_start_ui",
            .endUICommand = "spawn_valentine_end_ui",
        },
        MergeRow{
            .suffix = "_merge_valentine",
            .lesson = lesson,
            .source = source,
            .tag = "merge_valentine",
            .pieces = "MergeValentineEntity.png",
            .sale = SaleOf(lesson, source),
            .videoSale = VideoSaleOf(lesson, source),
            .rewardText = &RemoteSettings::GetMergeRewardConfig,
            .pieceText = &RemoteSettings::GetMergeEntityConfig,
            .packagedRewards = "ConfigMergeValentineReward",
            .packagedPieces = "ConfigMergeValentineEntity",
            .eventConfig = &RemoteSettings::GetMergeEventConfig<Merge::ConfigMergeEvent>,
        });
}

// Farm has no sale for videos, so it uses PlainGameData, which leaves saleType and adsWatch out of
// the file.
std::unique_ptr<Edition> MakeFarm() {
    const std::string source = "minigame_merge_farm", lesson = "intro_merge_farm";
    // GetMergeFarmEntityConfig takes no argument, but pieceText is given a string, so a lambda
    // accepts the string and drops it. MakeValentine can pass its getter directly.
    return std::make_unique<MergeEditionOf<Merge::PlainGameData>>(
        EditionRow{
            .eventName = "Merge_Farm",
            .filePrefix = "MergeFarmSaveData_",
            .cloudPrefix = "Minigame_MergeFarm_",
            .backupCategory = "farm",
            .packPrefix = "merge_farm_sale_",
            .counterType = "user_merge_farm",
            .startCounter = "start",
            .endCounter = "end",
            .completeCounter = "complete",
            .baselines = baselines,
            .look = "farm",
            .scene = "MergeFarm/Gameplay",
            .dialog = "ds_merge_farm",
            .islandTutorial = "tut_merge_farm",
            .startUICommand = "spawn_merge_farm_start_ui",
            .endUICommand = "end_merge_farm_event",
        },
        MergeRow{
            .suffix = "_merge_farm",
            .lesson = lesson,
            .source = source,
            .tag = "merge_farm",
            .pieces = "MergeFarmEntity.png",
            .iconSuffix = "_farm",
            .sale = SaleOf(lesson, source),
            .listsLeftoversSingly = true,
            .rewardText = &RemoteSettings::GetMergeFarmRewardConfig,
            .pieceText = [](const std::string&) { return RemoteSettings::GetMergeFarmEntityConfig(); },
            .packagedRewards = "ConfigMergeFarmReward",
            .packagedPieces = "ConfigMergeFarmEntity",
            .eventConfig = &RemoteSettings::GetMergeFarmEventConfig<Merge::ConfigMergeEvent>,
        });
}

// It has the shape of MakeFarm with one more entry, comesFirst, which no other maker here sets.
// When a maker is copied for a new edition, filePrefix and cloudPrefix have to change as well, or
// two editions would use the same names for their progress.
std::unique_ptr<Edition> MakeBeach() {
    const std::string source = "minigame_merge_beach", lesson = "intro_merge_beach";
    return std::make_unique<MergeEditionOf<Merge::PlainGameData>>(
        EditionRow{
            .eventName = "Merge_Beach",
            .filePrefix = "MergeBeachSaveData_",
            .cloudPrefix = "Minigame_MergeBeach_",
            .backupCategory = "beach",
            .packPrefix = "merge_beach_sale_",
            .counterType = "user_merge_beach",
            .startCounter = "start",
            .endCounter = "end",
            .completeCounter = "complete",
            .baselines = baselines,
            .look = "beach",
            .scene = "MergeBeach/Gameplay",
            .dialog = "ds_merge_beach",
            .islandTutorial = "tut_merge_beach",
            .startUICommand = "spawn_merge_beach_start_ui",
            .endUICommand = "end_merge_beach_event",
            .comesFirst = true,
        },
        MergeRow{
            .suffix = "_merge_beach",
            .lesson = lesson,
            .source = source,
            .tag = "merge_beach",
            .pieces = "MergeBeachEntity.png",
            .iconSuffix = "_beach",
            .sale = SaleOf(lesson, source),
            .listsLeftoversSingly = true,
            .rewardText = &RemoteSettings::GetMergeBeachRewardConfig,
            .pieceText = [](const std::string&) { return RemoteSettings::GetMergeBeachEntityConfig(); },
            .packagedRewards = "ConfigMergeBeachReward",
            .packagedPieces = "ConfigMergeBeachEntity",
            .eventConfig = &RemoteSettings::GetMergeBeachEventConfig<Merge::ConfigMergeEvent>,
        });
}

// This line passes the makers as functions and does not call them. A new maker has to be listed
// here too, because nothing else in this file refers to the makers and the unnamed namespace hides
// them from other files.
const EditionRegistration valentine(MakeValentine), farm(MakeFarm), beach(MakeBeach);
}
