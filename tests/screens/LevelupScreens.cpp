/*
 * Takes a new player from level 1 to level 5, picturing the screen of each level-up and finally
 * the popup with information on the level.
 */
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/save/player/CharacterName.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Levelup) {
    StartGameAt(
        {.changeSave = [](GameData& data) { data.unlockCharacter.push_back(int(CharacterName::Sandra)); }});  // or she joins in between
    for (int level = 2; level <= 5; ++level) {
        // Uses the requirement of the level being left: level 2 is reached with the need of level
        // 1, plus 10 to spare.
        DataWrapperInfo::AddExp(ConfigWrapperLevel::GetLevelData(level - 1)->expNeed + 10);
        Await("LevelupUI/Continue/Text", Strings::Get("tap_to_continue"));
        Picture<"LevelupUI">(std::to_string(level));
        if (level == 3) EXPECT_EQ(TextOf("Unlocks/Unlock/Card/Name"), Strings::Get("level_of_building", {Strings::Get("name_b_07"), "1"}));
        Tap("LevelupUI/Close");
        Play(4s);
    }
    Tap("UIPlay/Top/Level");
    Picture<"LevelupInfoUI">();
}
