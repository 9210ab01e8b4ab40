// The account overlay: "Processing" while a sign-in runs, then how it went. It outlives all scenes, with the providers below
// it, and brings to the screen what the cloud does to the game: the choice of a save, a game that was replaced.
#pragma once

#include "runtime/animation/Animator.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Text.h"

struct CloudSession;
struct GameData;

class AccountTransactionController : public Component, public Singleton<AccountTransactionController> {
public:
    // It cannot be tapped away until there is an outcome, or fifteen seconds have passed.
    void OpenTransactionOverlay();
    // A message that has no translation is what some service has said, and goes into the log.
    void ShowStatus(const std::string& title, const std::string& message);
    void Close() { panel->SetActive(false); }
    bool IsOverlayShown() const { return panel->IsActiveSelf(); }

    // The action for a step of a sign-in that fails.
    static std::function<void(const std::string&)> FailingAs(std::string title);
    // The last step of each: an account without a save gets the device's, else the player is to choose.
    static void CheckCloudSave(std::string failureTitle, std::function<void()> then = {},
                               std::string firstTimeTitle = "Logged in successful");
    // A provider that is left from a sign-in that failed would bring its account back at the next start.
    void LeaveProviders();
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
    Handle<Animator> animator;  // the puff that it leaves
    bool autoClose = false;
    bool isOverlayActive = false;
    double timeStamp = 0, clickTimeStamp = -1;
    DESCRIBE(AccountTransactionController, Component, transactionStatus, detailStatus, panel, spinner, pictureDone, pictureFailed, animator)
};
