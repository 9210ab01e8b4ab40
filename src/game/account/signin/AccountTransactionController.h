// The overlay during a sign-in: shows "Processing", then the result. It stays loaded across scenes, with the login controllers as its
// children. It also opens the choice between the device's save and the cloud's, and reloads the island after the save was replaced.
#pragma once

#include "runtime/animation/Animator.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Text.h"

struct CloudSession;
struct GameData;

class AccountTransactionController : public Component, public Singleton<AccountTransactionController> {
public:
    // Once the result is shown, or after fifteen seconds, the player can close it with a double tap. A minute later, it closes by itself.
    void OpenTransactionOverlay();
    // Shows a result. A message without a translation comes from a service; it is logged, not shown.
    void ShowStatus(const std::string& title, const std::string& message);
    void Close() { panel->SetActive(false); }
    bool IsOverlayShown() const { return panel->IsActiveSelf(); }

    // Returns a callback that shows a failed step of a sign-in under this title.
    static std::function<void(const std::string&)> MakeFailureCallback(std::string title);
    // The last step of every sign-in: if the account has no save, uploads the device's; otherwise the player chooses between the two.
    static void CheckCloudSave(std::string failureTitle, std::function<void()> then = {},
                               std::string firstTimeTitle = "Logged in successful");
    // Logs out of all providers that are logged in. A provider left over from a failed sign-in would sign its account
    // in again at the next start.
    void LogOutOfProviders();
    // Signs the player out everywhere, also of providers whose silent sign-in is still running.
    void LogOut();

    void OnCreated() override;
    void OnFrame() override;

private:
    void Dismiss();
    void ArmAutoClose();
    void OnCloudSaveLoaded(std::shared_ptr<GameData> cloudGameData);
    Routine OfferChoice(std::shared_ptr<GameData> cloudGameData, CloudSession session);
    Routine AskAgainAfterStart();

    Handle<Text> transactionStatus, detailStatus;
    Handle<SceneObject> panel, spinner, pictureDone, pictureFailed;
    Handle<Animator> animator;  // plays the puff when the overlay is closed
    bool autoClose = false;
    bool isOverlayActive = false;
    double timeStamp = 0, clickTimeStamp = -1;
    DESCRIBE(AccountTransactionController, Component, transactionStatus, detailStatus, panel, spinner, pictureDone, pictureFailed, animator)
};
