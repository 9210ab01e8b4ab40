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
    // As an earlier version of the save knows it.
    void SetThere(bool there);

    void OnEnabled() override;

private:
    std::string id;
    Vector2Int cellPos;
    Record<CloudState> state;
    DESCRIBE(Cloud, Component, id)
};
