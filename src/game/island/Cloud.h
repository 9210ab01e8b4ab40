// Cloud over a single cell that the player has not reached yet.
#pragma once

#include "game/save/island/PlacedStates.h"
#include "runtime/scene/Component.h"

class Cloud : public Component {
public:
    Vector2Int CellPos() const { return cellPos; }
    bool IsCovering() const { return state && state->active; }
    // Fades the cloud out and marks it as gone in the save. The caller must call DataController::SaveData.
    void Deactivate();
    // Applies the state from the save of an earlier version.
    void SetCovering(bool there);

    void OnEnabled() override;

private:
    // Returns the saved state of a cell. If there is none, creates one with a cloud.
    static Record<CloudState> SubscribeCloudState(const std::string& id, Vector2Int cell);
    void HideAndDestroy();

    std::string id;
    Vector2Int cellPos;
    Record<CloudState> state;
    DESCRIBE(Cloud, Component, id)
};
