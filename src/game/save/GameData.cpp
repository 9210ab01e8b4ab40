#include "game/save/GameData.h"

#include "game/catalog/items/LevelData.h"
#include "game/core/Constants.h"
#include "game/save/ClampSavedNumbers.h"

namespace {
constexpr int energyOfNewPlayer = 70;

RecordList<CountObject> NewCollection() {
    RecordList<CountObject> counters;
    for (const char* kind : {"Material", "Crop", "Tool"}) counters.push_back(std::make_shared<CountObject>(kind, 0));
    return counters;
}

void ForgetEmpty(std::shared_ptr<GardenEventState>& event) {
    if (event && event->id == 0) event = nullptr;
}
}

GameData::GameData() : collection(NewCollection()) {
    inventory.push_back(std::make_shared<CountObject>(Constants::ID::ENERGY_ID, energyOfNewPlayer));
}

void GameData::AfterRead() {
    ClampSavedNumbers(*this);
    level = std::clamp(level, 1, LevelData::highest);
    ForgetEmpty(activeGardenEvent);
    ForgetEmpty(unfinishedGardenEvent);
    // Earlier versions kept an unfinished garden only in `unfinishedGardenEvent`.
    if (const auto& garden = unfinishedGardenEvent;
        garden && std::ranges::find(formerRuns, "garden", &FormerRun::event) == formerRuns.end())
        formerRuns.push_back({"garden", garden->startTimeStamp, garden->endTimeStamp, false, ToJson(*garden)});
    if (formerAlbum) formerAlbums.push_back(std::exchange(formerAlbum, nullptr));
    // The counters are accessed by index, so none may be missing.
    const RecordList<CountObject> complete = NewCollection();
    while (collection.size() < complete.size()) collection.push_back(complete[collection.size()]);
}
