// The message bus. Who causes something sends a message; every quest, counter and panel that cares hears it at once,
// inside the call. Handlers are called in the order in which they subscribed, over a snapshot: who joins meanwhile
// waits for the next message, who leaves meanwhile still gets this one, who died does not.
#pragma once

#include "game/core/GameManager.h"
#include "game/core/IMessageHandle.h"
#include "runtime/base/Event.h"

class MessageManager : public GameManager {
public:
    // Subscriptions count from the start of the run, also before the managers start.
    void Initialize() override {}

    // Adding twice changes nothing. A subscription ends with its handler.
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

    // What a component hears only while it is shown: said once, in its `OnEnabled`.
    template<class T> static void HearWhileShown(QenMessageType type, T* component) {
        AddSubscriber(type, component);
        component->EndWhenHidden(Subscription([type, component] { RemoveSubscriber(type, component); }));
    }

    // Without a delay every handler has run when this returns.
    static void SendMessage(const Message& message, double delay = 0, bool followTimeScale = true);

private:
    static void Add(QenMessageType type, Handle<IMessageHandle> handler);
    static void Remove(QenMessageType type, IMessageHandle* handler);
};
