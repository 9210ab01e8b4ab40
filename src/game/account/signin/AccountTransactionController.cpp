/*
 * Drives the sign-in overlay and reacts to what the cloud service reports about saves. A login
 * controller opens the overlay; the attempt then ends in ShowStatus, or in CheckCloudSave, which
 * shows a result or hides the overlay. OnFrame handles the closing, guided by `isOverlayActive`
 * and `autoClose`. Separately, a loaded cloud save goes through OfferChoice, which waits until the
 * player is free and then opens the choice popup.
 */
#include "game/account/signin/AccountTransactionController.h"

#include "game/account/signin/AccountChooser.h"
#include "game/account/signin/ChooseDataPanel.h"
#include "game/account/signin/ILoginController.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/online/cloud/IGetCloudData.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/PopupAnimation.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Strings.h"
#include "runtime/ui/Pointer.h"
#include "services/account/TestProvider.h"

REGISTER(AccountTransactionController)

namespace {
constexpr double secondsUntilArmed = 15, secondsUntilClosed = 60, doubleTapSeconds = 0.25;

// Text without a translation is returned as it is, so callers may pass either a key or plain text.
std::string Translated(const std::string& text) { return Strings::Has(text) ? Strings::Get(text) : text; }

bool IsPlayerFree() {
    // Polled across scene changes, so it first checks that a UIHolder exists before using it.
    return UIHolder::HasInstance() && UIHolder::Instance()->IsUIActive() && SceneController::Instance().CanLoadScene() &&
           !RunningTutorial::Any();
}

// Reloads the island at once, so that objects of the old save cannot change the new one. While the splash screen is
// loading, there is no island yet.
void RestartIsland() {
    if (!Scenes::Find(Constants::SceneName::SPLASH)) SceneController::Instance().ReloadHome();
}

void CloseChoiceWait() {
    if (ChooseDataPanel::HasInstance()) ChooseDataPanel::Instance()->CloseWaitPanel();
}
}

void AccountTransactionController::OnCreated() {
    Register(this);
    // A second copy removes itself here, before it subscribes; otherwise each service event would
    // be handled twice.
    if (&*Instance() != this) return Destroy(Object());
    Scenes::MakePersistent(Object());
    *TestProvider::chooser = AccountChooser::Ask;
    FirebaseServiceController& service = *FirebaseServiceController::Instance();
    service.onCloudSaveFound.Add(this, [] {
        // A busy player does not see the waiting panel. The choice itself is not lost, because
        // OfferChoice waits for the same condition.
        if (IsPlayerFree()) ChooseDataPanel::Instance()->Wait();
    });
    service.onCloudSaveDropped.Add(this, CloseChoiceWait);
    service.onCloudSaveLoaded.Add(this, &AccountTransactionController::OnCloudSaveLoaded);
    service.onGameReplaced.Add(this, RestartIsland);
    service.onAccountDeleted.Add(this, &AccountTransactionController::LogOut);
    StartRoutine(AskAgainAfterStart());
}

// --- The overlay ---

void AccountTransactionController::OpenTransactionOverlay() {
    transactionStatus->SetText(Translated("Processing"));
    detailStatus->SetText("");
    spinner->SetActive(true);
    pictureDone->SetActive(false);
    pictureFailed->SetActive(false);
    panel->SetActive(true);
    PlayPopupAppearAnimation(panel->Find("Card"), panel->Get<CanvasGroup>());
    isOverlayActive = true;
    autoClose = false;
    // Lets the player out of a sign-in that brings no result. Without a double tap, such an
    // overlay closes about 75 seconds after opening: 15 until it is armed, then 60.
    DelayInvoke([this] { ArmAutoClose(); }, secondsUntilArmed);
}

void AccountTransactionController::ShowStatus(const std::string& title, const std::string& message) {
    transactionStatus->SetText(Translated(title));
    const bool isForPlayer = Strings::Has(message);
    if (!isForPlayer && !message.empty()) LogWarning(title + " - " + message);
    detailStatus->SetText((isForPlayer ? Strings::Get(message) + "\n\n" : "") + Translated("Double tap to close"));
    // The untranslated title decides between the two pictures, so a success title must keep this
    // beginning. "Logged in successful" passes, "Failed to access Database. Try again later" does
    // not.
    const bool isDone = title.starts_with("Logged in success");
    spinner->SetActive(false);
    pictureDone->SetActive(isDone);
    pictureFailed->SetActive(!isDone);
    ArmAutoClose();
}

