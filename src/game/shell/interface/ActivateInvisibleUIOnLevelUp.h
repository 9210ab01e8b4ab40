// Shows an image from a certain player level on.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"

class ActivateInvisibleUIOnLevelUp : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message&) override { ShowIfReached(); }
    void OnEnabled() override;

private:
    void ShowIfReached();

    int unlockLevel = 1;
    Handle<Image> image;
    DESCRIBE(ActivateInvisibleUIOnLevelUp, Component, unlockLevel, image)
};
