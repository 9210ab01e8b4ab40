#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/scenes/LoadSceneController.h"
#include "game/travel/Travel.h"
#include "tests/support/GameTest.h"

namespace {
struct SceneControllerTest : GameTest {
    SceneControllerTest() {
        StartNewGame();
        Scenes::onLoaded->Add(&scenes, [this](const std::string& name) {
            if (name != "LOADING") visited.push_back(name);
        });
    }
    SceneController& scenes = SceneController::Instance();
    std::vector<std::string> visited;
};

TEST_F(SceneControllerTest, TwoSceneLoadsRunOneAfterAnother) {
    scenes.LoadScene("Meadow");
    scenes.LoadScene("MAP_1");
    EXPECT_FALSE(scenes.CanLoadScene());
    PlayUntilScene("Meadow");
    Play(500ms);
    PlayUntilScene("MAP_1");
    EXPECT_EQ(visited, (std::vector<std::string>{"Meadow", "MAP_1"}));
    EXPECT_FALSE(Scenes::Find("Meadow"));
    EXPECT_FALSE(Scenes::Find("LOADING"));
}

TEST_F(SceneControllerTest, LoadingScreenStaysUntilSceneIsReady) {
    scenes.PauseUnloadLoading = true;
    scenes.LoadScene("Meadow");
    Play(10s);
    EXPECT_EQ(TextOf("Loading/Bar/Percent"), "100%");
    scenes.PauseUnloadLoading = false;
    PlayUntilScene("Meadow");
    EXPECT_FALSE(Exists("Loading"));
}

TEST_F(SceneControllerTest, SceneThatCannotBeLoadedLeadsHome) {
    scenes.LoadScene("MAP_99");
    PlayUntilScene("Unreachable");
    Tap("Notice/Panel/Button");
    PlayUntilScene("MAP_1");
    EXPECT_TRUE(scenes.CanLoadScene());
}

TEST_F(SceneControllerTest, TravelIsRefusedWhileReturningHome) {
    scenes.ReloadHome();
    EXPECT_FALSE(Travel::GoToMap(2));
    scenes.LoadScene("Meadow");  // without checking `CanLoadScene`
    PlayUntilScene("MAP_1");
    Play(3s);
    EXPECT_EQ(visited, (std::vector<std::string>{"Reset", "MAP_1"}));
    EXPECT_EQ(DataWrapperInfo::CurrentMap().id, 1);
}

TEST_F(SceneControllerTest, LoadingWrongIslandSceneChangesNothingAndLeadsHome) {
    const std::size_t trees = DataWrapperInfo::CurrentMap().resourceStates.size();
    scenes.LoadScene("MAP_2");
    Play(3s);
    PlayUntilScene("MAP_1");
    EXPECT_EQ(visited, (std::vector<std::string>{"MAP_2", "Reset", "MAP_1"}));
    EXPECT_EQ(DataWrapperInfo::CurrentMap().resourceStates.size(), trees);
    EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("MAP_2 was entered")));
}

TEST_F(SceneControllerTest, ReloadHomeCancelsRunningSceneLoad) {
    scenes.LoadScene("Meadow");
    Play(700ms);
    scenes.ReloadHome();
    Play(200ms);
    PlayUntilScene("MAP_1");
    Play(3s);
    EXPECT_EQ(scenes.ActiveSceneName(), "MAP_1");
    EXPECT_FALSE(Scenes::Find("Meadow"));
}

TEST_F(SceneControllerTest, RepeatedReloadHomeStillArrives) {
    int frames = 0;
    const Subscription again = Frame::On(Frame::EachFrame).Listen([&] {
        if (frames-- == 0) scenes.ReloadHome();
    });
    for (int later = 0; later < 8; ++later) {
        frames = later;
        scenes.ReloadHome();
        Play(3s);
        PlayUntilScene("MAP_1");
    }
}

TEST_F(SceneControllerTest, LongAbsenceReloadsHomeOnlyOnce) {
    Pointer::Move({9, 9});
    Away(6h);
    PlayUntilScene("MAP_1");
    Play(3s);
    EXPECT_EQ(visited, (std::vector<std::string>{"Reset", "MAP_1"}));
}
}
