// The names under which files, services and reports know brick-break.
#include "game/store/PackSettlement.h"
#include "minigames/brickbreak/BrickEdition.h"
#include "minigames/kit/Editions.h"

namespace {
constexpr const char* brickEvent = "brick_break";

const EditionRegistration registration([]() -> std::unique_ptr<Edition> {
    return std::make_unique<BrickEdition>(EditionRow{
        .eventName = brickEvent,
        .filePrefix = "BrickBreakSaveData_",
        .cloudPrefix = "Minigame_Brick_",
        .backupCategory = "brick_easter",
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
        .startCommand = "start_minigame_brick",
        .startUICommand = "spawn_brick_easter_start_ui",
        .endUICommand = "spawn_brick_easter_end_ui",
        .startsInTurn = true,
        .closeAction = "CloseEventBrickBreakPopup",
    });
});

const PackSettlement packs("brick_break_sale_", [](const std::string& packName) {
    dynamic_cast<BrickEdition&>(Editions::Get(brickEvent)).Sale().SettlePack(packName);
});
}
