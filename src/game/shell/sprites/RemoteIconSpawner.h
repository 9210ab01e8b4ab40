// Loads an icon into a row once the player has reached a certain level. The new icon is the first of the row.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class RemoteIconSpawner : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message&) override { SpawnIfReached(); }
    void OnFirstFrame() override;

private:
    void SpawnIfReached();

    std::string iconAddress;  // the icon's template
    int levelToSpawn = 9;
    bool spawned = false;
    DESCRIBE(RemoteIconSpawner, Component, iconAddress, levelToSpawn)
};
