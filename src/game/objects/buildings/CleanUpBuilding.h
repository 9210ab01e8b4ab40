// The grounds of a building, which grow finer with each of its levels. The camera steps back to show it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/objects/buildings/CleanUpElement.h"
#include "runtime/sound/Sound.h"

class CleanUpBuilding : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    std::string id;  // of the building
    std::vector<Handle<CleanUpElement>> elements;
    Sound sfxUpgrade;
    Vector2 view;  // the middle of what the camera shows, from here
    DESCRIBE(CleanUpBuilding, Component, id, elements, sfxUpgrade, view)
};
