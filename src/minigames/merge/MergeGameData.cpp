/*
 * Makes new pieces, looks up the highest level reached of a kind, and rejects records whose board
 * or values are impossible.
 */
#include "minigames/merge/MergeGameData.h"

#include "game/core/Utils.h"
#include "runtime/base/Error.h"

namespace Merge {
std::shared_ptr<EntityInfo> EntityInfo::New(EntityEnum type, int level, EntityState state) {
    constexpr int idLength = 10;
    const auto piece = std::make_shared<EntityInfo>();
    piece->typeId = int(type);
    piece->id = Utils::GenerateRandomString(idLength);
    piece->stateId = int(state);
    piece->level = level;
    return piece;
}

int MergeGameData::HighestLevel(EntityEnum type) const {
    // A kind without an entry counts as level 1, so the list may start empty.
    const auto entry = std::ranges::find(highestMergeLevel, int(type), &EntityLevel::typeId);
    return entry == highestMergeLevel.end() ? 1 : entry->level;
}

// Pieces that are missing in the catalogue are valid: they stay on the board.
void MergeGameData::Check() const {
    // An empty cell passes because it has no id, whatever its level, but it must be present: the
    // board holds exactly 36 objects.
    const auto isPiece = [](const auto& piece) { return !*piece || (piece->level >= 1 && piece->typeId >= 0); };
    if (itemsInBoard.size() != std::size_t(cells) || startTime < 0 || saleTier < 0 || !std::ranges::all_of(itemsInBoard, isPiece) ||
        !std::ranges::all_of(itemsInPool, isPiece))
        throw WrongValueError("wrong board size, or a value out of range");
}
}
