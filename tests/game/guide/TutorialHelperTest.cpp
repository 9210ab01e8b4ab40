#include "game/guide/tutorials/TutorialHelper.h"

#include "tests/support/GameTest.h"

using TutorialHelperTest = GameTest;

TEST_F(TutorialHelperTest, TravelsWithoutOpenMap) {
    StartGameAt({.level = 4, .quests = {"q3_03"}});
    Scenes::FindFirst<TutorialHelper>(true)->GoToMap(2);
    PlayUntilScene("MAP_2");
    Scenes::FindFirst<TutorialHelper>(true)->OnClickGoToMap(1);
    PlayUntilScene("MAP_1");
}
