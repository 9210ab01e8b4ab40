// An event whose receivers may be wired in scenes and templates, by the name of an operation:
//
//     <Button><on event="onClick" target="#panel" do="OnClickClose"/></Button>
//
// A target, and the argument of an operation that takes a Handle, is "#name" in the same file or "@name" (Named.h).
// Code adds its own receivers like with any other event.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/ComponentType.h"

class SceneEvent {
public:
    struct Binding {
        Handle<Component> target;
        std::string operation;
        std::string argument;
        std::string targetName;              // in place of a target: looked up at each call
        Handle<SceneObject> argumentObject;  // what an argument "#name" refers to
    };

    // A copy has what the scene wired, not what code added.
    SceneEvent() = default;
    SceneEvent(const SceneEvent& other) : bindings(other.bindings) {}
    SceneEvent& operator=(const SceneEvent& other) {
        bindings = other.bindings;
        return *this;
    }

    void Bind(Handle<Component> target, std::string_view operation, std::string_view argument = "");
    void Bind(Binding binding) { bindings.push_back(std::move(binding)); }
    template<class T, class Method> void Add(T* owner, Method method) { listeners.Add(owner, method); }
    template<class T, class Method> void Remove(T* owner, Method method) { listeners.Remove(owner, method); }
    void Add(const Referable* owner, std::function<void()> action) { listeners.Add(owner, std::move(action)); }
    [[nodiscard]] Subscription Listen(std::function<void()> action) { return listeners.Listen(std::move(action)); }

    // First what the scene wired, then what code added.
    void Invoke() const;
    void operator()() const { Invoke(); }
    const std::vector<Binding>& Bindings() const { return bindings; }

private:
    friend void Remap(SceneEvent& event);
    std::vector<Binding> bindings;
    Event<> listeners;
};

[[noreturn]] void ReadAttribute(AttributeReader& reader, std::string_view text, SceneEvent& event);
void Remap(SceneEvent& event);
// The component of an object that has an operation; throws when none has.
Component& OwnerOfOperation(const SceneObject& object, std::string_view operation);
