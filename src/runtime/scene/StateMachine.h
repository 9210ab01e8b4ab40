// Child objects are the states, in order; exactly one is shown. Tutorials, intros and testers' bots run on it.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"

class StateMachine : public Component {
public:
    // To the state that is shown already: nothing happens.
    void Change(SceneObject& state);
    void ChangeTo(std::string name);
    void ChangeToIndex(int index);
    // The next one; after the last one it leaves, or stays there.
    void Next(bool leaveAfterLast = true);
    void Exit();  // all hidden

    Handle<SceneObject> Current() const { return current; }
    int CurrentIndex() const { return current ? current->ChildIndex() : -1; }

    Event<> onChanged;
    Event<> onLeft;

    void OnEnabled() override;

private:
    bool startWithFirst = true;
    Handle<SceneObject> current;
    DESCRIBE(StateMachine, Component, startWithFirst, ChangeTo, ChangeToIndex, Exit)
};
