#include "minigames/merge/MergeBoardRules.h"

#include "runtime/base/Text.h"

namespace Merge {
namespace {
constexpr int size = MergeGameData::size;

// Sorts cells by their distance from `anchor`. Do not replace it with std::sort: the order of cells at the same distance depends on the
// algorithm, and must be the same on all devices.
class NearestFirst {
public:
    NearestFirst(std::vector<Vector2Int>& cells, Vector2Int anchor) : cells(cells), anchor(anchor) {}
    void Sort(int lo, int hi) {
        constexpr int few = 16;
        while (hi > lo) {
            if (hi - lo + 1 <= few) return SortFew(lo, hi);
            const int pivot = Partition(lo, hi);
            Sort(pivot + 1, hi);
            hi = pivot - 1;
        }
    }

private:
    float Distance(Vector2Int cell) const {
        const float x = float(cell.x - anchor.x), y = float(cell.y - anchor.y);
        return std::sqrt(x * x + y * y);
    }
    bool IsNearer(Vector2Int a, Vector2Int b) const { return Distance(a) < Distance(b); }
    Vector2Int& At(int i) const { return cells[std::size_t(i)]; }
    void OrderPair(int first, int second) const {
        if (IsNearer(At(second), At(first))) std::swap(At(first), At(second));
    }

    void SortFew(int lo, int hi) const {
        if (hi - lo == 1) return OrderPair(lo, hi);
        if (hi - lo == 2) {
            OrderPair(lo, lo + 1);
            OrderPair(lo, hi);
            return OrderPair(lo + 1, hi);
        }
        for (int i = lo; i < hi; ++i) {
            const Vector2Int moving = At(i + 1);
            int place = i;
            for (; place >= lo && IsNearer(moving, At(place)); --place) At(place + 1) = At(place);
            At(place + 1) = moving;
        }
    }

    int Partition(int lo, int hi) const {
        const int middle = lo + (hi - lo) / 2;
        OrderPair(lo, middle);
        OrderPair(lo, hi);
        OrderPair(middle, hi);
        const Vector2Int pivot = At(middle);
        std::swap(At(middle), At(hi - 1));
        int left = lo, right = hi - 1;
        while (left < right) {
            while (IsNearer(At(++left), pivot)) {}
            while (IsNearer(pivot, At(--right))) {}
            if (left >= right) break;
            std::swap(At(left), At(right));
        }
        std::swap(At(left), At(hi - 1));
        return left;
    }

