// Weak references to objects that can be destroyed: scene objects, components, managers. As soon as the target is
// destroyed, its handles are empty, and using one throws instead of crashing.
#pragma once

#include "runtime/base/Error.h"

// An entry of the pool behind all handles. Entries are reused but never freed, so that old handles can always read them.
struct HandleSlot {
    std::uint32_t generation = 0;
    HandleSlot* nextFree = nullptr;
};

// Base of everything that handles can refer to. Main thread only.
class Referable {
public:
    Referable();
    virtual ~Referable();
    Referable(const Referable&) = delete;
    Referable& operator=(const Referable&) = delete;

    // Empties all handles to this object, before it is destroyed.
    void Invalidate();
    bool IsDestroyed() const { return slot->generation != generation; }

private:
    template<class T> friend class Handle;
    friend class Lifetime;
    HandleSlot* slot;
    std::uint32_t generation;
};

// Type-erased weak reference; answers only whether the target still exists.
class Lifetime {
public:
    Lifetime() = default;
    explicit Lifetime(const Referable* target) {
        if (target) slot = target->slot, generation = target->generation;
    }
    explicit operator bool() const { return slot && slot->generation == generation; }
    bool operator==(const Lifetime& other) const { return bool(*this) == bool(other) && (!*this || slot == other.slot); }

protected:
    HandleSlot* slot = nullptr;
    std::uint32_t generation = 0;
};

template<class T>
class Handle : public Lifetime {
public:
    Handle() = default;
    Handle(std::nullptr_t) {}

    template<class U>
        requires std::is_convertible_v<U*, T*>
    Handle(U* target) : Lifetime(AsReferable(target)), pointer(target) {}

    template<class U>
        requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
    Handle(const Handle<U>& other) : Lifetime(other), pointer(other ? other.Peek() : nullptr) {}

    T* operator->() const { return &Get(); }
    T& operator*() const { return Get(); }
    T& Get() const {
        if (!*this) throw DeadHandleError("used an empty handle to " + NameOf(typeid(T)));
        return *pointer;
    }
    // Returns the target, or null if it is gone.
    T* Peek() const { return *this ? pointer : nullptr; }

private:
    template<class U> static const Referable* AsReferable(U* target) {
        if constexpr (std::is_convertible_v<U*, const Referable*>) return target;
        else return dynamic_cast<const Referable*>(target);
    }

    T* pointer = nullptr;
};

template<class T> Handle(T*) -> Handle<T>;

// Wraps a callback, which is then skipped if the target is gone by the time of the call:
//
//     Http::Send(request, IfAlive(this, [this](const HttpAnswer& answer) { Take(answer); }));
template<class Action> auto IfAlive(const Referable* target, Action action) {
    return [lifetime = Lifetime(target), action = std::move(action)](auto&&... arguments) {
        if (lifetime) action(std::forward<decltype(arguments)>(arguments)...);
    };
}

template<class T>
struct std::hash<Handle<T>> {
    std::size_t operator()(const Handle<T>& handle) const { return std::hash<const void*>()(handle.Peek()); }
};
