// The names under which files, services and reports know brick-break.
#include "minigames/brickbreak/BrickEdition.h"
#include "minigames/kit/Editions.h"

namespace {
// The constant has static storage, so it is constructed during start-up. It receives a factory,
// and the row is only built when that factory is called.
const EditionRegistration registration([]() -> std::unique_ptr<Edition> {
    // The file and cloud prefixes are part of the names of stored data, so a changed prefix no
    // longer leads to what was stored under the old one.
    return std::make_unique<BrickEdition>(EditionRow{
        .eventName = "brick_break",
        .filePrefix = "BrickBreakSaveData_",
        .cloudPrefix = "Minigame_Brick_",
        .backupCategory = "brick_easter",
        .packPrefix = "brick_break_sale_",
        .counterType = "user_brick_break",
        .baselines = {.startTime = "brick_start_time",
                      .timePlayed = "brick_time_played_start",
                      .gemsSpent = "brick_gem_spend_on_start",
                      .energySpent = "brick_energy_spend_on_start",
                      .secondsInGame = "brick_ingame_time"},
        .cardSource = "BreakBrick",
        .look = "brick",
        .scene = "BrickBreak/Gameplay",
        .isBesideIsland = true,
        .startsOnlyAtHome = true,
        .startTimeColor = "C24E00",
        .dialog = "ds_brick_easter",
        .islandTutorial = "tut_brick_easter",
        .startUICommand = "spawn_brick_easter_start_ui",
        .endUICommand = "spawn_brick_easter_end_ui",
        .closeAction = "CloseEventBrickBreakPopup",
    });
});
}
