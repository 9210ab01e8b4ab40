/*
 * Plays one tutorial at a time by switching a state machine from its idle first child to the
 * tutorial's object. A queued or direct start leads to ActivateTut, which takes a snapshot of the
 * save, enters the first step and blocks taps on the island. The completion message leads to
 * EndTutorial, which undoes this and lets the snapshot go. RunningTutorial::name is the shared
 * state: queue entries wait until it is empty, so whatever ends a tutorial must clear it.
 */
#include "game/story/TutorialController.h"

#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/ui/Button.h"

REGISTER(TutorialController)

namespace {
constexpr std::string_view welcome = "d_start";
constexpr std::string_view lastBeginnerQuest = "q2_09";  // from this quest on, a finished tutorial is saved at once
constexpr int firstLevelWithSkip = 3;
constexpr double secondsUntilSaved = 10;

// The snapshot may be dropped after the island was unloaded, so no object owns this timer.
PerRun<RoutineHandle> pendingDrop;

// Without this, the timer of one tutorial could drop the snapshot of the next: if one ends at 0 s
// and another starts at 4 s, the old timer would clear the new snapshot at 10 s.
void CancelPendingDrop() { Routines::PersistentHolder().StopRoutine(*pendingDrop); }
}

void TutorialController::OnCreated() {
    Register(this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteTutorial, this);
    if (PlayerPrefController::SkipTutorial)
        for (const TutorialHolder& tutorial : tutorials) DataWrapperTutorialDialog::CompleteTutorial(tutorial.id);
    if (skipCanvas) skipCanvas->SetActive(false);
}

// If the player leaves the island during a tutorial, what they did in it is kept.
void TutorialController::OnDestroyed() {
    // Tested before the name is cleared, because IsTutComplete reads the name. If no tutorial
    // runs, a timer started by DropSnapshot is left to do its work.
    if (!IsTutComplete()) DataController::ClearBackUp();
    RunningTutorial::name->clear();
}

void TutorialController::ShowIf(std::function<bool()> makesSense, std::string id, bool isFirstTapDone) {
    if (DataWrapperTutorialDialog::HasTutorialPlayed(id) || PlayerPrefController::SkipTutorial) return;
    // The queue entry can outlive this controller, so it holds a handle and starts nothing once
    // the controller is gone.
    const Handle<TutorialController> self = this;
    QueueShowManager::Instance()->Show(
        id,
        [self, id, isFirstTapDone, makesSense = std::move(makesSense)] {
            // A tutorial that was queued twice is played only once.
            const bool isPlayed = DataWrapperTutorialDialog::HasTutorialPlayed(id);
            if (!self || isPlayed || (makesSense && !makesSense())) return;
            self->ActivateTut(id);
            if (isFirstTapDone) self->TapFirstStep();
        },
        [] { return !RunningTutorial::Any(); });
}

void TutorialController::ShowNewGameTutorial() {
    if (!DataController::Data().tutorials.empty()) return;
    DataWrapperTutorialDialog::ForgetDialog(welcome);  // an interrupted first tutorial starts again with its dialog
    ActivateTut(std::string(Constants::SpecialID::TUTORIAL_NEW_GAME));
    // This entry opens nothing and only holds the queue until the name is empty. It must follow
    // ActivateTut, which sets the name; before that, the condition would already be met.
    QueueShowManager::Instance()->Show("wait_tut", {}, [] { return !RunningTutorial::Any(); });
}

void TutorialController::ActivateTut(const std::string& id) {
    const auto tutorial = std::find_if(tutorials.begin(), tutorials.end(), [&](const TutorialHolder& entry) { return entry.id == id; });
    if (tutorial == tutorials.end()) return;
    CancelPendingDrop();
    DataController::SaveBackUp();
    // An interrupted tutorial starts again with its first step.
    if (const auto steps = tutorial->tutorialObject->Get<StateMachine>()) steps->ChangeToIndex(0);
    stateMachine->Change(*tutorial->tutorialObject);
    *RunningTutorial::name = id;
    TouchInputHelper::Instance()->SubscribeTouchBlocker(Object());
    MessageManager::SendMessage({QenMessageType::OnOpenTutorial});
    VyrController::Instance()->LogFunnelFTUE(id);
    if (skipCanvas && DataWrapperInfo::Level() >= firstLevelWithSkip) skipCanvas->SetActive(true);
}

// Runs the same handlers as a real tap. The tutorial must already be the current state, and its
// first step needs a button at Content/Spot.
void TutorialController::TapFirstStep() { stateMachine->Current()->Child(0).Find("Content/Spot")->Get<Button>()->onClick(); }

void TutorialController::HandleMessage(const Message& message) {
    // The id in the message is not compared: whichever tutorial is running ends.
    if (message.type == QenMessageType::OnCompleteTutorial) EndTutorial();
}

void TutorialController::EndTutorial() {
    // Logged first, because the id is gone once the name has been cleared.
    VyrController::Instance()->LogFunnelFTUE(ActiveTutorial() + "_complete");
    if (const auto touch = TouchInputHelper::Instance()) touch->UnsubscribeTouchBlocker(Object());
    RunningTutorial::name->clear();
    stateMachine->ChangeToIndex(0);
    DropSnapshot();
    if (skipCanvas) skipCanvas->SetActive(false);
}

void TutorialController::DropSnapshot() {
    CancelPendingDrop();
    if (DataWrapperQuest::IsQuestCompleted(lastBeginnerQuest)) DataController::ClearBackUp();
    else {
        // The timer's action captures nothing, so it does not depend on this controller still
        // existing.
        DataController::ReleaseBackUp();
        *pendingDrop = Routines::DelayInvoke([] { DataController::ClearBackUp(); }, secondsUntilSaved);
    }
}
