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

#include <source_location>

#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/settings/LanguagePanel.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/Herald.h"
#include "runtime/app/Script.h"
#include "runtime/base/Strings.h"
#include "tests/support/FingerTest.h"

// How far the player has come before a test begins. Nothing of it is announced or rewarded.
struct Progress {
    int level = 1;
    std::vector<std::string> quests;         // done, with all that lead to them
    std::vector<CountObject> items;          // {"m_21", 12}
    std::vector<CountObject> buildings;      // of the home island's map, with their level
    std::vector<std::string> bridges;        // open
    std::function<void(GameData&)> andAlso;  // whatever else the save should hold
};

class GameTest : public FingerTest {
protected:
    explicit GameTest(const char* deviceLanguage = "en") : deviceLanguage(deviceLanguage) { Strings::Select(deviceLanguage); }

    // Before the start, for this run: the first place of a content file that reads `from` reads `to`.
    void ChangeContent(const std::string& path, std::string_view from, std::string_view to);

    // Past the intro and without tutorials, until the player stands on the home island.
    void StartNewGame() {
        PlayerPrefController::SkipTutorial = true;
        PlayerPrefController::CurrentMap = 1;
        StartGame();
    }
    // The same for a player who has come so far; returns when the island answers taps.
    void StartGameAt(const Progress& progress);
    // Closes the game and starts it again.
    void Restart() {
        RunTest::Restart();
        Strings::Select(deviceLanguage);
        StartGame();
    }
    // Tests begin with nothing to tell. From this call on the player hears of events and offers, as in the game.
    void LetHeraldSpeak(bool withoutPause = false) {
        heraldRests = withoutPause ? std::optional(0.0) : std::nullopt;
        *Herald::silence = 0;
    }
    void Step(double seconds = 1.0 / 60) override;

    // From the scene before the first island.
    void StartGame() {
        LanguagePanel::SpeakAsChosen();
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

    // Where a test asks for a step: what the step throws begins with it.
    using Line = std::source_location;

    // These throw after two minutes of play.
    void Await(std::string_view name, Line asked = Line::current());  // until it is there and can be tapped
    void Await(std::string_view name, std::string_view text, Line asked = Line::current());
    void AwaitGone(std::string_view name, Line asked = Line::current());
    void AwaitThat(const std::function<bool()>& test, const std::string& what, Line asked = Line::current());
    // The game is paused, the clock runs on, the game is resumed.
    void Away(std::chrono::duration<double> time);
    // Moves the view there.
    void Look(std::string_view name, Line asked = Line::current());

    // These throw for what is missing, hidden or outside the screen. A tap waits half a second where the game would ignore a
    // hasty one; `TapAt` does not.
    void Tap(std::string_view name, Line asked = Line::current()) {
        while (IsResting(name)) Step();
        TapAt(PlaceOf(name, asked));
    }
    // As soon as it can be tapped.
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
    std::optional<double> heraldRests = 60;  // seconds, at any moment; otherwise as long as in the game
};
