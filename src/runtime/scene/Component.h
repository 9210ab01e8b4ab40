// Components give a scene object its behaviour. The runtime calls, in this order: OnCreated (once, when the object is
// first active; parents before children), OnEnabled, OnFirstFrame (once), OnFrame and OnLateFrame (each frame),
// OnDisabled, OnDestroyed. In a new scene or copy, all OnCreated come before the first OnEnabled. An object that was never
// active is neither created nor destroyed. When an object is destroyed, its handles are empty before OnDisabled is called.
//
//     class Cloud : public Component {
//     public:
//         void OnEnabled() override;
//         void Clear();
//
//     private:
//         Vector2Int cell;
//         Handle<Puppet> puppet;
//         DESCRIBE(Cloud, Component, cell, puppet, Clear)
//     };
//
// and in Cloud.cpp: REGISTER(Cloud). DESCRIBE lists the fields that scenes and templates can set, and the operations
// that buttons and other events can call by name. Operations must not be overloaded, and take at most one argument.
// Copying an object copies only the listed fields; all other members start with their defaults.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"

class ComponentType;
class SceneObject;

class Component : public RoutineOwner {
public:
    SceneObject& Object() const { return *object; }
    template<class T> Handle<T> Get() const;  // on the same object

    // The component's own switch. IsActive is true only if the object is active, too.
    void SetEnabled(bool on);
    bool IsEnabled() const { return enabled; }
    bool IsActive() const;

    // Ends the subscription as soon as this component is hidden, or at once if it is hidden already.
    void EndOnDisable(Subscription subscription) {
        if (running) untilHidden.push_back(std::move(subscription));
    }

    virtual const ComponentType& Type() const = 0;

protected:
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnFirstFrame() {}
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    // Like Frame::OnPause and Frame::OnQuit, but only for active components.
    virtual void OnPause([[maybe_unused]] bool paused) {}
    virtual void OnQuit() {}

    bool CanStartRoutines() const override { return IsActive(); }

private:
    friend class Lifecycle;
    friend class SceneObject;
    friend class ComponentType;
    friend class Copier;

    SceneObject* object = nullptr;
    bool enabled = true;
    bool created = false;
    bool running = false;  // between enabled and disabled
    bool begun = false;    // has had its first frame
    bool listed = false;   // in the per-frame list
    bool listedLate = false;
    std::vector<Subscription> untilHidden;
};

#define DESCRIBE(Self, Base, ...)                                                                                       \
public:                                                                                                                 \
    using DescribedBase = Base;                                                                                         \
    static const ComponentType& StaticType();                                                                           \
    const ComponentType& Type() const override { return StaticType(); }                                                 \
    template<class Visit> static void VisitMembers([[maybe_unused]] Visit&& visit) { DESCRIBE_EACH(Self, __VA_ARGS__) } \
    static constexpr bool ActsEachFrame() { return !std::is_same_v<decltype(&Self::OnFrame), void (Component::*)()>; }  \
    static constexpr bool ActsLate() { return !std::is_same_v<decltype(&Self::OnLateFrame), void (Component::*)()>; }

#define REGISTER(Self)                                                    \
    const ComponentType& Self::StaticType() {                             \
        static const ComponentType type = ComponentType::Of<Self>(#Self); \
        return type;                                                      \
    }                                                                     \
    [[maybe_unused]] static const bool Self##IsKnown = ComponentType::Add(#Self, &Self::StaticType);

#include "runtime/scene/SceneObject.h"

#include "runtime/scene/ComponentType.h"  // needs Component and SceneObject
