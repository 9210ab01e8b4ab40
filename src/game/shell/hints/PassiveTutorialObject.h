// A hand that points at a control and blocks nothing. It goes with its panel, and for good once the player has done
// what it shows:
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
    // On the middle of a control, from `kit/Hint` unless another template is given. Empty when the hint was followed.
    static Handle<PassiveTutorialObject> Spawn(int id, SceneObject& control, const Template& original = {});

    // Without a parent it stays where it hangs.
    void Init(int hintId, Vector3 localPosition, Vector2 localScale, SceneObject* parent);
    // Keeps the number of its template, and leaves the find arrow alone.
    void Init(Vector3 localPosition, Vector2 localScale, SceneObject* parent);
    void Remove() { Destroy(Object()); }

    // A numbered hint has come: other pointers make way.
    static inline PerRun<Event<>> onShown;

    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDisabled() override { Remove(); }

private:
    bool IsBehindPopup() const;
    bool IsOnIslandAtRest() const;

    int id = 0;
    Handle<SceneObject> hand;
    DESCRIBE(PassiveTutorialObject, Component, id, hand)
};
