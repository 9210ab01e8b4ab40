// Runs tutorials, which guide the player through a feature step by step. While one runs, the island ignores taps, the popup queue
// waits, and saves keep the state from before the tutorial, so that an interrupted tutorial starts again from the beginning.
//
// The state machine's first child means that no tutorial runs. Every other child is a tutorial, whose own children
// are its steps (TutorialStep.h).
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/RunningTutorial.h"
#include "runtime/scene/Singleton.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/sound/Sound.h"

struct TutorialHolder {
    std::string id;
    Handle<SceneObject> tutorialObject;
    FIELDS(TutorialHolder, id, tutorialObject)
};

class TutorialController : public Component, public Singleton<TutorialController>, public IMessageHandle {
public:
    // Queues a tutorial. Does nothing if it was already played.
    void Show(std::string id) { ShowIf(nullptr, std::move(id)); }
    // Like Show, but skips the tutorial if `makesSense` returns false when its turn comes. `isFirstTapDone`: the
    // player has already tapped what the first step points at, so the tutorial continues after that tap.
    void ShowIf(std::function<bool()> makesSense, std::string id, bool isFirstTapDone = false);
    // Starts the first tutorial of a new game at once. The popup queue waits until it has ended.
    void ShowNewGameTutorial();
    // Starts the tutorial at once, without the queue.
    void ActivateTut(const std::string& id);

    bool IsTutComplete() const { return !RunningTutorial::Any(); }
    const std::string& ActiveTutorial() const { return RunningTutorial::Name(); }  // empty when none runs
    SceneObject& Tutorials() const { return stateMachine->Object(); }  // parent of all tutorials; only the running one is active
    const Sound& ClickClip() const { return clickClip; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnDestroyed() override;

private:
    void EndTutorial();
    void TapFirstStep();
    void DropSnapshot();

    Handle<StateMachine> stateMachine;
    Sound clickClip;
    Handle<SceneObject> skipCanvas;
    std::vector<TutorialHolder> tutorials;
    DESCRIBE(TutorialController, Component, stateMachine, clickClip, skipCanvas, tutorials, Show, ShowNewGameTutorial)
};
