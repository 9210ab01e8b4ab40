/*
 * Runs the life-cycle calls of components as their objects enter scenes, switch on or off and are
 * destroyed. Mark first updates the active flags of a whole subtree and collects its components,
 * then Start or Disable makes the calls, so callbacks see settled flags. Enable puts components on
 * the lists that the frame handlers work through later. Destruction has two steps: Forget or
 * Invalidate empties the handles at once, and RemoveDestroyed makes the last calls and frees the
 * memory. Callbacks may change the tree or these lists, which is why handles are tested again
 * before each call.
 */
#include "runtime/scene/Lifecycle.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Log.h"
#include "runtime/scene/Scene.h"

struct LifecycleState {
    std::vector<Handle<Component>> fresh;  // enabled, but OnFirstFrame was not called yet
    std::vector<Handle<Component>> eachFrame;
    std::vector<Handle<Component>> late;
    std::vector<std::pair<Handle<SceneObject>, double>> destroyedLater;  // with the game time of their destruction
    // Raw pointers, here and in the next list, because the handles of these objects and components
    // already read as empty.
    std::vector<SceneObject*> destroyedObjects;
    std::vector<Component*> destroyedComponents;
    std::vector<Subscription> frameSubscriptions;

    // Constructing the state is what connects the life-cycle to the frame, pause and quit events.
    LifecycleState() {
        frameSubscriptions.push_back(Frame::On(Frame::FirstFrames).Listen(Lifecycle::FirstFrames));
        frameSubscriptions.push_back(Frame::On(Frame::EachFrame).Listen(Lifecycle::EachFrame));
        frameSubscriptions.push_back(Frame::On(Frame::Late).Listen(Lifecycle::LateFrames));
        frameSubscriptions.push_back(Frame::On(Frame::Destructions).Listen(Lifecycle::RemoveDestroyed));
        frameSubscriptions.push_back(Frame::OnPause().Listen(Lifecycle::PauseAll));
        frameSubscriptions.push_back(Frame::OnQuit().Listen(Lifecycle::QuitAll));
    }
};

namespace {
PerRun<LifecycleState> state;

// Logs an exception, so that it ends only the call that threw it.
template<class Call> void Guarded(const Component& component, Call&& call) {
    try {
        call();
    } catch (...) {
        LogException(std::string(component.Type().name) + " of " + component.Object().name);
    }
}
}

void Lifecycle::SetScene(SceneObject& object, Scene* scene) {
    object.scene = scene;
    for (SceneObject* child : object.children) SetScene(*child, scene);
}

void Lifecycle::Enter(const std::vector<SceneObject*>& roots, Scene& scene) {
    std::vector<Handle<Component>> changed;
    for (SceneObject* root : roots) {
        SetScene(*root, &scene);
        // A root may have been moved below a parent, and then it is active only if that parent is.
        // Without a parent its own flag decides, as it has just got a scene.
        const bool active = root->activeSelf && (!root->parent || root->parent->active);
        if (active && !root->active) Mark(*root, true, changed);
    }
    // One call for all roots, so creationOrder holds across them and not just within each tree.
    Start(changed);
}

// Lists parents before their children. A child that is switched off itself is skipped with
// everything below it, since a change further up makes no difference to it.
void Lifecycle::Mark(SceneObject& object, bool active, std::vector<Handle<Component>>& changed) {
    object.active = active;
    for (Component* component : object.components)
        if (!component->IsDestroyed()) changed.emplace_back(component);
    for (SceneObject* child : object.children)
        if (child->activeSelf && child->active != active) Mark(*child, active, changed);
}

void Lifecycle::Refresh(SceneObject& object) {
    // An object without a parent counts as active only once it is in a scene, so a tree under
    // construction gets no calls.
    const bool active = object.activeSelf && (object.parent ? object.parent->active : object.scene != nullptr);
    if (active == object.active) return;
    std::vector<Handle<Component>> changed;
    Mark(object, active, changed);
    if (active) {
        Start(changed);
        return;
    }
    for (const Handle<Component>& component : changed)
        if (component && !component->IsActive()) Disable(*component);
}

