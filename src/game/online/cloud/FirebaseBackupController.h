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
    bool IsCheckingBackupRestore() const { return !authInitialized || RestoreOfUser() == Restore::Checking; }
    // Enough for what the player has asked for in so many words.
    bool CanReachCloudData() const;
    bool CanSyncCloudData() const { return CanReachCloudData() && IsChoiceSettled(); }
    bool CanCreateBackup() const;
    int CloudDataRevision() const { return restoreGeneration; }
    // Nothing else touches the cloud data that is being deleted.
    void BeginDeletion(const std::string& userId) { deletingFor = userId; }
    void EndDeletion(bool isDeleted);

    // --- Signing in and out ---
    void BeginManualLogin();
    void OnSignOut();
    bool HasManualLoginStarted() const { return manualLoginStarted; }
    bool IsChoiceSettled() const;
    void AcceptDataSelection();  // of the cloud's game
    void CompleteManualDataSelection();

    // --- The categories. A minigame adds its own ---
    const std::vector<BackupHandler>& RestoreHandlers() const { return restoreHandlers; }
    void SetRestoreHandler(BackupHandler handler);  // in the place of one of the same name, whatever its case
    static std::vector<BackupHandler> CreateRestoreHandlers() { return {BackupHandler::OfMainGame()}; }
    void ResetRestoreHandlers();  // unused so far

    Routine BackupDaily();
    // Once per user and run. It is left for a later start while the choice of a save is open.
    void CheckBackupRestore();
    static std::vector<std::string> ReadRestoreFiles(const Document& request);

private:
    // Between the device's game and the cloud's.
    enum class SaveChoice {
        Remembered,   // the disk knows whether it is made (`CloudChoice`)
        Open,         // signed in by hand, and still to choose
        CloudComing,  // the cloud's was chosen, but the disk may not hold it yet: the next start would ask again
    };
    // What became of support's request for a user, in this run.
    enum class Restore {
        Unchecked,
        Checking,
        NotAsked,
        Done,  // a new backup could take the slot that the request names
        Half,  // the device has it, the cloud does not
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
    bool manualLoginStarted = false;  // or a sign-out: no restore is looked for any more in this run
    int restoreGeneration = 0;
    SaveChoice choice = SaveChoice::Remembered;
    std::string chosenBy;                     // whose cloud game is coming
    std::map<std::string, Restore> restores;  // by user
    std::string deletingFor;                  // a user
    RoutineHandle recheck;                    // the request could not be read
    std::vector<BackupHandler> restoreHandlers = CreateRestoreHandlers();
};
