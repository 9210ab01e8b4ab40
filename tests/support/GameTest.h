// Fixture that plays the whole game like a player: it taps what is visible, and waits:
//
//     StartNewGame();
//     Tap("r_21 at -6,-25");
//     Play(15s);
//     EXPECT_EQ(Owned("m_21"), 2);
//     Restart();
//     EXPECT_TRUE(Exists("r_22 at -6,-25"));
//
// Objects are named as in scripts (runtime/app/Script.h).
#pragma once

#include <source_location>

#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/settings/LanguagePanel.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/NewsQueue.h"
#include "runtime/app/Script.h"
#include "runtime/base/Strings.h"
#include "tests/support/FingerTest.h"

// The player's progress before a test begins. It is set without announcements and rewards.
struct Progress {
    int level = 1;
    std::vector<std::string> quests;            // completed, together with all quests before them
    std::vector<CountObject> items;             // {"m_21", 12}; {"ss_001", 50} for gems
    std::vector<CountObject> buildings;         // on the map of the home island, with their levels
    std::vector<std::string> bridges;           // open
    std::function<void(GameData&)> changeSave;  // makes other changes to the save
};

class GameTest : public FingerTest {
protected:
    explicit GameTest(const char* deviceLanguage = "en") : deviceLanguage(deviceLanguage) { Strings::Select(deviceLanguage); }

    // Replaces the first `from` in a content file by `to`, for this run only. Must be called before the game starts.
    void ChangeContent(const std::string& path, std::string_view from, std::string_view to);

    // Starts a new game without intro and tutorials. Returns on the home island.
    void StartNewGame() {
        PlayerPrefController::SkipTutorial = true;
        PlayerPrefController::CurrentMap = 1;
        StartGame();
    }
    // Starts a game with this progress. Returns when the island accepts taps. Before `Kill`, call DataController::CheckSaveData(true):
    // otherwise, the progress may not be on disk yet.
    void StartGameAt(const Progress& progress);
    // Closes the game and starts it again.
    void Restart() {
        RunTest::Restart();
        Strings::Select(deviceLanguage);
        StartGame();
    }
    // Tests start without announcements. From this call on, events and offers are announced as in the game. `withoutPause` leaves out the
    // minutes between two of them.
    void LetNewsAppear(bool withoutPause = false) {
        newsPause = withoutPause ? std::optional(0.0) : std::nullopt;
        *NewsQueue::pauseSeconds = 0;
    }
    void Step(double seconds = 1.0 / 60) override;

    // Starts with the scene "Splash". Returns on the home island.
    void StartGame() {
        LanguagePanel::ApplySavedLanguage();
        SceneController::Instance().LoadSceneInstantly("Splash");
        PlayUntilScene("MAP_1");
    }
    void PlayUntilScene(std::string_view name) {
        const auto& scenes = SceneController::Instance();
        PlayUntil([&] { return scenes.ActiveSceneName() == name && scenes.CanLoadScene() && !Scenes::Find("LOADING"); });
    }
    // Runs frames until the condition is true. The test fails after one minute of play.
    void PlayUntil(const std::function<bool()>& test) {
        for (int frame = 0; frame < 60 * 60 && !test(); ++frame) Step();
        ASSERT_TRUE(test());
    }

    // Source location of the call in the test. Exceptions start with it.
    using Line = std::source_location;

    // These throw if the condition is still false after two minutes of play.
    void Await(std::string_view name, Line asked = Line::current());  // until it is there and can be tapped
    void Await(std::string_view name, std::string_view text, Line asked = Line::current());
    void AwaitGone(std::string_view name, Line asked = Line::current());
    void AwaitThat(const std::function<bool()>& test, const std::string& what, Line asked = Line::current());
    // Pauses the game, lets this time pass, and resumes it. If the machine sleeps, the game is not paused: use Clock::Sleep.
    void Away(std::chrono::duration<double> time);
    // Moves the camera to the object.
    void Look(std::string_view name, Line asked = Line::current());

    // These throw if the object is missing, hidden or outside the screen. `Tap` first waits while the game ignores hasty taps, which is
    // usually up to 1.5 seconds. `TapAt` does not wait.
    void Tap(std::string_view name, Line asked = Line::current()) {
        while (IgnoresTaps(name)) Step();
        TapAt(PlaceOf(name, asked));
    }
    // Waits until the object can be tapped, then taps it.
    void Press(std::string_view name, Line asked = Line::current()) {
        Await(name, asked);
        Tap(name, asked);
    }
    void Hold(std::string_view name, std::chrono::duration<double> time, Line asked = Line::current()) {
        HoldAt(PlaceOf(name, asked), time);
    }
    using FingerTest::Drag;
    void Drag(std::string_view from, std::string_view to, std::chrono::duration<double> time = 333ms, Line asked = Line::current());

    bool Exists(std::string_view name) const { return IsShown(name); }
    std::string TextOf(std::string_view name) const { return Exists(name) ? ShownTextOf(*FindByName(name)) : ""; }
    int Owned(std::string_view id) const { return DataWrapperItem::GetItem(id); }

private:
    static Vector2 PlaceOf(std::string_view name, Line asked);

    const char* deviceLanguage;
    std::optional<double> newsPause = 60;  // seconds without announcements, renewed in every frame; empty: as in the game
};
