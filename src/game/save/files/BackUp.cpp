#include "game/save/files/BackUp.h"

BackUp::BackUp(GameData& data, const MapState& map, const SaveCompanions& companions)
    : root(SaveFiles::RootText(data)), mapId(map.id), map(ToJson(map)), companions(companions.Capture()) {}

void BackUp::ChangeRoot(const std::function<void(GameData&)>& change) {
    GameData before;
    ReadJson(Json::Parse(root), before);
    change(before);
    root = SaveFiles::RootText(before);
}

std::vector<SaveStore::Change> BackUp::Changes() const {
    std::vector<SaveStore::Change> changes{{std::string(SaveFiles::root), root}, {SaveFiles::OfMap(mapId), map}};
    for (const auto& copy : companions) changes.push_back({copy.file, copy.text, SaveForm::Text});
    return changes;
}
