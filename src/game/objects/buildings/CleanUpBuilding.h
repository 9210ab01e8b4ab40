// Scenery around a building that changes with its level. At each change, the camera moves there and zooms out.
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
    Vector2 view;  // offset from this object to the point that the camera shows
    DESCRIBE(CleanUpBuilding, Component, id, elements, sfxUpgrade, view)
};
