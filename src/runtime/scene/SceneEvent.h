// An event whose receivers can be set in scenes and templates, by the name of an operation:
//
//     <Button><on event="onClick" target="#panel" do="OnClickClose"/></Button>
//
// The target is "#name" for an object of the same file, or "@name" (Named.h). The same holds for the argument of an
// operation that takes a Handle. Code adds receivers as with any other event.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/ComponentType.h"

class SceneEvent {
public:
    struct Binding {
        Handle<Component> target;
        std::string operation;
        std::string argument;
        std::string targetName;              // instead of a target; looked up at each call
        Handle<SceneObject> argumentObject;  // the object to which an argument "#name" refers
    };

    // Copies keep the receivers that were set in the scene, but not those added by code.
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

    // Calls the receivers that were set in the scene first, then those added by code.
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
// Returns the component of an object that has this operation; throws if there is none.
Component& OwnerOfOperation(const SceneObject& object, std::string_view operation);
