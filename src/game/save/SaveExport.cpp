#include "game/save/SaveExport.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/save/DataController.h"
#include "game/save/files/SaveState.h"
#include "game/save/island/DataWrapperMap.h"

SaveExport SaveExport::Capture(bool withUnvisited) {
    SaveState& state = *SaveState::current;
    SaveExport texts;
    const bool isHeld = state.backUp && state.backUp->IsHeld();
    if (isHeld) texts = {state.backUp->Root(), {{state.backUp->MapId(), state.backUp->Map()}}, {}};
    else texts.root = DataController::GetDataJSON();
    // A companion that may be uploaded only since the snapshot was taken is left out until the tutorial is over.
    for (const auto& copy : isHeld ? state.backUp->Companions() : state.companions.Capture())
        if (!copy.collection.empty() && copy.companion && copy.companion->CloudCollection() == copy.collection)
            texts.companions[copy.collection] = copy.text;
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        const int id = island->mapId;
        if (texts.maps.contains(id)) continue;
        if (const Record<MapState> map = DataWrapperMap::GetMapById(id)) {
            texts.maps[id] = ToJson(*map);
        } else if (SaveFiles::IsVisited(DataController::Data(), id)) {
            const std::string text = state.files.ReadText(SaveFiles::OfMap(id)).value_or("");
            if (const auto read = Json::TryParse(text); read && (*read)["id"].AsInt() == id) texts.maps[id] = text;
        } else if (withUnvisited) {
            texts.maps[id] = ToJson(*SaveFiles::NewMap(id));
        }
    }
    return texts;
}
