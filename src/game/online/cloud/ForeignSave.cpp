/*
 * Turns text into a game, finds the visited islands it lacks, and puts a game in place of the
 * player's. Install saves the new data before it announces it, so listeners find memory already
 * replaced.
 */
#include "game/online/cloud/ForeignSave.h"

#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/DataController.h"

std::shared_ptr<GameData> ForeignSave::Read(std::string_view text) {
    const auto json = Json::TryParse(text);
    if (!json || std::ranges::any_of((*json)["maps"].Items(), [](const Json& map) { return !map.IsObject(); })) return nullptr;
    auto data = std::make_shared<GameData>();
    ReadJson(*json, *data);
    return std::ranges::any_of(data->mapInitTimeStamps, [](std::int64_t stamp) { return stamp > 0; }) ? data : nullptr;
}

std::vector<int> ForeignSave::MissingMaps(const GameData& data) {
    std::vector<int> missing;
    // Island ids start at 1 and time stamps at index 0. With stamps {5, 0, 9} and only island 1 in
    // maps, the result is {3}; island 2 was never visited.
    for (int id = 1; id <= int(data.mapInitTimeStamps.size()); ++id)
        if (data.mapInitTimeStamps[std::size_t(id) - 1] > 0 && std::ranges::count(data.maps, id, &MapState::id) == 0) missing.push_back(id);
    return missing;
}

void ForeignSave::Install(std::shared_ptr<GameData> data) {
    DataController::ReplaceData(std::move(data));
    DataController::SaveAllData();
    AnnounceInstalled();
}

void ForeignSave::AnnounceInstalled() {
    MessageManager::SendMessage({QenMessageType::OnDataChange, true});
    MessageManager::SendMessage({QenMessageType::OnReplaceData});
    FirebaseServiceController::Instance()->onGameReplaced();
}
