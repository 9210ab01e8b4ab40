// FirebaseServiceController's handling of the save in the cloud: one document for the player, one for each island.
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/Contains.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/online/cloud/ForeignSave.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/SaveExport.h"
#include "game/save/files/SaveStore.h"
#include "runtime/base/Awaited.h"
#include "runtime/base/Files.h"
#include "runtime/base/Worker.h"

namespace {
// Wait in real seconds after an island could not be read, before LoadMapCloud hands over what it
// has.
constexpr double secondsAfterMissingIsland = 10;
constexpr const char* noDatabase = "Can't connect to database.";
const std::string databaseFault = "Can't connect to database: ";

// Collects the whole list before a caller deletes anything, so that no file is removed while the
// folder is being iterated. Subfolders are not searched.
std::vector<std::filesystem::path> DataFiles() {
    std::vector<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(Files::DataFolder()))
        if (entry.is_regular_file()) files.push_back(entry.path());
    return files;
}

// Deletes all save files in one write, then their previous versions and the lists that would report them as missing.
void WipeSaves() {
    Worker::Finish();
    std::vector<SaveStore::Change> leaving;
    // The empty second value of a change stands for deleting the file. Only names that end in .dat
    // match; a name such as a.dat.x is left for the second loop.
    for (const auto& file : DataFiles())
        if (file.extension() == ".dat") leaving.push_back({file.filename().string(), {}});
    SaveStore("save").Write(std::move(leaving));
    Worker::Finish();
    // For a.dat.x the stem is a.dat, whose extension is .dat, so the file is removed; a.dat itself
    // has the stem a and does not match. The folder is listed again because the write above may
    // have changed its contents.
    for (const auto& file : DataFiles())
        if (file.stem().extension() == ".dat" || file.extension() == ".last") remove(file);
}
}

// --- Uploading ---

void FirebaseServiceController::PostData(bool pushAllMap) {
    // Here onPostData means that the upload was handed to the database, not that it was stored. If
    // it fails later, Upload only logs the fault.
    if (BackupController().CanSyncCloudData() && Upload(pushAllMap, {})) onPostData();
}

// Uploads all visited islands every time. Otherwise, after a failed upload or one from another device, the cloud
// could contain parts of two games.
bool FirebaseServiceController::Upload(bool pushAllMap, TextAction then) try {
    // Without pushAllMap, the current map must have an entry in ConfigWrapperMap. If it has none,
    // nothing is sent and `then` is not called.
    if (!pushAllMap && !ConfigWrapperMap::GetMapDataById(int(PlayerPrefController::CurrentMap))) return false;
    const CloudSession session = CloudSession::Current();
    const SaveExport texts = SaveExport::Capture(pushAllMap);
    std::vector writes{session.Writing(ForeignSave::rootCollection, texts.root)};
    for (const auto& [id, text] : texts.maps) writes.push_back(session.Writing(ForeignSave::MapCollection(id), text));
    for (const auto& [collection, text] : texts.companions) writes.push_back(session.Writing(collection, text));
    // The user and the orders are copied now, since the answer may arrive after another account
    // has signed in or another order has been added. TakeCloudData later compares these lists
    // between users.
    const auto onAnswer = [this, then, user = session.userId, orders = DataController::Data().storeOrders](const std::string& fault) {
        if (fault.empty()) uploadedOrders[user] = orders;
        else LogInfo("Saving to the cloud failed: " + fault);
        if (then) then(fault);
    };
    CloudSession::Database().Commit(std::move(writes), onAnswer);
    // The value true only tells that the commit was handed over. The outcome reaches `then`, with
    // an empty text for success.
    return true;
} catch (const std::exception& error) {
    LogError(error.what());
    return false;
}

// --- After a sign-in ---

void FirebaseServiceController::SaveDataToDatabase(SaveAction successCallback, TextAction failCallback) {
    // Empty callbacks are replaced, so CompareWithCloud can call both without testing them.
    if (!successCallback) successCallback = [](const std::string&, bool) {};
    if (!failCallback) failCallback = [](const std::string&) {};
    if (firebaseUser) StartRoutine(CompareWithCloud(successCallback, failCallback));
    else failCallback(noDatabase);
}

Routine FirebaseServiceController::CompareWithCloud(SaveAction successCallback, TextAction failCallback) {
    const CloudSession session = CloudSession::Current();
    const auto giveUp = [&](const std::string& message) {
        // If another account has signed in during a wait, firebaseUser belongs to that account and
        // must stay.
        if (session.IsCurrent()) firebaseUser.reset();
        failCallback(message);
    };
    const Awaited<Document> root;
    CloudSession::Database().Get(session.PathIn(ForeignSave::rootCollection), root.Callback());
    co_await root.Arrival();
    if (!session.IsCurrent()) co_return giveUp(noDatabase);
    if (!root->fault.empty()) co_return giveUp(databaseFault + root->fault);

    // Without a document in the cloud, the device's game becomes the account's save. The choice is
    // completed only after the database has confirmed the upload, so a failed upload leaves it
    // open.
    if (!root->exists) {
        DataController::LoadAllMap();
        onDeviceGameKept();
        const Awaited<std::string> fault;
        // CanSyncCloudData would refuse while the choice of a save is open, so the weaker test is
        // used. If Upload returns false, the routine must not go on to wait, as no answer would
        // come.
        if (!BackupController().CanReachCloudData() || !Upload(true, fault.Callback())) co_return giveUp(noDatabase);
        co_await fault.Arrival();
        if (!session.IsCurrent()) co_return giveUp(noDatabase);
        if (!fault->empty()) co_return giveUp(databaseFault + *fault);
        BackupController().CompleteManualDataSelection();
        onPostData();
        co_return successCallback("Data has saved", true);
    }

    LogInfo("Wemb: FirebaseId - " + session.userId);
    const std::shared_ptr<GameData> cloudGameData = ForeignSave::Read(root->fields["data"].AsText());
    if (!cloudGameData) co_return giveUp("Wemb: Can't get data from database - It holds no game.");
    // Each island has its own document. With the list empty, MissingMaps returns every visited
    // island: time stamps {5, 0, 9} lead to loading islands 1 and 3.
    cloudGameData->maps.clear();
    onCloudSaveFound();
    StartRoutine(LoadMapCloud(cloudGameData, ForeignSave::MissingMaps(*cloudGameData), session));
    // The value false tells that a save was found rather than stored. The islands may still be
    // loading; LoadMapCloud reports the end through onCloudSaveLoaded or onCloudSaveDropped.
    successCallback("Data has loaded", false);
}

