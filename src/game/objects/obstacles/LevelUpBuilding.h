// Added to an obstacle: raises its level, up to level 2, whenever the building `buildingIdRequire` gains a level.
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
