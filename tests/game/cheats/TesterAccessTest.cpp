#include "debug/cheats/CheatButton.h"
#include "game/save/GameUtils.h"
#include "game/travel/Travel.h"
#include "runtime/base/Device.h"
#include "tests/game/cheats/CheatTest.h"

namespace {
class TesterAccessTest : public CheatTest {
protected:
    // Every cheat button is invisible and ignores taps.
    static void ExpectNothingOfTheCheats() {
        for (const auto& cheat : Scenes::FindAll<CheatButton>(true)) {
            EXPECT_FALSE(CanBeTapped(cheat->Object())) << ScriptNameOf(cheat->Object());
            for (const auto& graphic : cheat->Object().GetAllInChildren<Graphic>())
                EXPECT_FALSE(graphic->IsVisible()) << ScriptNameOf(graphic->Object());
        }
    }
    void OpenSettings() {
        if (!Exists("Expander/Unfolded")) Press("Expander/Expand");
        Press("Unfolded/Settings");
        Await("SettingPanel/Panel/Close");
    }
};
}

TEST_F(TesterAccessTest, ServiceConfigurationEnablesCheatsAtNextStart) {
    PlayerPrefController::SkipTutorial = true;
    OnlineConnection::Start(service.Address());
    Scenes::Load("Start");
    Press("SkipLayer/Skip");
    PlayUntilScene("MAP_1");
    Await("CheatBar/Open");
    Await("Rate/Text", "60 FPS");
}

TEST_F(TesterAccessTest, OrdinaryPlayerCannotReachCheats) {
    service.Operate("answer", "config", "{}");
    Begin({.level = 6});
    ExpectNothingOfTheCheats();
    OpenSettings();
    ExpectNothingOfTheCheats();
    EXPECT_THAT(Scenes::FindAll<CheatButton>(), testing::IsEmpty());
}

TEST_F(TesterAccessTest, CheatsStayHiddenUntilLogin) {
    StartGameAt({.level = 6});
    ExpectNothingOfTheCheats();
    EXPECT_TRUE(Exists("CheatBar/Open")) << "the button is active, but invisible";
    *GameUtils::isTester = true;
    OpenSettings();
    ExpectNothingOfTheCheats();
    Press("SettingPanel/Panel/Close");

    Connect();
    Await("CheatBar/Open");
    OpenSettings();
    Press("Cheats/Open");
    Await("Gems/Set");
}

TEST_F(TesterAccessTest, CheatBarStaysHiddenAbroadUntilReenabledFromSettings) {
    Begin({.level = 6});
    OpenCheats("View");
    EXPECT_FALSE(Exists("ViewPage/Developer"));
    Press("Bar/Switch");
    Travel::GoToMap(2);
    PlayUntilScene("MAP_2");
    ReadAllDialogs();
    for (const auto button : {"CheatBar/Open", "CheatBar/Hour", "CheatBar/Bot"}) EXPECT_FALSE(Exists(button));
    OpenSettings();
    Press("Cheats/Open");
    OpenCheats("View");
    Press("Bar/Switch");
    EXPECT_TRUE(Exists("CheatBar/Bot"));
}

TEST_F(TesterAccessTest, DeveloperDeviceCanVisitTestScene) {
    ChangeContent("settings.json", R"("developerDevice": "")", R"("developerDevice": ")" + Device::Id() + '"');
    Begin({.level = 6});
    OpenCheats("View");
    Press("Developer/Go");
    Press("Bench/Panel/Home");
    PlayUntilScene("MAP_1");
}
