// Decides whether the user's cloud data may be read or written, backs up every category once a day, and carries out a
// restore that support has requested, at the start of the game.
//
// Before reading cloud data, wait while IsCheckingBackupRestore and test CanSyncCloudData. When the answer arrives,
// ignore it unless its CloudSession is still current. Before writing, test CanSyncCloudData.
#pragma once

#include "game/online/cloud/BackupHandler.h"
#include "game/online/cloud/CloudSession.h"
#include "runtime/base/Routine.h"

class FirebaseServiceController;

class FirebaseBackupController : public RoutineOwner {
public:
    explicit FirebaseBackupController(FirebaseServiceController& service) : service(service) {}
    void Initialize() { authInitialized = true; }

    // --- Access to cloud data ---
    bool IsCheckingBackupRestore() const { return !authInitialized || RestoreOfUser() == Restore::Checking; }
    // Sufficient only for actions that the player has explicitly requested.
    bool CanReachCloudData() const;
    bool CanSyncCloudData() const { return CanReachCloudData() && HasChosenSave(); }
    bool CanCreateBackup() const;
    int CloudDataRevision() const { return restoreGeneration; }
    // Blocks all other access while the user's cloud data is being deleted.
    void BeginDeletion(const std::string& userId) { deletingFor = userId; }
    void EndDeletion(bool isDeleted);

    // --- Signing in and out ---
    void BeginManualLogin();
    void OnSignOut();
    bool HasManualLoginStarted() const { return manualLoginStarted; }
    bool HasChosenSave() const;
    void AcceptDataSelection();          // called when the player chooses the cloud's save
    void CompleteManualDataSelection();  // called when the choice is final; stores it on disk

    // --- Categories. Each minigame adds its own ---
    const std::vector<BackupHandler>& RestoreHandlers() const { return restoreHandlers; }
    void SetRestoreHandler(BackupHandler handler);  // replaces the handler of the same category, ignoring case
    static std::vector<BackupHandler> CreateRestoreHandlers() { return {BackupHandler::OfMainGame()}; }
    void ResetRestoreHandlers();  // unused so far

    Routine BackupDaily();
    // Runs once per user and run. Does nothing while the player has yet to choose a save; the next start checks again.
    void CheckBackupRestore();
    static std::vector<std::string> ReadRestoreFiles(const Document& request);

private:
    // The player's choice between the device's save and the cloud's.
    enum class SaveChoice {
        Remembered,    // stored on disk (`CloudChoice`)
        Open,          // signed in by hand, not chosen yet
        CloudPending,  // the cloud's was chosen, but may not be on disk yet; until then, the next start would ask again
    };
    // State of support's restore request for a user, in this run.
    enum class Restore {
        Unchecked,
        Checking,
        NotAsked,
        Done,        // handled; no new backup in this run, as it could overwrite the slot that the request names
        DeviceOnly,  // applied on the device, but not in the cloud; no access to cloud data in this run
    };
    Restore RestoreOfUser() const;

    static bool ManagersReady();
    static void EnsureRestoreSession(const CloudSession& session);
    void BeginGeneration(SaveChoice next);
    Routine RunCheck(CloudSession session);
    Routine CheckAgainLater(std::string userId);
    Routine PrepareAll(CloudSession session, std::vector<std::string> files, std::vector<RestoredBackup>& prepared);
    static Routine WriteRestored(CloudSession session, std::vector<std::string> files, std::vector<RestoredBackup> prepared);

    FirebaseServiceController& service;
    bool authInitialized = false;
    bool manualLoginStarted = false;  // also true after a sign-out; this run then checks for no more restore requests
    int restoreGeneration = 0;
    SaveChoice choice = SaveChoice::Remembered;
    std::string chosenBy;                     // user ID, for CloudPending
    std::map<std::string, Restore> restores;  // by user ID
    std::string deletingFor;                  // user ID; empty if nothing is being deleted
    RoutineHandle recheck;                    // checks again after the request could not be read
    std::vector<BackupHandler> restoreHandlers = CreateRestoreHandlers();
};
