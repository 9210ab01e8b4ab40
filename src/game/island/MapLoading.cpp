// The part of MapManager that places the saved objects while the loading screen is shown.
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/island/SavedObjects.h"
#include "game/save/GameUtils.h"
#include "game/shell/scenes/SceneController.h"

namespace {
constexpr double longestWait = 7, waitWithoutObjects = 0.5;  // seconds
}

void MapManager::LoadMap() {
    Routines::DelayInvoke(IfAlive(this, [this] { ReleaseAfterTimeout(); }), longestWait);
    for (const Handle<SavedObjects>& kind : Object().GetAllInChildren<SavedObjects>()) kind->PlaceOn(*this);
    StartRoutine(ConfirmLoadmap());
}

void MapManager::PlaceSaved(std::string name, std::string_view id, Vector2Int cell, SceneObject& parent,
                            std::function<void(SceneObject&)> init) {
    pendingObjects.insert(name);
    Template::Request(ObjectTemplateOf(id),
                      IfAlive(this, [this, name = std::move(name), cell, &parent, init = std::move(init)](const Template& found) {
                          pendingObjects.erase(pendingObjects.find(name));
                          if (!found) return LogError("saved object without a template: " + name);
                          init(*PlaceObject(found, GridBuildSystem::CellToWorld(cell), parent));
                      }));
}

Routine MapManager::ConfirmLoadmap() {
    if (pendingObjects.empty()) co_await RealSeconds(waitWithoutObjects);
    while (!pendingObjects.empty()) co_await NextFrame();
    ReleaseLoadingScreen();
}

void MapManager::ReleaseAfterTimeout() {
    if (*GameUtils::isTester && !pendingObjects.empty()) {
        std::string names;
        for (const std::string& name : pendingObjects) names += name + ", ";
        LogError("objects of the island that did not load: " + names);
    }
    ReleaseLoadingScreen();
}

void MapManager::ReleaseLoadingScreen() {
    if (std::exchange(hasLoadMap, true)) return;
    SceneController::Instance().PauseUnloadLoading = false;
    MessageManager::SendMessage({QenMessageType::OnDoneLoadMap});
}
