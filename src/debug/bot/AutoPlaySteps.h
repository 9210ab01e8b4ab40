// The steps that several of the bot's tasks have in common. Each is at most what a player does between two ticks.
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
    // --- Handing the bot over ---
    static void Receive(const std::string& itemId, int count);
    static void Build(const std::string& id, int count);  // a building to that level, a bridge, animals
    static bool ReachOrClearWayTo(Vector2Int cell);       // true when the lead character gets there as it is

    // --- Looking ---
    static Harvester& Lead();
    static Vector2Int FootOf(const Bridge& bridge);
    static std::vector<Handle<Obstacle>> ObstaclesOf(std::string_view baseId);
    static void LookAt(SceneObject& object);
    static void Say(const std::string& text);  // the bot speaks Vietnamese

    // Closing counts as gone.
    template<class T> static bool IsOpen() { return T::HasInstance() && T::Instance()->IsOpen(); }
    template<class T> static Handle<DragCard> CardIn(std::string_view id) {
        return IsOpen<T>() ? CardIn(T::Instance()->Object(), id) : nullptr;
    }
    static Handle<DragCard> CardIn(const SceneObject& popup, std::string_view id);

    // --- Harvesting ---
    static bool IsOwned(const CountObject& cost);
    // What is missing of a cost. True when it is simply added; else the bot is handed over.
    static bool Procure(const CountObject& cost);
    // False when neither the popup of a chest nor that of several costs is open.
    static bool PayInPopupOf(const Mineral& mineral);

    // --- Building ---
    // Towards one more of what the build menu offers on that tab: the menu, the card, the bar.
    static void PutUp(const std::string& id, int tab);

    // --- Crafting and eating ---
    // The building that crafts the item, which the camera is sent to. Empty when there is none, or it has to be built first.
    static std::string GoToWorkshopOf(const std::string& itemId);
    // The popup in which that building crafts; none while it is closed.
    static Handle<CraftingPopup> CraftingAt(std::string_view buildingId);
    // Finishes or collects the first craft; false when the queue is empty.
    static bool SeeToQueue(const CraftingPopup& popup);
    static void Salvage();
    static void OpenTable();
    static void EatEverything();  // at the open table

    // --- Farming ---
    static void Cultivate(Farm& plot, const std::string& plantId);
    enum class Feed { WhatIsMissing, WholePortion };  // what is fetched for who is short of it
    static void FeedAnimal(const std::string& animalId, Feed fetched);
};
