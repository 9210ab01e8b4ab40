/*
 * Carries a tutorial from step to step. An enabled step waits for a tap, a message or a delay,
 * then records itself and advances the state machine on its parent; the last step also sends the
 * message on which TutorialController ends the tutorial. The tutorial's name is copied before
 * that, because the controller then clears it.
 */
#include "game/story/TutorialStep.h"

#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/TutorialController.h"
#include "runtime/scene/StateMachine.h"

REGISTER(TutorialStep)
REGISTER(ClickTutorialElement)
REGISTER(MessageTutorialStep)
REGISTER(EventTutorialElement)
REGISTER(DelayEventTutorialElement)
REGISTER(DelayTutorialElement)
REGISTER(DelayClickTutorialElement)

void TutorialStep::OnEnabled() {
    // Leaving raises the number too. An action queued during visit 1 finds 2 after the step was
    // left and 3 after it was entered again, so it never runs in a later visit.
    ++visit;
    isFinishing = false;
    OnEntered();
}

void TutorialStep::Later(double seconds, std::function<void()> action) {
    Routines::DelayInvoke(
        [self = Handle(this), now = visit, action = std::move(action)] {
            // Actions may capture a plain `this`, because the handle is checked before they run.
            if (self && self->visit == now) action();
        },
        seconds);
}

void TutorialStep::ShowContentLater(const Handle<SceneObject>& content, double seconds) {
    if (!content) return;
    content->SetActive(false);
    Later(seconds, [content] { content->SetActive(true); });
}

// Number counts from 1: the child at index 3 of 4 has number 4 and is the last.
bool TutorialStep::IsLast() const { return Object().Parent() && Number() == int(Object().Parent()->Children().size()); }

void TutorialStep::Record(const std::string& tutorial) {
    // The third step of "smash" is reported as "smash_3", so moving steps changes what is
    // reported.
    FirebaseServiceController::Instance()->LogTutorial(tutorial + "_" + std::to_string(Number()));
    if (!IsLast()) return;
    DataWrapperTutorialDialog::CompleteTutorial(tutorial);
    DataController::SaveData(true);
}

void TutorialStep::Advance() {
    if (const Handle<StateMachine> machine = Object().Parent()->Get<StateMachine>()) machine->Next();
}

void TutorialStep::SendComplete(const std::string& tutorial) {
    MessageManager::SendMessage({QenMessageType::OnCompleteTutorial, tutorial});
}

void TutorialStep::FinishByTap(double seconds, const Sound& sound) {
    // The flag stays set until the step is entered again, so further taps during the delay are
    // ignored.
    if (!IsActive() || std::exchange(isFinishing, true)) return;
    Later(seconds, [this, sound, tutorial = RunningTutorial::Name()] {
        AudioManager::PlaySfx(sound);
        Record(tutorial);
        if (IsLast()) SendComplete(tutorial);
        Advance();
    });
}

void ClickTutorialElement::OnClickChangeState() { FinishByTap(delayNext, TutorialController::Instance()->ClickClip()); }

void MessageTutorialStep::OnEntered() { MessageManager::SubscribeWhileEnabled(listenerType, this); }

void MessageTutorialStep::HandleMessage(const Message& message) {
    // With "a" required, a message with "a" or with no values matches; one whose first value is
    // "b" or a number does not.
    const bool matches =
        eventParameter.empty() || message.Count() == 0 || (message.Has<std::string>(0) && message.Get<std::string>(0) == eventParameter);
    if (matches) OnMatch();
}

void DelayEventTutorialElement::OnMatch() {
    // Otherwise a repeated message during the delay would record the step again.
    MessageManager::RemoveSubscriber(listenerType, this);
    const std::string tutorial = RunningTutorial::Name();
    const bool last = IsLast();
    Later(0, [this, tutorial] { Record(tutorial); });
    // Both calls share one action: once Advance has left the step, a separately queued
    // SendComplete would be dropped.
    Later(delay, [this, tutorial, last] {
        Advance();
        if (last) SendComplete(tutorial);
    });
}

void DelayTutorialElement::OnEntered() {
    // The controller sets RunningTutorial only after it has entered the first step.
    Later(0, [this] {
        const std::string tutorial = RunningTutorial::Name();
        const bool last = IsLast();
        Record(tutorial);
        Later(delay, [this, tutorial, last] {
            Advance();
            if (last) SendComplete(tutorial);
        });
    });
}

void DelayClickTutorialElement::OnEnabled() {
    // Neither records nor advances anything; what happens is up to the handlers of onEndDelay.
    DelayInvoke([this] { onEndDelay(); }, delay);
}
