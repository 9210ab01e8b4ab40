// Invokes an event wired in the scene file when a certain message arrives: a harvest on `cell`, building `id` reaching level
// `value`, completion of quest, tutorial or dialog `id`, or the player reaching level `value`.
#pragma once

#include "game/core/MessageManager.h"
#include "runtime/scene/SceneEvent.h"

class MessageListener : public Component, public IMessageHandle {
public:
    void OnCreated() override;
    void HandleMessage(const Message& message) override;

    SceneEvent onMessageReceived;

private:
    bool IsMeant(const Message& message) const;

    QenMessageType messageType = QenMessageType::None;
    std::string id;
    int value = 0;
    Vector2Int cell;
    DESCRIBE(MessageListener, Component, messageType, onMessageReceived, id, value, cell)
};
