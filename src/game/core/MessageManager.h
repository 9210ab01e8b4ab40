// The message bus. SendMessage calls all subscribed handlers before it returns, in the order in which they subscribed. It iterates over a
// snapshot: handlers added during the call receive only later messages, removed ones still receive this one, destroyed ones do not.
#pragma once

#include "game/core/GameManager.h"
#include "game/core/IMessageHandle.h"
#include "runtime/base/Event.h"

class MessageManager : public GameManager {
public:
    // Empty, because subscriptions already work before the managers start.
    void Initialize() override {}

    // Subscribing twice has no effect. A subscription ends when its handler is destroyed.
    template<class T>
        requires(std::derived_from<T, IMessageHandle> && std::derived_from<T, Referable>)
    static void AddSubscriber(QenMessageType type, T* handler) {
        Add(type, Handle<IMessageHandle>(handler));
    }
    template<class T>
        requires(std::derived_from<T, IMessageHandle> && std::derived_from<T, Referable>)
    static void RemoveSubscriber(QenMessageType type, T* handler) {
        Remove(type, handler);
    }

    // Subscribes a component until it is hidden. To be called in its `OnEnabled`.
    template<class T> static void SubscribeWhileEnabled(QenMessageType type, T* component) {
        AddSubscriber(type, component);
        component->EndOnDisable(Subscription([type, component] { RemoveSubscriber(type, component); }));
    }

    // Without a delay (in seconds), all handlers have run when this returns.
    static void SendMessage(const Message& message, double delay = 0, bool followTimeScale = true);

private:
    static void Add(QenMessageType type, Handle<IMessageHandle> handler);
    static void Remove(QenMessageType type, IMessageHandle* handler);
};