    std::vector<Vector2Int>& cells;
    Vector2Int anchor;
};

template<class Action> void EachCell(Action action) {
    for (int x = 0; x < size; ++x)
        for (int y = 0; y < size; ++y) action(Vector2Int{x, y});
}
}

bool Board::IsCellValid(Vector2Int cell) { return cell.x >= 0 && cell.x < size && cell.y >= 0 && cell.y < size; }

std::shared_ptr<EntityInfo> Board::At(Vector2Int cell) const { return IsCellValid(cell) && *Slot(cell) ? Slot(cell) : nullptr; }

bool Board::CanMerge(const EntityInfo& onto, const EntityInfo& dragged) const {
    return &onto != &dragged && onto.IsLike(dragged) && CanLevelUp(onto);
}

std::optional<Vector2Int> Board::TryGetRandomEmptyPosition(Vector2Int anchor) const {
    std::vector<Vector2Int> free;
    EachCell([&](Vector2Int cell) {
        if (!*Slot(cell)) free.push_back(cell);
    });
    if (free.empty()) return {};
    NearestFirst(free, anchor).Sort(0, int(free.size()) - 1);
    return free.front();
}

// --- Adding and removing pieces ---

void Board::Put(Vector2Int cell, const std::shared_ptr<EntityInfo>& piece, Move& move) {
    Slot(cell) = piece;
    if (!piece->IsCovered()) TrySetHighestMergeLevel(*piece, move);
}

void Board::TrySetHighestMergeLevel(const EntityInfo& piece, Move& move) {
    auto entry = std::ranges::find(data.highestMergeLevel, piece.typeId, &EntityLevel::typeId);
    if (entry == data.highestMergeLevel.end()) entry = data.highestMergeLevel.insert(entry, {piece.typeId, 1});
    while (entry->level < piece.level) {
        ++entry->level;
        if (piece.Type() == EntityEnum::Main) move.newMainLevels.push_back(entry->level);
    }
}

std::optional<Move> Board::SpawnNextEntityInPool() {
    constexpr Vector2Int middle{2, 2};
    const auto cell = TryGetRandomEmptyPosition(middle);
    if (!cell || data.itemsInPool.empty()) return {};
    const auto piece = data.itemsInPool.back();
    data.itemsInPool.pop_back();
    Move move{.kind = Move::Spawned, .cell = *cell};
    Put(*cell, piece, move);
    return move;
}

std::vector<CountObject> Board::Collect(Vector2Int cell) {
    const auto piece = At(cell);
    const EntityConfig* config = piece && !piece->IsCovered() ? pieces.GetEntityConfig(piece->Type(), piece->level) : nullptr;
    if (!config || config->rewards.empty()) return {};
    std::ranges::copy(piece->storage, std::back_inserter(data.itemsInPool));
    FreeCell(cell);
    return {config->rewards.begin(), config->rewards.end()};
}

Move Board::Drop(Vector2Int from, Vector2Int to, bool canMoveToEmpty) {
    Move move{.kind = Move::Returned, .cell = from};
    const auto dragged = At(from);
    if (!dragged || dragged->IsCovered() || dragged->IsBlock() || !IsCellValid(to) || from == to) return move;
    const auto target = At(to);
    if (target && !target->IsBlock() && CanMerge(*target, *dragged)) {
        move = {.kind = Move::Merged, .cell = to};
        std::ranges::copy(dragged->storage, std::back_inserter(target->storage));
        FreeCell(from);
        LevelUp(to, move);
    } else if (target && !target->IsBlock() && !target->IsCovered()) {
        move = {.kind = Move::Swapped, .cell = to};
        std::swap(Slot(from), Slot(to));
    } else if (!target && canMoveToEmpty) {
        move = {.kind = Move::Moved, .cell = to};
        std::swap(Slot(from), Slot(to));
    }
    return move;
}

// --- Merging ---

void Board::LevelUp(Vector2Int cell, Move& move) {
    EntityInfo& piece = *Slot(cell);
    ++piece.level;
    for (const CountStruct& bonus : pieces.GetEntityConfig(piece.Type(), piece.level)->bonusMerge)
        if (const auto entry = MergeableReward::From(bonus))
            for (int i = 0; i < entry->count; ++i) piece.storage.push_back(EntityInfo::New(entry->type, entry->level));
    piece.stateId = int(EntityState::None);
    OnEntityLevelUp(cell, move);
    TrySetHighestMergeLevel(piece, move);
}

// After a merge, all pieces release the pieces stored in them, as far as there is room, and the blocks beside the merge open.
void Board::OnEntityLevelUp(Vector2Int merged, Move& move) {
    EachCell([&](Vector2Int cell) {
        const auto piece = At(cell);
        if (!piece) return;
        while (!piece->storage.empty()) {
            const auto room = TryGetRandomEmptyPosition(cell);
            if (!room) break;
            const auto released = piece->storage.back();
            piece->storage.pop_back();
            Put(*room, released, move);
            move.arrivals.push_back({*room, cell, released});
        }
        const bool isBeside = cell != merged && std::abs(cell.x - merged.x) <= 1 && std::abs(cell.y - merged.y) <= 1;
        if (!piece->IsBlock() || !isBeside) return;
        const std::vector<std::string> spawn = Split(piece->spawn, '_');
        const auto type = spawn.size() == 2 ? ParseInt(spawn[0]) : std::nullopt,
                   level = spawn.size() == 2 ? ParseInt(spawn[1]) : std::nullopt;
        if (!type || !level) return FreeCell(cell);
        const auto covered = EntityInfo::New(EntityEnum(*type), int(*level), EntityState::Hide);
        Put(cell, covered, move);
        move.arrivals.push_back({cell, cell, covered, true});
    });
}

// --- Searching the board ---

std::optional<std::pair<Vector2Int, Vector2Int>> Board::FindHint() const {
    std::map<std::pair<int, int>, Vector2Int> seen;
    std::optional<std::pair<Vector2Int, Vector2Int>> hint;
    EachCell([&](Vector2Int cell) {
        const auto piece = At(cell);
        if (hint || !piece || piece->IsBlock() || !CanLevelUp(*piece)) return;
        const auto [first, isFirst] = seen.try_emplace({piece->typeId, piece->level}, cell);
        if (isFirst || (piece->IsCovered() && At(first->second)->IsCovered())) return;
        if (At(first->second)->IsCovered()) hint = {cell, first->second};
        else hint = {first->second, cell};
    });
    return hint;
}

bool Board::HasRewards() const {
    const auto isReward = [](const auto& piece) { return *piece && piece->Type() != EntityEnum::Main; };
    return std::ranges::any_of(data.itemsInBoard, isReward) || std::ranges::any_of(data.itemsInPool, isReward);
}
}
