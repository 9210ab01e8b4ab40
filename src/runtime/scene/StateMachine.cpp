/*
 * Switches between child objects. ChangeTo, ChangeToIndex, Next and OnEnabled end in Change, which
 * hides the siblings before it shows the new state.
 */
#include "runtime/scene/StateMachine.h"

REGISTER(StateMachine)

void StateMachine::Change(SceneObject& state) {
    if (current == Handle<SceneObject>(&state)) return;
    if (state.Parent() != &Object()) throw GameError("'" + state.name + "' is not a state of '" + Object().name + "'");
    // Set before anything is switched, so code that runs during the switch already sees the new
    // state.
    const Handle<SceneObject> old = std::exchange(current, Handle<SceneObject>(&state));
    if (old) old->SetActive(false);
    // Loops over a copy, so a change to the children meanwhile can't invalidate it.
    for (SceneObject* child : std::vector(Object().Children()))
        if (child != &state) child->SetActive(false);
    state.SetActive(true);
    onChanged();
}

void StateMachine::ChangeTo(std::string name) {
    const Handle<SceneObject> state = Object().Find(name);
    if (!state) throw GameError("'" + Object().name + "' has no state '" + name + "'");
    Change(*state);
}

void StateMachine::ChangeToIndex(int index) { Change(Object().Child(std::size_t(index))); }

void StateMachine::Next(bool leaveAfterLast) {
    // Without a current state the index is -1, so next is 0, the first state.
    const std::size_t next = std::size_t(CurrentIndex() + 1);
    if (next < Object().Children().size()) Change(Object().Child(next));
    else if (leaveAfterLast) Exit();
}

void StateMachine::Exit() {
    current = {};
    for (SceneObject* child : std::vector(Object().Children())) child->SetActive(false);
    onLeft();
}

void StateMachine::OnEnabled() {
    if (current || !startWithFirst || Object().Children().empty()) return;
    Change(Object().Child(0));
}
