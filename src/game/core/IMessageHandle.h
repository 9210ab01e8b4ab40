// Interface of classes that receive messages from MessageManager. Not to be confused with `Handle`, which is a weak reference.
#pragma once

#include "game/core/Message.h"

class IMessageHandle {
public:
    virtual ~IMessageHandle() = default;
    virtual void HandleMessage(const Message& message) = 0;
};
