// The edition of the egg mine. A further one is a row of names, its texts and its pictures.
#include "minigames/eggminer/MinerEdition.h"
#include "minigames/kit/Editions.h"

namespace {
std::unique_ptr<Edition> MakeEggMiner() {
    return std::make_unique<MinerEdition>(EditionRow{
        .eventName = "egg_miner",
        .filePrefix = "EggMinerSaveData_",
        .cloudPrefix = "Minigame_EggMiner_",
        .backupCategory = "eggminer",
        .packPrefix = "egg_miner_sale_",
        .counterType = "Event_Vizari_Zed_Orez",
        .startCounter = "start",
        .baselines = {.startTime = "egg_miner_start_time",
                      .timePlayed = "egg_miner_time_played_start",
                      .gemsSpent = "egg_miner_gem_spend_on_start",
                      .energySpent = "egg_miner_energy_spend_on_start",
                      .secondsInGame = "egg_miner_ingame_time"},
        .cardSource = "EggMiner",
        .look = "miner",
        .scene = "EggsMiner/Gameplay",
        .isBesideIsland = true,
        .startsOnlyAtHome = true,
        .startTimeColor = "C35109",
        .dialog = "ds_minner_egg",
        .islandTutorial = "tut_egg_miner",
        .startUICommand = "spawn_eggminer_start_ui",
        .endUICommand = "spawn_eggminer_end_ui",
        .popupComesFirst = true,
        .clickIconAction = "ClickEggMinerIcon",
        .assignIconAction = "AssignEggMinerIcon",
    });
}

const EditionRegistration eggMiner(MakeEggMiner);
}
