/*
 * Writes the current field of the egg mine as a level file, named after the level being played.
 * The component must be on or below the object of the EggMineController.
 */
#include "debug/authoring/LevelMinerAuthoring.h"

#include "minigames/eggminer/EggMineController.h"
#include "runtime/base/Content.h"
#include "runtime/base/Files.h"

REGISTER(LevelMinerAuthoring)

void LevelMinerAuthoring::SaveLevelToJson() {
    const auto board = Object().GetInParents<EggMineController>();
    if (!board->IsAtRest()) return;  // after the last catch of a level, the record is ahead of the field
    const std::string levelName = board->GetMiner().LevelName();
    // The text is parsed again just to indent it, which makes the file readable and easy to edit.
    const std::string levelDataString = Json::Parse(ToJson(board->Field().ToLevel(levelName))).ToIndentedText();
    const std::filesystem::path file = Content::Folders().front() / "texts/LevelMiner" / (levelName + ".json");
    LogInfo("Level Data Saved: " + levelDataString);
    if (!std::filesystem::exists(file.parent_path())) LogInfo("create " + file.string());
    Files::Write(file, levelDataString);
    LogInfo("Level Data Saved to: " + file.string());
}
