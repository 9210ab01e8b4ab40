// Asks for a rating when the player completes one of the quests that the configuration lists for this.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class RateUsController : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    std::vector<std::string> data;
    DESCRIBE(RateUsController, Component)
};
