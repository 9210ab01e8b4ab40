// Lets a scene react to one thing that happens, without code: a harvest on this cell, this building at this level, this
// quest, tutorial or dialog, this level of the player.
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
