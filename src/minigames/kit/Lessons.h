// The lessons inside a minigame: a sequence of steps. The record stores the furthest step, so the lessons resume there after an
// interruption. Unlike a tutorial of the island they take no snapshot: moves made during a lesson are final.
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
    // True while a step is shown.
    bool IsRunning() const;

    void OnFirstFrame() override;

private:
    Routine Begin();

    DESCRIBE(LessonController, Component)
};

// One step, a child object of the controller. `onActivate` is invoked when it is shown, `onAdvance` when it is done; the scene connects
// both.
class LessonStep : public Component {
public:
    virtual void Activate();
    void AdvanceNextStep();

protected:
    LessonController& Chain() const;
    void SaveProgress(int step) const;  // after an interruption, the lessons resume at this step or at a later one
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

// Ends by itself after `delay` seconds.
class DelayLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    float delay = 0;
    DESCRIBE(DelayLessonStep, LessonStep, delay)
};

// Waits until the player closes a reward popup: any, or only that of a milestone. The step covers nothing, so the player can continue
// even if the popup was shown before an interruption.
class RewardLessonStep : public LessonStep {
public:
    void Activate() override;

private:
    void OnClosed(RewardUI::Layout layout);

    bool onlyOfMilestone = false;
    DESCRIBE(RewardLessonStep, LessonStep, onlyOfMilestone)
};
