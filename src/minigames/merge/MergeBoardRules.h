// The rules of the merge board. They need only the record: every operation changes it immediately, and returns what the board has to
// show.
#pragma once

#include "minigames/merge/MergeConfig.h"
#include "runtime/base/Math.h"

namespace Merge {
// The result of one move, in the order in which it is shown.
struct Move {
    enum Kind { Returned, Moved, Swapped, Merged, Spawned };
    // A piece that appears in a cell: released by another piece, or in the place of an opened block.
    struct Arrival {
        Vector2Int cell, from;
        std::shared_ptr<EntityInfo> piece;
        bool isFromBlock = false;
    };

    Kind kind = Returned;
    Vector2Int cell;
    std::vector<Arrival> arrivals;
    std::vector<int> newMainLevels;  // levels of the main chain that were reached for the first time
};

class Board {
public:
    Board(MergeGameData& data, const PieceCatalogue& pieces) : data(data), pieces(pieces) {}

    static bool IsCellValid(Vector2Int cell);
    std::shared_ptr<EntityInfo> At(Vector2Int cell) const;  // null if there is none
    bool CanLevelUp(const EntityInfo& piece) const { return pieces.GetEntityConfig(piece.Type(), piece.level + 1) != nullptr; }
    bool CanMerge(const EntityInfo& onto, const EntityInfo& dragged) const;

    // Puts the next piece of the pool on the board. Returns nothing if the pool is empty or the board is full.
    std::optional<Move> SpawnNextEntityInPool();
    // Drops a piece on another cell. During lessons it can only merge or swap.
    Move Drop(Vector2Int from, Vector2Int to, bool canMoveToEmpty = true);
    // Removes a piece and returns its rewards; empty if it cannot be taken.
    std::vector<CountObject> Collect(Vector2Int cell);

    // Returns the empty cell nearest to `anchor`; always the same one for the same board.
    std::optional<Vector2Int> TryGetRandomEmptyPosition(Vector2Int anchor) const;
    // Returns two pieces that can be merged, as a hint for the player: drag the first one to the second.
    std::optional<std::pair<Vector2Int, Vector2Int>> FindHint() const;
    // True if the board or the pool still holds anything but pieces of the main chain. Blocks and covered pieces count, too.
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
