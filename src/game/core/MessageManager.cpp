/*
 * Keeps the handlers of each message type and calls them in order of subscription. Each delivery
 * drops expired handlers, then works on a copy of the list, so that handlers may subscribe,
 * unsubscribe or send messages themselves. Delayed messages wait in a coroutine and then take the
 * same path.
 */
#include "game/core/MessageManager.h"

#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
const ManagerRegistration<MessageManager> registration("MessageManager");

using Handlers = std::vector<Handle<IMessageHandle>>;

struct Bus {
    std::unordered_map<QenMessageType, Handlers> listeners;
    // A deque, because adding a snapshot for a nested delivery must not move the one that an outer
    // delivery is iterating over.
    std::deque<Handlers> snapshots;  // one per nested delivery, reused by later ones
    std::size_t depth = 0;
};
PerRun<Bus> bus;

void Deliver(const Message& message) {
    const auto found = bus->listeners.find(message.type);
    if (found == bus->listeners.end()) return;
    std::erase_if(found->second, [](const auto& handler) { return !handler; });

    if (bus->depth == bus->snapshots.size()) bus->snapshots.emplace_back();
    // An outer delivery uses snapshot 0 and raises the depth to 1, so a message sent by one of its
    // handlers uses snapshot 1.
    Handlers& snapshot = bus->snapshots[bus->depth++];
    snapshot.assign(found->second.begin(), found->second.end());
    for (const auto& handler : snapshot) {
        if (!handler) continue;
        IMessageHandle& receiver = *handler;
        const std::type_info& type = typeid(receiver);  // the receiver may be destroyed before it throws
        try {
            receiver.HandleMessage(message);
        } catch (...) {
            // Catching everything lets the remaining handlers run and ensures that the depth is
            // lowered again.
            LogException("Message to " + NameOf(type));
        }
    }
    --bus->depth;
}

// Takes the message by value, because the sender's object may be gone when the delay ends.
Routine DeliverLater(Message message, double delay, bool followTimeScale) {
    if (followTimeScale) co_await Seconds(delay);
    else co_await RealSeconds(delay);
    Deliver(message);
}
}

void MessageManager::Add(QenMessageType type, Handle<IMessageHandle> handler) {
    Handlers& handlers = bus->listeners[type];
    if (std::find(handlers.begin(), handlers.end(), handler) == handlers.end()) handlers.push_back(handler);
}

void MessageManager::Remove(QenMessageType type, IMessageHandle* handler) {
    const auto found = bus->listeners.find(type);
    if (found == bus->listeners.end()) return;
    std::erase_if(found->second, [&](const auto& entry) { return entry.Peek() == handler; });
}

void MessageManager::SendMessage(const Message& message, double delay, bool followTimeScale) {
    if (delay > 0) Routines::PersistentHolder().StartRoutine(DeliverLater(message, delay, followTimeScale));
    else Deliver(message);
}
