// Shows the closing dialog of a completed island when the island is loaded, in case the player left before seeing it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class ClosingDialog : public Component, public IMessageHandle {
public:
    // Returns the closing dialog of the current island if it is completed, otherwise an empty text.
    static std::string OfThisIsland();

    void OnEnabled() override;
    void HandleMessage(const Message& message) override;
    DESCRIBE(ClosingDialog, Component)
};
