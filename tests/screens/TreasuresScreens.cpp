#include "game/save/DataController.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WithTreasures.h"

SCREENS_WITH(WithTreasures<ScreenTest>, Treasures) {
    Begin({{"ss_001", 100}, {"bomb_2", 2}});
    StartAds();
    Visit("r_003");
    Picture<"OpenChestPanel">();
    Tap("OpenChestPanel/Panel/Info");
    Picture<"OpenChestPanel">("chances");
    Tap("OpenChestPanel/Panel/Ways/Open");
    Picture<"OpenChestPanel">("rattling", 2400ms);
    Await("Opening/Continue");
    Picture<"OpenChestPanel">("open");
    Tap("Opening/Continue");
    Play(2s);

    Visit("r_71");
    WatchAd("r_71/Bubble/Open/Ways/Watch");
    Picture<"r_71">();
    Visit("r_73");
    Picture<"r_73">();
    Tap("r_73/Bubble/Open/Ways/Buy");
    Picture<"r_73">("counting");
    AwaitGone("r_73/Countdown/Digit");
    Picture<"UIPlay">("bang", 150ms);
}

SCREENS_WITH(WithTreasures<ScreenTest>, TreasureTools) {
    StartGameAt({.level = 4, .quests = {"q10_02"}, .items = {{"bomb_2", 2}}});
    Look("r_006");
    std::erase(DataController::Data().tutorials, "tt_sickle");
    TutorialController::Instance()->ActivateTut("tt_sickle");
    Await("TakeOut/Content/Spot");
    Picture<"TakeOut">();
    Tap("TakeOut/Content/Spot");
    Picture<"SickleIcon">();
    Tap("Buttons/Sickle");
    TakeBomb("bomb_2/Open/Use");
    Picture<"MoveObjectUI">("bomb");
}
