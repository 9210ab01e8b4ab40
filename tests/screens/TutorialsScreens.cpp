#include "game/save/DataController.h"
#include "game/story/TutorialController.h"
#include "tests/screens/ScreenTest.h"

namespace {
class TutorialScreenTest : public ScreenTest {
protected:
    static void Teach(const std::string& id) {
        std::erase(DataController::Data().tutorials, id);
        TutorialController::Instance()->ActivateTut(id);
    }
};
}

SCREENS_WITH(TutorialScreenTest, TutorialsFirst) {
    StartGame();
    Await("Box/Skip");
    Tap("Box/Skip");
    PictureAndTap<"Choose">();
    PictureAndTap<"Confirm">();
    PictureAndTap<"Rest">();
    PictureAndTap<"Unfold">();
    PictureAndTap<"Search">();
    Picture<"QuestPanel">("found", 1500ms);
}

SCREENS_WITH(TutorialScreenTest, TutorialsBridge) {
    StartGameAt({.level = 2, .quests = {"q2_04"}});
    Teach("tt2_9");
    PictureAndTap<"Beyond">();
    PictureAndTap<"Mend">();
    Await("UpgradeBridgeUI/Panel/Close");
}

SCREENS_WITH(TutorialScreenTest, TutorialsWorkshop) {
    StartGameAt({.level = 2, .quests = {"q2_10"}, .items = {{"m_21", 8}}});
    Teach("tt2_11");
    PictureAndTap<"Site">();
    Picture<"FirstWorkshop">("popup");
    Tap("UpgradeHouseUI/Panel/Close");
    Picture<"FirstWorkshop">();
}

SCREENS_WITH(TutorialScreenTest, TutorialsEnergy) {
    StartGameAt({.level = 3, .quests = {"q3_01"}, .items = {{"ss_000", 0}}});
    Teach("tt_energy");
    PictureAndTap<"More">();
    PictureAndTap<"Treat">();
}

SCREENS_WITH(TutorialScreenTest, TutorialsAnimal) {
    StartGameAt({.level = 5, .quests = {"q4_03"}});
    Teach("tt5_1");
    PictureAndTap<"Menu">();
    PictureAndTap<"Kind">();
    PictureAndTap<"Hen">();
    Await("MoveObjectUI/Panel/Yes");
}
