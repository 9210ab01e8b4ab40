// An island's last words, which follow the rewards for its final quest. Who left before them hears them at the next visit.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class ClosingDialog : public Component, public IMessageHandle {
public:
    // Of the island being played, if it is finished; else empty.
    static std::string OfThisIsland();

    void OnEnabled() override;
    void HandleMessage(const Message& message) override;
    DESCRIBE(ClosingDialog, Component)
};
