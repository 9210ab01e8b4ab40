// The lessons inside a minigame: a chain of steps, shown one after the other. The record remembers the furthest step, so
// that they go on there after any interruption; they hold nothing back, for what is done in them is done.
//
//     <object name="Lessons"><LessonController/>
//         <object name="TapAnEgg" template="minigames/lessons/Tap">…</object>
//     </object>
#pragma once

#include "minigames/kit/RewardUI.h"
#include "runtime/scene/SceneEvent.h"

class LessonStep;

class LessonController : public Component {
public:
    // One of them is on the screen.
    bool IsRunning() const;

    void OnFirstFrame() override;

private:
    Routine Begin();

    DESCRIBE(LessonController, Component)
};

// A child of the controller. `onActivate` runs when it is shown, `onAdvance` when it is done; both are wired in the scene.
class LessonStep : public Component {
public:
    virtual void Activate();
    void AdvanceNextStep();

protected:
    LessonController& Chain() const;
    DESCRIBE(LessonStep, Component, onActivate, onAdvance, AdvanceNextStep)

private:
    SceneEvent onActivate, onAdvance;
};

// Shows something to tap; a button of the step calls OnClickChangeElement.
class ClickLessonStep : public LessonStep {
public:
    void Activate() override;
    void OnClickChangeElement() { AdvanceNextStep(); }

private:
    float delay = 0;
    Handle<SceneObject> content;
    DESCRIBE(ClickLessonStep, LessonStep, delay, content, OnClickChangeElement)
};

class DelayLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    float delay = 0;
    DESCRIBE(DelayLessonStep, LessonStep, delay)
};

// Waits until the player has gone on from a reward: any, or only a milestone's. Nothing is covered meanwhile, and where the
// reward was shown before an interruption, the game goes on as well.
class RewardLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    void OnClosed(RewardUI::Layout layout);

    bool onlyOfMilestone = false;
    DESCRIBE(RewardLessonStep, LessonStep, onlyOfMilestone)
};