// Also serves a component's first activation: Start creates it if that has not happened yet and
// then enables it.
void Lifecycle::Refresh(Component& component) {
    if (!component.IsActive()) return Disable(component);
    std::vector<Handle<Component>> changed{&component};
    Start(changed);
}

void Lifecycle::Start(std::vector<Handle<Component>>& components) {
    // The sort is stable, so equal numbers keep the order of Mark. Orders 0, -10, 0 become -10 and
    // then the two zeros, parent still before child.
    std::stable_sort(components.begin(), components.end(), [](const Handle<Component>& a, const Handle<Component>& b) {
        return a.Get().Type().creationOrder < b.Get().Type().creationOrder;
    });
    // OnCreated runs for the whole group before the first OnEnabled, so OnEnabled can rely on the
    // others being created. Only the object's flag is tested here, while enabling asks for
    // IsActive.
    for (const Handle<Component>& component : components)
        if (component && component->object->active) Create(*component);
    for (const Handle<Component>& component : components)
        if (component && component->IsActive()) Enable(*component);
}

void Lifecycle::Create(Component& component) {
    // The flag is set before the call, so a nested activation or an exception does not lead to a
    // second OnCreated.
    if (std::exchange(component.created, true)) return;
    Guarded(component, [&] { component.OnCreated(); });
}

void Lifecycle::Enable(Component& component) {
    if (std::exchange(component.running, true)) return;
    const ComponentType& type = component.Type();
    // A component that is switched off and on before its first frame gets two entries. FirstFrames
    // sorts this out with `begun`.
    if (!component.begun) state->fresh.emplace_back(&component);
    // A disabled component keeps its entry until the next run through the list. `listed` remembers
    // that, so switching it on again in between adds no second entry, which would mean two OnFrame
    // calls per frame.
    if (type.actsEachFrame && !std::exchange(component.listed, true)) state->eachFrame.emplace_back(&component);
    if (type.actsLate && !std::exchange(component.listedLate, true)) state->late.emplace_back(&component);
    Guarded(component, [&] { component.OnEnabled(); });
}

void Lifecycle::Disable(Component& component) {
    // Returns for a component that is not running, so each OnDisabled answers an earlier Enable.
    // Clearing the flag first also stops a nested call from repeating it.
    if (!std::exchange(component.running, false)) return;
    component.StopAllRoutines();
    component.untilHidden.clear();
    Guarded(component, [&] { component.OnDisabled(); });
}

// Empties the handles of the whole subtree but deletes nothing. OnDisabled and OnDestroyed still
// follow in End.
void Lifecycle::Forget(SceneObject& object) {
    object.Invalidate();
    for (Component* component : object.components) {
        component->StopAllRoutines();
        component->Invalidate();
    }
    for (SceneObject* child : object.children) Forget(*child);
}

void Lifecycle::ScheduleDestruction(SceneObject& object, float delay) {
    if (object.IsDestroyed()) return;
    if (delay > 0) {
        // The object stays fully usable until then: with a delay of 2 at game time 10 it goes in
        // the first destruction phase at 12 or later. The entry is a handle, so it reads as empty
        // if the object is destroyed sooner.
        state->destroyedLater.push_back({&object, Clock::GameSeconds() + double(delay)});
        return;
    }
    Forget(object);
    state->destroyedObjects.push_back(&object);
}

void Lifecycle::ScheduleDestruction(Component& component) {
    if (component.IsDestroyed()) return;
    component.Invalidate();
    state->destroyedComponents.push_back(&component);
}

void Lifecycle::EndComponent(Component& component) {
    Disable(component);
    // OnDestroyed answers OnCreated: a component that was never active gets neither. OnDisabled
    // comes first if it was still running.
    if (std::exchange(component.created, false)) Guarded(component, [&] { component.OnDestroyed(); });
}

void Lifecycle::End(SceneObject& object) {
    object.active = false;
    // Goes by index, because a callback may add components or children, which would break
    // iterators.
    for (std::size_t i = 0; i < object.components.size(); ++i) EndComponent(*object.components[i]);
    for (std::size_t i = 0; i < object.children.size(); ++i) End(*object.children[i]);
}

