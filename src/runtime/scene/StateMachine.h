// The child objects are the states, in order, and at most one of them is active. The steps of a tutorial are an example.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class StateMachine : public Component {
public:
    // Does nothing if the state is active already.
    void Change(SceneObject& state);
    void ChangeTo(std::string name);
    void ChangeToIndex(int index);
    // Changes to the next state. After the last one, it exits or stays there.
    void Next(bool leaveAfterLast = true);
    void Exit();  // hides all states

    Handle<SceneObject> Current() const { return current; }
    int CurrentIndex() const { return current ? current->ChildIndex() : -1; }

    Event<> onChanged;
    Event<> onLeft;  // invoked by Exit

    void OnEnabled() override;

private:
    bool startWithFirst = true;
    Handle<SceneObject> current;
    DESCRIBE(StateMachine, Component, startWithFirst, ChangeTo, ChangeToIndex, Exit)
};
