// Whoever reacts to what happens in the game. (Not plain "Handle": that is the word for a weak reference.)
#pragma once

#include "game/core/Message.h"

class IMessageHandle {
public:
    virtual ~IMessageHandle() = default;
    virtual void HandleMessage(const Message& message) = 0;
};
