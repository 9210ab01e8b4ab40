// Group of clouds that guides a new player. It disappears when a certain event has happened.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class CloudDisappear : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;

    void OnFirstFrame() override;

private:
    Routine WaitForEvent();
    bool HasHappened() const;
    bool IsAwaited(const Message& message) const;
    void Disappear();

    QenMessageType eventToDisappear = QenMessageType::None;
    std::string id;   // of the quest, tutorial, dialog, building or bridge
    int value = 0;    // the level to reach
    Vector2Int cell;  // of the resource to be harvested
    DESCRIBE(CloudDisappear, Component, eventToDisappear, id, value, cell)
};