void AccountTransactionController::ArmAutoClose() {
    // The minute until the overlay closes by itself counts from here.
    timeStamp = Clock::GameSeconds();
    autoClose = true;
}

void AccountTransactionController::Dismiss() {
    Close();
    // Close only hides the panel. Clearing the flags as well makes OnFrame idle until the overlay
    // is opened again.
    autoClose = isOverlayActive = false;
}

void AccountTransactionController::OnFrame() {
    if (!isOverlayActive || !autoClose) return;
    const double now = Clock::GameSeconds();
    if (now - timeStamp > secondsUntilClosed) return Dismiss();
    // The exchange stores the time of this press and yields the previous one. Presses at 10.0 and
    // 10.2 are 0.2 seconds apart and close the overlay; at 10.0 and 10.3 the second only counts as
    // a new first tap. Without a press, the stored time stays untouched.
    if (!Pointer::WasPressed() || now - std::exchange(clickTimeStamp, now) >= doubleTapSeconds) return;
    // Close may have hidden the panel already while the flags were still set. Then no puff plays
    // and only the state is reset.
    if (IsOverlayShown()) {
        animator->Object().SetActive(true);
        animator->Restart("Disappear");
        InvokeUnique("HidePuff", animator->CurrentLength(), [this] { animator->Object().SetActive(false); });
    }
    DelayInvoke([this] { Dismiss(); }, 0);  // one frame later, so that this tap does not reach the UI below
}

// --- Signing in and out ---

std::function<void(const std::string&)> AccountTransactionController::MakeFailureCallback(std::string title) {
    // Looks up the instance when it is called, so the callback holds nothing but the title.
    return [title](const std::string& message) { Instance()->ShowStatus(title, message); };
}

void AccountTransactionController::CheckCloudSave(std::string failureTitle, std::function<void()> then, std::string firstTimeTitle) {
    // Copies the titles and `then`, because the answer can come after this method has returned. A
    // first save shows its result in the overlay; otherwise the overlay closes to make room for
    // the choice. `then` runs in both cases, but not after a failure.
    const auto onChecked = [=](const std::string& message, bool isFirstSave) {
        if (isFirstSave) Instance()->ShowStatus(firstTimeTitle, message);
        else Instance()->Close();
        if (then) then();
    };
    FirebaseServiceController::Instance()->SaveDataToDatabase(onChecked, MakeFailureCallback(failureTitle));
}

void AccountTransactionController::LogOutOfProviders() {
    for (const auto& provider : Object().GetAllInChildren<ILoginController>(true))
        if (provider->IsLoggedIn()) provider->LogOut();
}

// Also logs out of providers that report no user: a silent sign-in may be running or have failed.
void AccountTransactionController::LogOut() {
    for (const auto& provider : Object().GetAllInChildren<ILoginController>(true)) provider->LogOut();
    for (const auto& keeper : Scenes::FindAll<IGetCloudData>(true)) keeper->OnLogOut();
}

// --- The choice of a save ---

void AccountTransactionController::OnCloudSaveLoaded(std::shared_ptr<GameData> cloudGameData) {
    // The session is taken now, before any waiting, so that it is the one the save was loaded in.
    StartRoutine(OfferChoice(std::move(cloudGameData), CloudSession::Current()));
}

Routine AccountTransactionController::OfferChoice(std::shared_ptr<GameData> cloudGameData, CloudSession session) {
    CloseChoiceWait();
    if (!IsPlayerFree()) co_await Until(IsPlayerFree);
    // The session may have ended during the wait. The loaded save is then dropped without asking.
    if (session.IsCurrent()) ChooseDataPanel::Instance()->Show(cloudGameData);
}

// Asks the player to choose a save if an earlier run has left the choice open.
Routine AccountTransactionController::AskAgainAfterStart() {
    FirebaseServiceController& service = *FirebaseServiceController::Instance();
    const FirebaseBackupController& backups = service.BackupController();
    // Wakes up once a user is signed in, no backup check is running and the player is free; a
    // player who never signs in is never asked.
    co_await Until([&] { return service.User() && !backups.IsCheckingBackupRestore() && IsPlayerFree(); });
    // A manual login makes its own check of the cloud save, and a choice already made needs no
    // repeat. A failure is only logged, as the player did not start this.
    if (!backups.HasManualLoginStarted() && !backups.HasChosenSave())
        service.SaveDataToDatabase({}, [](const std::string& failure) { LogWarning(failure); });
}
