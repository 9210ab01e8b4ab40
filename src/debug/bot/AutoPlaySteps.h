// Steps that several of the bot's tasks have in common. Each does no more than fits into one tick.
#pragma once

#include "game/core/CountObject.h"
#include "game/crafting/cards/DragCard.h"
#include "game/objects/Harvester.h"

class Bridge;
class CraftingPopup;
class Farm;
class Mineral;
class Obstacle;

class AutoPlaySteps {
public:
    // --- Starting another task ---
    static void Receive(const std::string& itemId, int count);
    static void Build(const std::string& id, int count);  // a building up to level `count`, a bridge, or `count` animals
    static bool ReachOrClearWayTo(Vector2Int cell);       // returns true if the lead character can already reach the cell

    // --- Finding and showing ---
    static Harvester& Lead();                             // the lead character
    static Vector2Int StartCellOf(const Bridge& bridge);  // the cell where the bridge starts
    static std::vector<Handle<Obstacle>> ObstaclesOf(std::string_view baseId);
    static void LookAt(SceneObject& object);
    static void Say(const std::string& text);  // to the tester, in Vietnamese

    // False while the popup is closing.
    template<class T> static bool IsOpen() { return T::HasInstance() && T::Instance()->IsOpen(); }
    template<class T> static Handle<DragCard> CardIn(std::string_view id) {
        return IsOpen<T>() ? CardIn(T::Instance()->Object(), id) : nullptr;
    }
    static Handle<DragCard> CardIn(const SceneObject& popup, std::string_view id);

    // --- Harvesting ---
    static bool IsOwned(const CountObject& cost);
    // Gets what is missing for a cost. Returns true if it was simply added; otherwise another task has taken over.
    static bool Procure(const CountObject& cost);
    // Pays in the popup of a chest or of an object with several costs. Returns false if neither is open.
    static bool PayInPopupOf(const Mineral& mineral);

    // --- Building ---
    // One step towards placing an object from a tab of the build menu: opens the menu, taps the card, or confirms the place.
    static void PlaceFromMenu(const std::string& id, int tab);

    // --- Crafting and eating ---
    // Moves the camera to the building that crafts the item, and returns its id. Empty if there is none, or it must be built first.
    static std::string GoToWorkshopOf(const std::string& itemId);
    // Returns the crafting popup of the building; empty while it is closed.
    static Handle<CraftingPopup> CraftingAt(std::string_view buildingId);
    // Finishes or collects the first item of the queue. Returns false if the queue is empty.
    static bool HandleQueue(const CraftingPopup& popup);
    static void Salvage();
    static void OpenTable();
    static void EatEverything();  // at the open table

    // --- Farming ---
    static void Cultivate(Farm& plot, const std::string& plantId);
    enum class Feed { WhatIsMissing, WholePortion };  // how much food to get if the player has too little
    static void FeedAnimal(const std::string& animalId, Feed fetched);
};
