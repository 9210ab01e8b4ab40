// Finds and describes objects as a player sees them, for scripts and tests. Script.h explains their names.
#pragma once

#include "runtime/scene/Named.h"

// True if the name refers to an object, shown or hidden, or to a cell.
bool NamesSomething(std::string_view name);
// Returns the shortest name that finds the object.
std::string ScriptNameOf(const SceneObject& object);

// Returns the point where an object is tapped, in screen pixels.
Vector2 ScreenPointOf(const SceneObject& object);
// Throws if the object is missing, hidden or outside the screen.
Vector2 PlaceToTap(std::string_view name);
// Returns the text of the object, or of the first text below it.
std::string ShownTextOf(const SceneObject& object);
bool IsShown(std::string_view name);
bool Shows(std::string_view name, std::string_view text);

// True if the object is on the screen, neither locked nor covered by the UI. If objects on the island overlap,
// the tap may go to another one.
bool CanBeTapped(const SceneObject& object);
std::vector<Handle<SceneObject>> AllThatCanBeTapped();

// True for a button that ignores taps at the moment (`Button::IgnoresTaps`). Scripts wait until that is over.
bool IgnoresTaps(std::string_view name);

// Waits until an object can be tapped and stands still, so that a finger would not miss it. IsReady is called once per frame.
class TapReadiness {
public:
    bool IsReady(std::string_view name);

private:
    std::optional<Vector2> lastPlace;
};

// Moves the view towards an object or cell of the world by this share of the way (1 = all of it), within the island's bounds.
void LookAt(std::string_view name, float share = 1);
// Pauses the game, lets this time pass, and resumes the game.
void SimulateAbsence(double seconds);
