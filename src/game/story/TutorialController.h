// Tutorials lead the player through one feature, step by step. While one runs, taps on the island do nothing, what else
// wants to be shown waits, and saves keep the state from before it, so that a tutorial that was cut short begins again.
//
// The runner's children are its states: the first one means that no tutorial runs, every other one is a tutorial, whose
// own children are its steps (TutorialStep.h).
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
    // Asks for a tutorial; it waits for its turn. One that has been played is not shown again.
    void Show(std::string id) { ShowIf(nullptr, std::move(id)); }
    // The same, but it is left out should it make no sense any more when its turn comes. Who has tapped already what the hand of
    // its first step points at goes on from there.
    void ShowIf(std::function<bool()> makesSense, std::string id, bool isFirstTapDone = false);
    // The very first one starts at once, and what else wants to be shown waits for its end.
    void ShowNewGameTutorial();
    void ActivateTut(const std::string& id);

    bool IsTutComplete() const { return !RunningTutorial::Any(); }
    const std::string& ActiveTutorial() const { return RunningTutorial::Name(); }  // empty when none runs
    SceneObject& Tutorials() const { return stateMachine->Object(); }              // of which only the running one is shown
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
