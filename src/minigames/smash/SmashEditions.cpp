// The editions of Smash. A further one is a row of names, its texts and its pictures.
#include "game/core/RemoteSettings.h"
#include "minigames/kit/Editions.h"
#include "minigames/smash/SmashEdition.h"

namespace {
// Keys of the values that a run's record stores for the reports at its end. Both editions can use
// the same keys because their saves have different prefixes. The values are looked up by name, so
// a renamed key would not find what a running save already holds.
const EditionRow::Baselines baselines{
    .startTime = "crack_egg_start_time",
    .timePlayed = "crack_egg_time_played_start",
    .gemsSpent = "smash_gem_spend_on_start",
    .energySpent = "smash_energy_spend_on_start",
    .secondsInGame = "crack_egg_ingame_time",
};

// Played with the theme `eggs`: 40 milestones, hammers, and stone that shows how hard an egg is.
// With `endsAtOnce` off, the board stays open at the end until the hammers are used up.
// `hidesUnpayable` and `hidesDone` are passed on to the popup for more tools and to the list of
// milestones.
std::unique_ptr<Edition> MakeSmash() {
    return std::make_unique<SmashEdition>(
        EditionRow{
            .eventName = "smash",
            .filePrefix = "SmashSaveData_",
            .cloudPrefix = "Minigame_Smash_",
            .backupCategory = "smash_easter",
            .packPrefix = "smash_sale_",
            .counterType = "user_smash_egg",
            .baselines = baselines,
            .cardSource = "EggSmash",
            .look = "smash",
            .scene = "Smash/Gameplay",
            .isBesideIsland = true,
            .startsOnlyAtHome = true,
            .waitsForAlbum = true,
            .dialog = "ds_breakegg_aprilfish",
            .islandTutorial = "tut_smash_easter",
            .startUICommand = "spawn_smash_easter_start_ui",
            .endUICommand = "spawn_smash_easter_end_ui",
            .closeAction = "CloseEventSmashPopup",
            .clickIconAction = "ClickSmashEventIcon",
            .assignIconAction = "AssignMinigameSmashIcon",
        },
        SmashRow{
            .subject = SmashRules::eggs,
            .finalDecoration = "d_51",
            .looks = 6,
            .eggPicture = "SmashEggEntity.png[e",
            .hasStone = true,
            .video = "smash_hammer",
            .gemSource = "minigame_smash_easter",
            .rewardText = &RemoteSettings::GetSmashRewardConfig,
            .layoutText = &RemoteSettings::GetSmashPositionConfig,
            .packagedLayouts = "ConfigSmashEntityPosition",
            .toolNeedCounter = "Hammer_need_level_",
            .toolsUsedCounter = "Complete_hammer",
            .toolsEarnedCounter = "Hammer_earn_per_day",
            .hidesUnpayable = false,
            .hidesDone = false,
            .endsAtOnce = false,
        });
}

// Played with the theme `shells`: 20 milestones, tridents and no stone, so a hit that only cracks
// a shell sounds the same as one that breaks it. All three flags at the end are the reverse of the
// egg edition; with `endsAtOnce` the board closes at the end even if tridents are left. It also
// sets its own colours for the two timers, and leaves out `isBesideIsland` and `waitsForAlbum`,
// which keep their defaults.
std::unique_ptr<Edition> MakePearl() {
    return std::make_unique<SmashEdition>(
        EditionRow{
            .eventName = "FindGame_Pearl",
            .filePrefix = "FindGame_PearlSaveData_",
            .cloudPrefix = "Minigame_FindGame_Pearl_",
            .backupCategory = "FindGame_Pearl",
            .packPrefix = "pearl_sale_",
            .counterType = "user_FindGame_Pearl",
            .baselines = baselines,
            .cardSource = "FindGame_Pearl",
            .look = "pearl",
            .scene = "FindGame_Pearl/Gameplay",
            .startsOnlyAtHome = true,
            .startTimeColor = "C04900",
            .saleTimeColor = "C14D00",
            .dialog = "ds_findgame_pearl",
            .islandTutorial = "tut_findgame_pearl",
            .startUICommand = "spawn_FindGame_Pearl_start_ui",
            .endUICommand = "spawn_FindGame_Pearl_end_ui",
            .closeAction = "CloseEventFindGamePearlPopup",
            .clickIconAction = "ClickFindGamePearlIcon",
            .assignIconAction = "AssignFindGamePearlIcon",
        },
        SmashRow{
            .subject = SmashRules::shells,
            .finalDecoration = "d_55",
            .looks = 5,
            .eggPicture = "PearlEntity.png[p",
            .hasStone = false,
            .video = "pearl_trident",
            .gemSource = "FindGame_Pearl",
            .rewardText = &RemoteSettings::GetPearlRewardConfig,
            .layoutText = &RemoteSettings::GetPearlPositionConfig,
            .packagedLayouts = "ConfigPearlEntityPosition",
            .toolNeedCounter = "Trident_need_level_",
            .toolsUsedCounter = "Complete_trident",
            .toolsEarnedCounter = "Trident_earn_per_day",
            .hidesUnpayable = true,
            .hidesDone = true,
            .endsAtOnce = true,
        });
}

// Defined after `baselines` on purpose: objects in one source file are initialized from top to
// bottom, so the keys are ready even if a registration builds its edition right away.
const EditionRegistration smashRegistration(&MakeSmash), pearlRegistration(&MakePearl);
}
