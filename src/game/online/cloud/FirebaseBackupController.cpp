/*
 * Decides when the signed-in user's data may be exchanged with the cloud, makes the daily backups
 * and carries out restore requests found there. `restores` records the state of the check for each
 * user, and the access methods read it to hold back backups and cloud access. RunCheck prepares
 * the requested files before it applies the first one, then writes the result to the cloud and
 * resets the request. After waiting for the cloud, a restore checks its session again, so a change
 * of account ends it.
 */
#include "game/online/cloud/FirebaseBackupController.h"

#include "game/core/Managers.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/BackupDataController.h"
#include "game/save/CloudChoice.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Awaited.h"
#include "runtime/base/Http.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"
#include "runtime/base/Worker.h"

namespace {
constexpr const char* requestCollection = "BackupRestore";
// Passes can be this frequent because BackupDataAsync returns early when the day's backup exists
// or a retry delay is running.
constexpr double secondsBetweenPasses = 5, secondsBetweenChecks = 15;

bool IsRequested(const Document& request) { return request.fields["restore"].AsInt() == 1; }

// Ignores case, and keeps its own lower-case copy of the category, so the argument need not
// outlive the returned function.
auto HasCategory(std::string_view category) {
    return [wanted = ToLower(std::string(category))](const BackupHandler& handler) { return ToLower(handler.Category) == wanted; };
}

// If writing to the cloud fails, the restore request stays set. The device therefore stores how many of its backups
// it has applied, so that the next start does not apply them again over newer progress.
std::string AppliedKey(const CloudSession& session) { return "restore_applied_" + session.userId; }

// The count is valid just for the same list of files. If two of three backups were applied, this
// returns 2 and RunCheck continues with the third; a different list starts again at 0.
std::size_t AppliedOf(const CloudSession& session, const std::vector<std::string>& files) {
    const Json applied = Json::TryParse(Preferences::GetText(AppliedKey(session))).value_or(Json());
    return applied["files"].AsText() == ToJson(files) ? std::size_t(applied["count"].AsInt()) : 0;
}

void RememberApplied(const CloudSession& session, const std::vector<std::string>& files, std::size_t count) {
    Preferences::SetText(AppliedKey(session), Json(Json::Object{{"files", ToJson(files)}, {"count", count}}).ToText());
    Preferences::Save();
    Worker::Finish();
}
}

// --- Access to cloud data ---

bool FirebaseBackupController::CanReachCloudData() const {
    // DeviceOnly means that restored data is on the device but not yet in the cloud, so the older
    // cloud data must not be used. Access is also refused while this user's data is being deleted.
    return !IsCheckingBackupRestore() && service.User() && RestoreOfUser() != Restore::DeviceOnly && deletingFor != service.UserId();
}

// Stricter than syncing: no backup starts while a repeated check is pending or once a restore
// request has been dealt with. Done also covers a request that failed before its first backup was
// applied.
bool FirebaseBackupController::CanCreateBackup() const { return CanSyncCloudData() && !recheck && RestoreOfUser() != Restore::Done; }

FirebaseBackupController::Restore FirebaseBackupController::RestoreOfUser() const {
    const auto known = restores.find(service.UserId());
    return known == restores.end() ? Restore::Unchecked : known->second;
}

// Clears deletingFor whether or not the deletion succeeded. After a successful one, the cloud no
// longer holds data that contradicts the restored device, so DeviceOnly becomes Done.
void FirebaseBackupController::EndDeletion(bool isDeleted) {
    const auto restore = restores.find(std::exchange(deletingFor, ""));
    if (isDeleted && restore != restores.end() && restore->second == Restore::DeviceOnly) restore->second = Restore::Done;
}

bool FirebaseBackupController::ManagersReady() { return Managers::HasInit() && TimeManager::HasInit(); }

// --- Signing in and out ---

void FirebaseBackupController::BeginManualLogin() { BeginGeneration(SaveChoice::Open); }
void FirebaseBackupController::OnSignOut() { BeginGeneration(SaveChoice::Remembered); }

// Signing in manually and signing out both come through here. The flag makes CheckBackupRestore
// return early until ResetRestoreHandlers clears it, and stopping `recheck` keeps a waiting check
// from running under the next account.
void FirebaseBackupController::BeginGeneration(SaveChoice next) {
    manualLoginStarted = true;
    ++restoreGeneration;
    choice = next;
    StopRoutine(recheck);
    CloudChoice::Reopen();
}

