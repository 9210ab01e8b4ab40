// Hint: a hand that points at a control and blocks no input. It is removed when its panel is hidden, and not shown again once
// the hint is completed:
//
//     hint = PassiveTutorialObject::Spawn(Hint::openChest, *btnOpen);
//     DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::openChest);
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/player/Hint.h"
#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Template.h"

class PassiveTutorialObject : public Component, public IMessageHandle {
public:
    // Shows the hint in the middle of a control, by default with the template `kit/Hint`. Empty if the hint is already completed or
    // the control is hidden.
    static Handle<PassiveTutorialObject> Spawn(int id, SceneObject& control, const Template& original = {});

    // Without a parent, the hint keeps its current one.
    void Init(int hintId, Vector3 localPosition, Vector2 localScale, SceneObject* parent);
    // Keeps the id set in the template, and does not raise `onShown`.
    void Init(Vector3 localPosition, Vector2 localScale, SceneObject* parent);
    void Remove() { Destroy(Object()); }

    // A hint with an id has appeared; other pointers, such as the find arrow, are hidden.
    static inline PerRun<Event<>> onShown;

    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDisabled() override { Remove(); }

private:
    bool IsBehindPopup() const;
    bool IsOnBlockedIsland() const;

    int id = 0;
    Handle<SceneObject> hand;
    DESCRIBE(PassiveTutorialObject, Component, id, hand)
};
