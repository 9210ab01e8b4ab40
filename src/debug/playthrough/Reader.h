// Simulates a player who reads everything that the game shows: taps through dialogs line by line and through lessons step by step, and
// leaves windows by their own buttons. Records what was shown, in order, with the number of taps:
//
//     Reader player;
//     while (!Reader::IsIslandFree()) {
//         player.ReadOn();
//         Play(1s);
//     }
//     EXPECT_EQ(player.Story(), "ds_liveops_exp 3, LiveopsExpUI 'Starlight' 1");
#pragma once

#include "runtime/base/Math.h"
#include "runtime/scene/SceneObject.h"

class Popup;

class Reader {
public:
    struct Window {
        std::string name;   // of the dialog, the lesson or the popup
        std::string title;  // of a popup that has one
        int taps = 0;
        bool isExtra = false;  // a tutorial, a lesson or a card pack; `Taps` does not count these
    };
    virtual ~Reader() = default;

    // Makes at most one tap, and returns whether it made one. Call it regularly while an island is loaded.
    bool ReadOn();
    // Records what is shown. Call it in the frames between, so that two windows of the same kind are recorded separately.
    void Watch();
    // True if the island accepts taps, and nothing waits to be shown.
    static bool IsIslandFree();

    const std::vector<Window>& Windows() const { return windows; }
    int Taps() const;           // without extra windows
    std::string Story() const;  // with extra windows in brackets
    void Forget();

    // True during a dialog or a tutorial.
    static bool IsInDialogOrTutorial();
    static bool IsAdShown();

protected:
    // `name` is the name of the object at that point.
    virtual void Touch(Vector2 point, const std::string& name);
    // Taps the object. Returns false if it cannot be tapped now.
    bool Try(const std::string& name);
    bool Try(const Handle<SceneObject>& object);

    bool Listen();
    static Handle<SceneObject> SpotOfTutorial();  // where the current step wants a tap; empty if there is none
    static Handle<Popup> FrontPopup();
    bool Leave(const Popup& popup);

private:
    static Window Look();
    bool GoOn();

    std::vector<Window> windows;
    std::string shown;  // the window at the last check
};