// A pending cloud choice counts just for the user who made it. Otherwise the choice must not be
// open, and CloudChoice must have been made for this user.
bool FirebaseBackupController::HasChosenSave() const {
    if (choice == SaveChoice::CloudPending && chosenBy == service.UserId()) return true;
    return choice != SaveChoice::Open && CloudChoice::IsMadeFor(service.UserId());
}

// Remembers the choice in memory for the current user; CompleteManualDataSelection stores it
// through CloudChoice later.
void FirebaseBackupController::AcceptDataSelection() {
    choice = SaveChoice::CloudPending;
    chosenBy = service.UserId();
}

void FirebaseBackupController::CompleteManualDataSelection() {
    choice = SaveChoice::Remembered;
    if (service.User()) CloudChoice::Save(service.UserId());
}

// --- Backing up ---

void FirebaseBackupController::SetRestoreHandler(BackupHandler handler) {
    // One handler per category: a second one with the same name, in whatever case, replaces the
    // first.
    const auto same = std::ranges::find_if(restoreHandlers, HasCategory(handler.Category));
    if (same == restoreHandlers.end()) restoreHandlers.push_back(std::move(handler));
    else *same = std::move(handler);
}

void FirebaseBackupController::ResetRestoreHandlers() {
    restoreHandlers = CreateRestoreHandlers();
    restores.clear();
    deletingFor.clear();
    manualLoginStarted = false;
    restoreGeneration = 0;
}

Routine FirebaseBackupController::BackupDaily() {
    for (;; co_await RealSeconds(secondsBetweenPasses)) {
        // `continue` still runs the wait in the loop header, so an unready pass does not spin.
        if (!CanCreateBackup() || !ManagersReady()) continue;
        // Iterates over a copy, because SetRestoreHandler may change the vector while a backup is
        // being awaited.
        for (const BackupHandler& handler : std::vector(restoreHandlers))
            co_await BackupDataController::BackupDataAsync(handler.Category, handler.Capture);
    }
}

// --- Restoring ---

void FirebaseBackupController::CheckBackupRestore() {
    // Just the state Unchecked allows a check, and Checking is set before the routine starts, so
    // repeated calls do not start a second one.
    if (manualLoginStarted || !service.User() || !HasChosenSave() || RestoreOfUser() != Restore::Unchecked) return;
    ++restoreGeneration;
    restores[service.UserId()] = Restore::Checking;
    StartRoutine(RunCheck(CloudSession::Current()));
}

Routine FirebaseBackupController::RunCheck(CloudSession session) {
    // Stored at the end even after an exception, so it is moved forward before each stage that may
    // fail: NotAsked until a request is found, Done during preparation, DeviceOnly from the first
    // Apply until the cloud has been written.
    Restore outcome = Restore::NotAsked;
    try {
        const Awaited<Document> request;
        CloudSession::Database().Get(session.PathIn(requestCollection), request.Callback());
        co_await request.Arrival();
        EnsureRestoreSession(session);
        if (!request->fault.empty()) {
            // A failed read says nothing about whether a restore is requested. `recheck` holds
            // back backups while the new check is pending.
            recheck = StartRoutine(CheckAgainLater(session.userId));
            throw GameError(request->fault);
        }
        if (IsRequested(*request)) {
            outcome = Restore::Done;
            const std::vector<std::string> files = ReadRestoreFiles(*request);
            if (files.empty()) throw WrongValueError("Restore requested without any backup files.");
            std::vector<RestoredBackup> prepared;
            // Preparing everything first means that one invalid file stops the restore before the
            // device's data is changed.
            co_await PrepareAll(session, files, prepared);

            outcome = Restore::DeviceOnly;
            // Skips backups applied in an earlier run, but still passes the full list to
            // WriteRestored, since the cloud may have received none of them.
            for (std::size_t i = AppliedOf(session, files); i < prepared.size(); ++i) {
                prepared[i].Apply();
                RememberApplied(session, files, i + 1);
            }
            co_await WriteRestored(session, files, prepared);
            outcome = Restore::Done;
            LogInfo("[BackupRestore] All requested backups restored successfully.");
        }
        // Reached after a complete restore or when none is requested. Forgetting the count lets a
        // later request with the same files be applied from the beginning.
        Preferences::Delete(AppliedKey(session));
    } catch (const std::exception&) {
        LogException("BackupRestore");
    }
    restores[session.userId] = outcome;
}

