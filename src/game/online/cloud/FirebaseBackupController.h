// Decides whether the user's cloud data may be touched right now, backs every category up once a day, and carries out the
// restore that support has requested, at the start of the game.
//
// A reader waits while IsCheckingBackupRestore, reads only if CanSyncCloudData, and drops the answer unless its CloudSession
// is still current. A writer writes only if CanSyncCloudData.
#pragma once

#include "game/online/cloud/BackupHandler.h"
#include "game/online/cloud/CloudSession.h"
#include "runtime/base/Routine.h"

class FirebaseServiceController;

class FirebaseBackupController : public RoutineOwner {
public:
    explicit FirebaseBackupController(FirebaseServiceController& service) : service(service) {}
    void Initialize() { authInitialized = true; }

    // --- What may be done ---
    bool IsCheckingBackupRestore() const { return !authInitialized || restorePending; }
    // Enough for what the player has asked for in so many words.
    bool CanReachCloudData() const;
    bool CanSyncCloudData() const { return CanReachCloudData() && IsChoiceSettled(); }
    bool CanCreateBackup() const;
    int CloudDataRevision() const { return restoreGeneration; }
    void SetBlocked(const std::string& userId, bool isBlocked);

    // --- Signing in and out ---
    void BeginManualLogin();
    void OnSignOut();
    bool HasManualLoginStarted() const { return manualLoginStarted; }
    bool IsChoiceSettled() const;
    // The player has chosen, but the device may not hold the result yet: the next start would ask again.
    void AcceptDataSelection();
    void CompleteManualDataSelection();

    // --- The categories. A minigame adds its own ---
    const std::vector<BackupHandler>& RestoreHandlers() const { return restoreHandlers; }
    void SetRestoreHandler(BackupHandler handler);  // in the place of one of the same name, whatever its case
    static std::vector<BackupHandler> CreateRestoreHandlers() { return {BackupHandler::OfMainGame()}; }
    void ResetRestoreHandlers();

    Routine BackupDaily();
    // Once per user and run. It is left for a later start while the choice of a save is open.
    void CheckBackupRestore();
    static std::vector<std::string> ReadRestoreFiles(const Document& request);

private:
    static bool ManagersReady();
    static void EnsureRestoreSession(const CloudSession& session);
    void BeginGeneration(bool isSelectionPending);
    Routine RunCheck(CloudSession session);
    Routine CheckAgainLater(std::string userId);
    Routine PrepareAll(CloudSession session, std::vector<std::string> files, std::vector<RestoredBackup>& prepared);
    static Routine WriteRestored(CloudSession session, std::vector<std::string> files, std::vector<RestoredBackup> prepared);

    FirebaseServiceController& service;
    bool authInitialized = false;
    bool restorePending = false;
    bool manualDataSelectionPending = false;
    bool manualLoginStarted = false;  // or a sign-out: no restore is looked for any more in this run
    int restoreGeneration = 0;
    std::string selectedFor;  // the user whose choice was made in this run
    std::set<std::string> checkedRestoreUsers;
    std::set<std::string> restoredSessionUsers;  // a request was found; a new backup could take the slot that it names
    std::set<std::string> blockedCloudUsers;
    RoutineHandle recheck;  // the request could not be read
    std::vector<BackupHandler> restoreHandlers = CreateRestoreHandlers();
};
