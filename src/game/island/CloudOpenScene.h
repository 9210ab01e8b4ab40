// The curtain of clouds that parts when the island is ready. What wants to be shown unasked waits for it.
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