Routine FirebaseBackupController::CheckAgainLater(std::string userId) {
    co_await RealSeconds(secondsBetweenChecks);
    co_await Until(Http::IsReachable);
    // Without this the user would still count as NotAsked, and CheckBackupRestore would return at
    // once.
    restores.erase(userId);
    CheckBackupRestore();
}

// `prepared` belongs to RunCheck, which awaits this routine and so keeps it alive. An exception
// leaves it partly filled, but RunCheck then applies nothing.
Routine FirebaseBackupController::PrepareAll(CloudSession session, std::vector<std::string> files, std::vector<RestoredBackup>& prepared) {
    while (!ManagersReady()) {
        co_await RealSeconds(0.1);
        EnsureRestoreSession(session);
    }
    std::set<std::string> categories;
    for (const std::string& file : files) {
        std::vector<std::string> parts;
        for (const std::string& part : Split(file, '/')) parts.emplace_back(Trim(part));
        const bool isWellFormed = parts.size() == 3 && std::ranges::count(parts, "") == 0;
        // A file has three non-empty parts: month, category and slot, as in
        // 2026-01/main_game/data_3. A malformed path gives end(), so it is rejected together with
        // an unknown category.
        const auto found = isWellFormed ? std::ranges::find_if(restoreHandlers, HasCategory(parts[1])) : restoreHandlers.end();
        if (found == restoreHandlers.end()) throw WrongValueError("Unknown or invalid backup path: " + file);
        // Copied because the handlers may be replaced while the backup is loading, which could
        // leave the iterator invalid.
        const BackupHandler handler = *found;
        // Uses the handler's spelling, so Main_Game and main_game count as the same category, and
        // the path below matches the one used for writing.
        if (!categories.insert(handler.Category).second) throw WrongValueError("Multiple backups requested for " + handler.Category);

        std::string text;
        co_await BackupDataController::LoadBackupDataAsync(session.BackupPath(parts[0], handler.Category, parts[2]), text);
        EnsureRestoreSession(session);
        prepared.push_back(handler.Prepare(text));
    }
}

// Writes the restored data to the cloud, then resets the request.
Routine FirebaseBackupController::WriteRestored(CloudSession session, std::vector<std::string> files,
                                                std::vector<RestoredBackup> prepared) {
    // The documents of all restored backups go into one commit, before the request is reset. If
    // the commit fails, the request stays set for another attempt.
    std::vector<DocumentWrite> writes;
    for (const RestoredBackup& backup : prepared)
        for (const auto& [collection, text] : backup.CloudData) writes.push_back(session.Writing(collection, text));
    const Awaited<std::string> commitFault;
    CloudSession::Database().Commit(std::move(writes), commitFault.Callback());
    co_await commitFault.Arrival();
    if (!commitFault->empty()) throw GameError(*commitFault);
    EnsureRestoreSession(session);

    const DocumentPath path = session.PathIn(requestCollection);
    // Compares the request with the files just restored, so a request that was changed in the
    // meantime is not cleared. The files are captured by value because the database calls this
    // later.
    const auto reset = [path, files](const Document& request) -> std::vector<DocumentWrite> {
        if (!IsRequested(request) || ReadRestoreFiles(request) != files) throw GameError("Restore request changed during restoration.");
        return {{path, Json::Object{{"restore", 0}}, DocumentWrite::Kind::Update}};
    };
    const Awaited<std::string> resetFault;
    CloudSession::Database().Transaction(path, reset, resetFault.Callback());
    co_await resetFault.Arrival();
    if (!resetFault->empty()) throw GameError(*resetFault);
    EnsureRestoreSession(session);
}

// A missing list gives an empty result, which RunCheck rejects; a list with entries that are not
// text throws here.
std::vector<std::string> FirebaseBackupController::ReadRestoreFiles(const Document& request) {
    const Json* list = request.fields.Find("file_name");
    if (!list) return {};
    if (!list->IsArray() || !std::ranges::all_of(list->Items(), &Json::IsText)) throw WrongValueError("Invalid restore file_name list.");
    std::vector<std::string> files;
    ReadJson(*list, files);
    return files;
}

// Throwing ends the whole restore, because RunCheck catches the exception and records the outcome
// reached so far.
void FirebaseBackupController::EnsureRestoreSession(const CloudSession& session) {
    if (!session.IsCurrent()) throw GameError("Account changed while restoring backup.");
}