void Lifecycle::Remove(SceneObject& object) {
    Forget(object);
    End(object);
    // Entries for anything in this tree must go before the delete, or RemoveDestroyed would later
    // use freed memory. The test reads component->object, so it also needs the tree to be still
    // there. The loop over destroyedObjects takes nothing off itself and ends only because entries
    // are erased here.
    std::erase_if(state->destroyedComponents, [&](const Component* component) { return component->object->IsBelow(object); });
    std::erase_if(state->destroyedObjects, [&](const SceneObject* destroyed) { return destroyed->IsBelow(object); });
    delete &object;
}

void Lifecycle::RemoveDestroyed() {
    std::erase_if(state->destroyedLater, [](const auto& entry) {
        // An entry stays only while its object exists and its time lies ahead. One that is due at
        // 12 goes when the clock shows exactly 12.
        if (entry.first && entry.second > Clock::GameSeconds()) return false;
        Destroy(entry.first);
        return true;
    });
    while (!state->destroyedComponents.empty()) {
        Component* component = state->destroyedComponents.back();
        // Taken off before its callbacks run, because they may append more components. The loop
        // then handles those in the same pass.
        state->destroyedComponents.pop_back();
        EndComponent(*component);
        std::erase(component->object->components, component);
        delete component;
    }
    while (!state->destroyedObjects.empty()) Remove(*state->destroyedObjects.front());
}

void Lifecycle::FirstFrames() {
    // Objects that are created by a first frame have theirs in the same frame, before any OnFrame.
    for (int round = 0; round < 100 && !state->fresh.empty(); ++round) {
        // Takes the list away first, because OnFirstFrame may enable components and so append to
        // `fresh`. Those form the next round. After 100 rounds the rest waits for the next frame,
        // so components that keep creating others cannot hang the program.
        const std::vector<Handle<Component>> due = std::exchange(state->fresh, {});
        for (const Handle<Component>& component : due) {
            // A component that was switched off again is dropped with `begun` still false, so
            // Enable lists it anew. Setting `begun` before the call keeps the first frame from
            // being repeated after an exception.
            if (!component || !component->running || std::exchange(component->begun, true)) continue;
            Guarded(*component, [&] { component->OnFirstFrame(); });
        }
    }
}

namespace {
// Calls every component in the list that is still running, and removes the others. Their entries are emptied at once, because a
// later call may show such a component again, which adds a new entry for it.
template<class IsListed, class Call> void RunThrough(std::vector<Handle<Component>>& list, IsListed&& stays, Call&& call) {
    bool gaps = false;
    // The count is fixed at the start, so entries added by a call wait for the next run. Access by
    // index still works if such an addition moves the list.
    const std::size_t count = list.size();
    for (std::size_t i = 0; i < count; ++i) {
        Component* component = list[i].Peek();
        if (component && stays(*component)) call(*component);
        else list[i] = {}, gaps = true;
    }
    if (gaps) std::erase_if(list, [](const Handle<Component>& component) { return !component; });
}
}

void Lifecycle::EachFrame() {
    // The assignment in the first function is intended: it keeps running components and clears
    // `listed` for the others as they lose their entry, so Enable can add them again.
    RunThrough(
        state->eachFrame, [](Component& component) { return component.listed = component.running; },
        [](Component& component) {
            // A component that was enabled after this frame's first-frame phase is already listed,
            // but gets no OnFrame until its OnFirstFrame was called.
            if (component.begun) Guarded(component, [&] { component.OnFrame(); });
        });
}

void Lifecycle::LateFrames() {
    RunThrough(
        state->late, [](Component& component) { return component.listedLate = component.running; },
        [](Component& component) {
            if (component.begun) Guarded(component, [&] { component.OnLateFrame(); });
        });
}

void Lifecycle::PauseAll(bool paused) {
    // Switched-off components hear nothing of the pause, and are not told later when they are
    // enabled.
    for (const Handle<Component>& component : Scenes::FindAll<Component>())
        if (component && component->running) Guarded(*component, [&] { component->OnPause(paused); });
}

void Lifecycle::QuitAll() {
    for (const Handle<Component>& component : Scenes::FindAll<Component>())
        if (component && component->running) Guarded(*component, [&] { component->OnQuit(); });
}
