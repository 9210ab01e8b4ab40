// The rules of the merge board, on the record alone. Every operation changes the record at once and tells what the board has to
// show.
#pragma once

#include "minigames/merge/MergeConfig.h"
#include "runtime/base/Math.h"

namespace Merge {
// What one move has done, in the order in which it is shown.
struct Move {
    enum Kind { Returned, Moved, Swapped, Merged, Spawned };
    // A piece that has come to lie in a cell: out of another piece, or uncovered from under a block.
    struct Arrival {
        Vector2Int cell, from;
        std::shared_ptr<EntityInfo> piece;
        bool isFromBlock = false;
    };

    Kind kind = Returned;
    Vector2Int cell;
    std::vector<Arrival> arrivals;
    std::vector<int> newMainLevels;  // for the first time, all that were passed
};

class Board {
public:
    Board(MergeGameData& data, const PieceCatalogue& pieces) : data(data), pieces(pieces) {}

    static bool IsCellValid(Vector2Int cell);
    std::shared_ptr<EntityInfo> At(Vector2Int cell) const;  // null where there is none
    bool CanLevelUp(const EntityInfo& piece) const { return pieces.GetEntityConfig(piece.Type(), piece.level + 1) != nullptr; }
    bool CanMerge(const EntityInfo& onto, const EntityInfo& dragged) const;

    // The next piece of the pool comes onto the board; nothing when there is none, or no room.
    std::optional<Move> SpawnNextEntityInPool();
    // A piece is dropped. In a lesson it only merges or swaps.
    Move Drop(Vector2Int from, Vector2Int to, bool canMoveToEmpty = true);
    // Takes a piece off the board for what it is worth; empty when it cannot be taken.
    std::vector<CountObject> Collect(Vector2Int cell);

    // Near the anchor; always the same for the same board.
    std::optional<Vector2Int> TryGetRandomEmptyPosition(Vector2Int anchor) const;
    // Two pieces that could be merged, for who hesitates.
    std::optional<std::pair<Vector2Int, Vector2Int>> FindHint() const;
    // Rewards are still to be had on the board or in the pool.
    bool HasRewards() const;

private:
    std::shared_ptr<EntityInfo>& Slot(Vector2Int cell) const {
        return data.itemsInBoard[std::size_t(cell.x * MergeGameData::size + cell.y)];
    }
    void Put(Vector2Int cell, const std::shared_ptr<EntityInfo>& piece, Move& move);
    void FreeCell(Vector2Int cell) { Slot(cell) = std::make_shared<EntityInfo>(); }
    void TrySetHighestMergeLevel(const EntityInfo& piece, Move& move);
    void LevelUp(Vector2Int cell, Move& move);
    void OnEntityLevelUp(Vector2Int merged, Move& move);

    MergeGameData& data;
    const PieceCatalogue& pieces;
};
}
