// Plays the game as a person would: by what can be seen and tapped, and by waiting.
//
//     StartNewGame();
//     Tap("r_21 at -6,-25");
//     Play(15s);
//     EXPECT_EQ(Owned("m_21"), 2);
//     Restart();
//     EXPECT_TRUE(Exists("r_22 at -6,-25"));
//
// Names are those of scripts (runtime/app/Script.h).
#pragma once

#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/app/Script.h"
#include "runtime/base/Strings.h"
#include "tests/support/FingerTest.h"

class GameTest : public FingerTest {
protected:
    GameTest() { Strings::Select("en"); }

    // Past the intro and without tutorials, until the player stands on the home island.
    void StartNewGame() {
        PlayerPrefController::SkipTutorial = true;
        PlayerPrefController::CurrentMap = 1;
        StartGame();
    }
    // Closes the game and starts it again.
    void Restart() {
        RunTest::Restart();
        Strings::Select("en");
        StartGame();
    }
    // From the scene before the first island.
    void StartGame() {
        SceneController::Instance().LoadSceneInstantly("Splash");
        PlayUntilScene("MAP_1");
    }
    void PlayUntilScene(std::string_view name) {
        const auto& scenes = SceneController::Instance();
        PlayUntil([&] { return scenes.ActiveSceneName() == name && scenes.CanLoadScene() && !Scenes::Find("LOADING"); });
    }
    // Fails when it takes longer than a minute.
    void PlayUntil(const std::function<bool()>& test) {
        for (int frame = 0; frame < 60 * 60 && !test(); ++frame) Step();
        ASSERT_TRUE(test());
    }

    void Tap(std::string_view name) { TapAt(PlaceOf(name)); }
    void Hold(std::string_view name, std::chrono::duration<double> time) { HoldAt(PlaceOf(name), time); }

    bool Exists(std::string_view name) const { return FindByName(name) && FindByName(name)->IsActive(); }
    std::string TextOf(std::string_view name) const { return Exists(name) ? ShownTextOf(*FindByName(name)) : ""; }
    int Owned(std::string_view id) const { return DataWrapperItem::GetItem(id); }

private:
    Vector2 PlaceOf(std::string_view name) const {
        if (!Exists(name)) throw GameError("there is nothing to tap called " + std::string(name));
        return ScreenPointOf(*FindByName(name));
    }
};
