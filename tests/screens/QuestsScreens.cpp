#include "game/save/player/DataWrapperCharacter.h"
#include "game/story/DialogController.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Quests) {
    StartGameAt({.level = 4, .quests = {"q4_03"}});
    Tap("Rows/q0_00");
    Picture<"QuestPanel">();

    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    DialogController::Instance()->Show("ds_nhanvatma");
    Await("Stage/Speech");
    Play(500ms);
    Tap("Stage/Speech");
    Picture<"Dialog">();
}
