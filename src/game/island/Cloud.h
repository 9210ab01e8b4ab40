// A puff of cloud over a cell that the player has not reached yet.
#pragma once

#include "game/save/island/PlacedStates.h"
#include "runtime/scene/Component.h"

class Cloud : public Component {
public:
    Vector2Int CellPos() const { return cellPos; }
    bool IsThere() const { return state && state->active; }
    // It fades away and never comes back.
    void Deactivate();
    // As an older save tells.
    void SetThere(bool there);

    void OnEnabled() override;

private:
    // The saved state of a cell; a new one is covered.
    static Record<CloudState> SubscribeCloudState(const std::string& id, Vector2Int cell);
    void Leave();

    std::string id;
    Vector2Int cellPos;
    Record<CloudState> state;
    DESCRIBE(Cloud, Component, id)
};