Routine FirebaseServiceController::LoadMapCloud(std::shared_ptr<GameData> cloudGameData, std::vector<int> mapIds, CloudSession session) {
    for (const int id : mapIds) {
        const Awaited<Document> island;
        CloudSession::Database().Get(session.PathIn(ForeignSave::MapCollection(id)), island.Callback());
        co_await island.Arrival();
        if (!session.IsCurrent()) break;
        const std::string name = std::to_string(id);
        // One unreadable island ends the loading, but the incomplete save is still passed to
        // onCloudSaveLoaded. TakeCloudData refuses such a save, because MissingMaps still finds
        // the gap.
        if (!island->fields["data"].IsText()) {
            LogInfo("Wemb : Failed to get map data - map " + name + " " + island->fault);
            co_await RealSeconds(secondsAfterMissingIsland);
            break;
        }
        const auto map = std::make_shared<MapState>();
        // Text that is not JSON is read as an empty value instead of throwing. An island whose id
        // differs from the requested one is left out, and the loop goes on with the next.
        ReadJson(Json::TryParse(island->fields["data"].AsText()).value_or(Json()), *map);
        if (map->id == id) cloudGameData->maps.push_back(map);
        LogInfo("Wemb: Map " + name + (map->id == id ? "not null" : "null"));
        LogInfo(id == mapIds.back() ? "Wemb: Success load data from database" : "Wemb: Start get data map " + name);
    }
    // Tests the session once more because the account may also have changed during the wait after
    // a missing island.
    if (session.IsCurrent()) onCloudSaveLoaded(cloudGameData);
    else onCloudSaveDropped();
}

// --- Choosing a save ---

void FirebaseServiceController::KeepDeviceData() {
    // Must come before PostData, which uploads nothing until a save has been chosen.
    BackupController().CompleteManualDataSelection();
    onDeviceGameKept();
    PostData(true);
}

// The choice is final only when the cloud's save is on disk. If writing fails, the next start loads the device's
// save, and must ask again before uploading it.
void FirebaseServiceController::TakeCloudData(std::shared_ptr<GameData> cloudGameData) {
    // Throws before anything has changed, so the choice, the device's data and the files stay as
    // they were.
    if (!ForeignSave::MissingMaps(*cloudGameData).empty()) throw WrongValueError("The cloud save lacks islands.");
    BackupController().AcceptDataSelection();
    // The store may not have received the confirmation of a pack yet. If another account has the pack, this one must not get it, too.
    for (const auto& [user, orders] : uploadedOrders)
        for (const std::string& order : orders)
            if (user != UserId() && !Contains(cloudGameData->storeOrders, order)) cloudGameData->storeOrders.push_back(order);
    // The orders must be added before this line, since the pointer is moved away and the save is
    // written to disk.
    ForeignSave::Install(std::move(cloudGameData));
    // The session is captured now, so a write that finishes after a change of account does not
    // complete the choice for the wrong user.
    DataController::SaveWithCallback([this, session = CloudSession::Current()](bool ok) {
        if (ok && session.IsCurrent()) BackupController().CompleteManualDataSelection();
    });
}

// --- Deleting ---

void FirebaseServiceController::DeleteAccount() {
    if (!firebaseUser) return ReloadAfterDeleteAcc("Nobody is signed in.");
    const CloudSession session = CloudSession::Current();
    // Blocks access before the request goes out; otherwise an upload in the meantime could create
    // the documents again. The answer ends the block whether or not the deletion succeeded.
    BackupController().BeginDeletion(session.userId);
    CloudSession::Database().RemoveAllOfUser([this, session](const std::string& fault) {
        BackupController().EndDeletion(fault.empty());
        // If the account has changed, the text counts as a fault, and the device's data is kept
        // even though the cloud's may be gone.
        ReloadAfterDeleteAcc(session.IsCurrent() ? fault : "The account has changed.");
    });
}

void FirebaseServiceController::ReloadAfterDeleteAcc(const std::string& fault) {
    if (!fault.empty()) return LogError("can't delete data " + fault);
    // Otherwise TakeCloudData would add orders of the deleted account to the next cloud save that
    // the player takes.
    uploadedOrders.clear();
    Preferences::DeleteAll();
    Preferences::Save();
    // The order matters: the old files go first, then the game in memory is reset, and SaveAllData
    // writes the new one. Saving before the wipe would delete the new game's files as well.
    WipeSaves();
    DataController::ResetData();
    onAccountDeleted();
    DataController::SaveAllData();
    ForeignSave::AnnounceInstalled();
}
