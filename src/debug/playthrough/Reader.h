// Somebody who reads what the game tells him unasked, and goes on as it wants him to: a talk line by line, a lesson step by
// step, a window by its own button. He remembers what was shown, in its order, with the taps that it has taken:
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
        std::string name;   // of the talk, the lesson or the popup
        std::string title;  // of a popup that shows one
        int taps = 0;
        bool isExtra = false;  // a lesson's own steps and card packs do not hold the player up
    };
    virtual ~Reader() = default;

    // At most one tap; false when nothing waits for one. Call it now and then while an island stands.
    bool ReadOn();
    // Notes what is shown. Call it in the frames between, to tell two windows of one kind from each other.
    void Watch();
    // The island answers taps, and nothing waits to be shown.
    static bool IsIslandFree();

    const std::vector<Window>& Windows() const { return windows; }
    int Taps() const;           // without the extra ones
    std::string Story() const;  // those in brackets
    void Forget();

    // Somebody speaks, or a tutorial leads.
    static bool IsBeingTold();
    static bool IsAdShown();

protected:
    // The name says what is meant there.
    virtual void Touch(Vector2 point, const std::string& name);
    // False when it cannot be tapped now.
    bool Try(const std::string& name);
    bool Try(const Handle<SceneObject>& object);

    bool Listen();
    static Handle<SceneObject> SpotOfTutorial();  // where its present step wants a tap, once it shows that
    static Handle<Popup> FrontPopup();
    bool Leave(const Popup& popup);

private:
    static Window Look();
    bool GoOn();

    std::vector<Window> windows;
    std::string shown;  // at the last look
};
