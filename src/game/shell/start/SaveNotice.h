// Tells the player when something is wrong with the saved game: a file that could not be read, as soon as an island is
// there to read it on, or a disk that takes no more.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class SaveNotice : public Component, public IMessageHandle {
public:
    void OnCreated() override;
    void HandleMessage(const Message& message) override;

private:
    void OnSaveDamaged(const std::string& file, bool isReplaced);
    void OnSaveFailed();

    std::string waiting;  // the key of what to tell
    DESCRIBE(SaveNotice, Component)
};
