// Curtain of clouds that opens when the island is loaded. The popup queue waits until it is open.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Singleton.h"

class CloudOpenScene : public Component, public IMessageHandle, public Singleton<CloudOpenScene> {
public:
    void HandleMessage(const Message& message) override;

    void OnCreated() override;

private:
    DESCRIBE(CloudOpenScene, Component)
};
