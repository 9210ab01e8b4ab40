// The game as somebody sees it who plays by names: scripts and tests. Names are told in Script.h.
#pragma once

#include "runtime/scene/Named.h"

// An object, shown or hidden, or a cell.
bool NamesSomething(std::string_view name);
// The shortest name that finds it.
std::string ScriptNameOf(const SceneObject& object);

// Where to tap it, in pixels of the screen.
Vector2 ScreenPointOf(const SceneObject& object);
// Throws when it is not there, hidden or outside the screen.
Vector2 PlaceToTap(std::string_view name);
// What it or the first text below it shows.
std::string ShownTextOf(const SceneObject& object);
bool IsShown(std::string_view name);
bool Shows(std::string_view name, std::string_view text);

// It is on the screen, neither locked nor covered by the interface. Of things that overlap on the island, the game picks one.
bool CanBeTapped(const SceneObject& object);
std::vector<Handle<SceneObject>> AllThatCanBeTapped();

// A button that still rests after a tap (`Button::IsResting`): whoever plays by names waits for it.
bool IsResting(std::string_view name);

// Asked once a frame: true when the thing can be tapped and has come to rest, so that a finger would not miss it.
class TapWatch {
public:
    bool IsReady(std::string_view name);

private:
    std::optional<Vector2> lastPlace;
};

// Moves the view so far towards a thing of the world or a cell (1 = all the way) as the island's bounds allow.
void LookAt(std::string_view name, float share = 1);
// The game is paused, the clock runs on, the game is resumed.
void StayAway(double seconds);
