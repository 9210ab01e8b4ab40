/*
 * Keeps the decorations of the current island, with the cell as their key: placing, moving,
 * harvesting and putting away all find a decoration by its position. Advertisement counters are
 * kept by kind in the player's record instead, so they are shared by all islands.
 */
#include "game/save/island/DataWrapperDecoration.h"

#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"

namespace {
RecordList<DecorationState>& Decorations() { return DataWrapperInfo::CurrentMap().decoration; }
}

bool DataWrapperDecoration::CreateDecoration(std::string_view id, Vector2Int cell, bool isFlip) {
    if (GetDecorationStateOnMap(cell)) return false;
    Decorations().push_back(std::make_shared<DecorationState>(id, cell));
    Decorations().back()->isFlip = isFlip;
    return true;
}

Record<DecorationState> DataWrapperDecoration::GetDecorationStateOnMap(Vector2Int cell) {
    return FindRecord(Decorations(), [&](const DecorationState& decoration) { return decoration.position == cell; });
}

RecordList<DecorationState> DataWrapperDecoration::GetAllDecorationStateOnMap(std::string_view id) {
    // A separate list, so adding to it or removing from it does not change the island.
    RecordList<DecorationState> all;
    std::copy_if(Decorations().begin(), Decorations().end(), std::back_inserter(all),
                 [&](const auto& decoration) { return decoration->id == id; });
    return all;
}

void DataWrapperDecoration::MoveDecoration(Vector2Int oldCell, Vector2Int newCell) {
    // The caller must make sure that the new cell is free, because this does not check it and
    // later lookups expect one decoration per cell.
    if (const auto decoration = GetDecorationStateOnMap(oldCell)) decoration->position = newCell;
}

void DataWrapperDecoration::HarvestDecoration(Vector2Int cell) {
    const auto decoration = GetDecorationStateOnMap(cell);
    if (!decoration) return;
    // Only records the harvest; giving the reward is left to the caller.
    ++decoration->rewardCollected;
    decoration->timeStampCollect = TimeManager::UnixTimeNow();
}

void DataWrapperDecoration::PutDecorationAway(Vector2Int cell) {
    const auto decoration = GetDecorationStateOnMap(cell);
    if (!decoration) return;
    // Adds one to the stored count, while the next step removes whatever stands on the cell. The
    // two agree because a cell holds one decoration.
    ++DataWrapperStorage::GetObjectInStorage(decoration->id)->count;
    std::erase_if(Decorations(), [&](const auto& other) { return other->position == cell; });
}

Record<CountObject> DataWrapperDecoration::GetDecorationAdsWatched(std::string_view id) {
    return CounterIn(DataController::Data().decorationAdsWatch, id);
}
