// Asks for a rating when one of the quests is done that the configuration names for it.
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
