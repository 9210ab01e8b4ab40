// Beside an obstacle: it rises by itself with the first two levels of another building.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"

class LevelUpBuilding : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    std::string buildingIdRequire;
    Sound upgradeClip;
    DESCRIBE(LevelUpBuilding, Component, buildingIdRequire, upgradeClip)
};
