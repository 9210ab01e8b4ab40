/*
 * Joins the main game's root data and its islands into one backup text, and turns such a text back
 * into a RestoredBackup. Both directions ask ForeignSave::MissingMaps, so an incomplete save is
 * neither stored nor accepted. Preparing a backup changes nothing on the device; that happens when
 * the caller runs Apply.
 */
#include "game/online/cloud/BackupHandler.h"

#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/ForeignSave.h"
#include "game/save/CloudChoice.h"
#include "game/save/DataController.h"
#include "game/save/SaveExport.h"

namespace {
// Returns an empty text if the save is incomplete: such a backup could not be restored.
std::string CaptureMainGame() {
    const SaveExport texts = SaveExport::Capture(false);
    const std::shared_ptr<GameData> data = ForeignSave::Read(texts.root);
    if (!data) return "";
    for (const auto& [id, text] : texts.maps) data->maps.push_back(FromJson<std::shared_ptr<MapState>>(text));
    return ForeignSave::MissingMaps(*data).empty() ? ToJson(*data) : "";
}

RestoredBackup PrepareMainGame(const std::string& text) {
    const std::shared_ptr<GameData> data = ForeignSave::Read(text);
    if (!data || std::ranges::count(data->maps, Constants::HOME_ISLAND, &MapState::id) == 0)
        throw WrongValueError("Main backup has no complete map data.");
    RestoredBackup restored;
    // Islands are stored one per collection, so emplace fails when an island's id occurs twice.
    for (const auto& map : data->maps)
        if (!restored.CloudData.emplace(ForeignSave::MapCollection(map->id), ToJson(*map)).second)
            throw WrongValueError("Main backup holds map " + std::to_string(map->id) + " twice.");
    if (const auto missing = ForeignSave::MissingMaps(*data); !missing.empty())
        throw WrongValueError("Main backup is missing map " + std::to_string(missing.front()) + ".");

    // Works on a copy: the cloud's root document has no islands, while Apply still needs `data`
    // with them.
    GameData root = *data;
    root.maps.clear();
    restored.CloudData[ForeignSave::rootCollection] = ToJson(root);
    restored.Apply = [data] {
        DataController::RestoreBackupData(data);
        CloudChoice::Save(FirebaseServiceController::Instance()->UserId());
        ForeignSave::AnnounceInstalled();
    };
    return restored;
}
}

BackupHandler BackupHandler::OfMainGame() { return {"main_game", CaptureMainGame, PrepareMainGame}; }
