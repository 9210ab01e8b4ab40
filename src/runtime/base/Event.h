// Events call an ordered list of receivers. A receiver is removed when its owner is destroyed. Each call works on a
// snapshot of the list: receivers that are added during the call are not called yet, removed ones still are, destroyed
// ones are not. If a receiver throws, the error is logged and the others still run.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/base/Log.h"

// Ends a subscription when it is destroyed or overwritten.
class Subscription {
public:
    Subscription() = default;
    explicit Subscription(std::function<void()> end) : end(std::move(end)) {}
    Subscription(Subscription&& other) noexcept : end(std::exchange(other.end, nullptr)) {}
    Subscription& operator=(Subscription&& other) noexcept {
        if (this != &other) {
            End();
            end = std::exchange(other.end, nullptr);
        }
        return *this;
    }
    ~Subscription() { End(); }
    void End() {
        if (auto action = std::exchange(end, nullptr)) action();
    }

private:
    std::function<void()> end;
};

template<class... Arguments>
class Event {
public:
    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;

    // Adds a method of any Referable. A method is never in the list twice: adding it again moves it to the end.
    template<class T, class Method>
        requires std::is_member_function_pointer_v<Method>
    void Add(T* owner, Method method) {
        Remove(owner, method);
        Append(owner, KeyOf(owner, method), [owner, method](Arguments... arguments) { (owner->*method)(arguments...); });
    }
    template<class T, class Method>
    void Remove(T* owner, Method method) {
        receivers->Remove(KeyOf(owner, method));
    }
    // Adds a method of a component until the component is hidden. Call this in its `OnEnabled`.
    template<class T, class Method>
    void SubscribeWhileEnabled(T* owner, Method method) {
        Add(owner, method);
        owner->EndOnDisable(EndOf(KeyOf(owner, method)));
    }

    // Both take any function. Add removes it together with its owner, Listen together with the returned subscription.
    void Add(const Referable* owner, std::function<void(Arguments...)> action) { Append(owner, NewKey(), std::move(action)); }
    [[nodiscard]] Subscription Listen(std::function<void(Arguments...)> action) {
        const Key key = NewKey();
        Append(nullptr, key, std::move(action));
        return EndOf(key);
    }

    void Invoke(Arguments... arguments) const {
        const std::shared_ptr<List> list = receivers;  // a receiver may destroy this event
        const std::size_t count = list->entries.size();
        const std::uint64_t started = ++list->step;
        ++list->running;
        for (std::size_t i = 0; i < count; ++i) {
            const Entry& entry = *list->entries[i];
            if (entry.removed && entry.removed < started) continue;
            if (entry.owned && !entry.owner) {
                list->hasGaps = true;
                continue;
            }
            try {
                entry.action(arguments...);
            } catch (...) {
                LogException("Event at " + NameOf(*entry.receiver));
            }
        }
        if (--list->running == 0 && list->hasGaps) list->Tidy();
    }
    void operator()(Arguments... arguments) const { Invoke(arguments...); }

    void Clear() {
        for (auto& entry : receivers->entries) receivers->MarkRemoved(*entry);
        if (!receivers->running) receivers->Tidy();
    }
    std::size_t Count() const {
        return std::size_t(std::count_if(receivers->entries.begin(), receivers->entries.end(),
                                         [](const auto& entry) { return !entry->removed && (!entry->owned || entry->owner); }));
    }

private:
    struct Key {
        const void* target = nullptr;
        std::array<char, 16> method{};
        bool operator==(const Key&) const = default;
    };
    struct Entry {
        std::function<void(Arguments...)> action;
        Lifetime owner;
        bool owned;
        const std::type_info* receiver;
        std::uint64_t removed;  // the step at which it was removed; 0 = not removed
        Key key;
    };
    struct List {
        std::vector<std::unique_ptr<Entry>> entries;
        std::uint64_t step = 0;
        int running = 0;
        bool hasGaps = false;

        void MarkRemoved(Entry& entry) {
            if (!entry.removed) entry.removed = ++step;
            hasGaps = true;
        }
        void Remove(const Key& key) {
            for (auto& entry : entries)
                if (!entry->removed && entry->key == key) MarkRemoved(*entry);
            if (!running && hasGaps) Tidy();
        }
        void Tidy() {
            hasGaps = false;
            std::vector<std::unique_ptr<Entry>> gone;  // destroyed last, because that may change this list
            auto stays = entries.begin();
            for (auto& entry : entries) {
                if (entry->removed || (entry->owned && !entry->owner)) gone.push_back(std::move(entry));
                else *stays++ = std::move(entry);
            }
            entries.erase(stays, entries.end());
        }
    };

    template<class T, class Method>
    static Key KeyOf(const T* owner, Method method) {
        static_assert(sizeof(method) <= sizeof(Key::method));
        Key key{owner, {}};
        std::memcpy(key.method.data(), &method, sizeof(method));
        return key;
    }
    Key NewKey() {
        Key key;
        const std::uint64_t number = ++receivers->step;
        std::memcpy(key.method.data(), &number, sizeof(number));
        return key;
    }
    Subscription EndOf(const Key& key) const {
        return Subscription([list = std::weak_ptr(receivers), key] {
            if (auto alive = list.lock()) alive->Remove(key);
        });
    }
    void Append(const Referable* owner, const Key& key, std::function<void(Arguments...)> action) {
        const std::type_info& receiver = owner ? typeid(*owner) : action.target_type();
        receivers->entries.push_back(
            std::make_unique<Entry>(Entry{std::move(action), Lifetime(owner), owner != nullptr, &receiver, 0, key}));
    }

    std::shared_ptr<List> receivers = std::make_shared<List>();
};
