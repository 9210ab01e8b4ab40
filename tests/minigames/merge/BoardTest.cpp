// Tests the rules of the merge board on a record, without a scene.
#include "minigames/merge/MergeBoardRules.h"

#include "runtime/base/EnumNames.h"
#include "tests/support/RunTest.h"

using namespace Merge;

namespace {
class MergeRulesTest : public RunTest {
protected:
    MergeRulesTest() {
        ConfigMergeEntity config;
        for (int level = 1; level <= 4; ++level) config.entities.push_back({int(EntityEnum::Main), level, {}, {}});
        config.entities[2].bonusMerge = {{"Gem_1", 1}, {"Energy_1", 2}};
        for (int level = 1; level <= 2; ++level) config.entities.push_back({int(EntityEnum::Gem), level, {}, {{"ss_001", level}}});
        config.entities.push_back({int(EntityEnum::Energy), 1, {}, {{"ss_000", 5}}});
        Check(config);
        catalogue = PieceCatalogue(config);
        data.itemsInBoard.resize(MergeGameData::cells);
        for (auto& cell : data.itemsInBoard) cell = std::make_shared<EntityInfo>();
    }

    EntityInfo& Set(Vector2Int cell, EntityEnum type, int level, EntityState state = EntityState::None) {
        auto& slot = data.itemsInBoard[std::size_t(cell.x * MergeGameData::size + cell.y)];
        slot = EntityInfo::New(type, level, state);
        return *slot;
    }
    void Block(Vector2Int cell, const std::string& spawn) { Set(cell, EntityEnum::Block, 1).spawn = spawn; }
    // Describes the content of a cell: "Main 3", "Main 1 covered" or "-".
    std::string At(Vector2Int cell) const {
        const auto piece = board.At(cell);
        return piece ? std::string(NameOfValue(piece->Type())) + " " + std::to_string(piece->level) + (piece->IsCovered() ? " covered" : "")
                     : "-";
    }

    MergeGameData data;
    PieceCatalogue catalogue;
    Board board{data, catalogue};
};

TEST_F(MergeRulesTest, EmptyBoardIsFilledInFixedOrder) {
    for (int i = 0; i < 5; ++i) data.itemsInPool.push_back(EntityInfo::New(EntityEnum::Main, 1));
    std::vector<Vector2Int> cells;
    while (const auto move = board.SpawnNextEntityInPool()) cells.push_back(move->cell);
    EXPECT_EQ(cells, (std::vector<Vector2Int>{{2, 2}, {3, 2}, {2, 3}, {2, 1}, {1, 2}}));
}

TEST_F(MergeRulesTest, DropMergesSwapsMovesOrReturnsPiece) {
    const struct {
        const char* what;
        Vector2Int to;
        Move::Kind kind;
        const char *at, *left;
    } cases[] = {
        {"outside", {6, 0}, Move::Returned, "-", "Main 1"},
        {"on a block", {1, 0}, Move::Returned, "Block 1", "Main 1"},
        {"on nothing", {5, 5}, Move::Moved, "Main 1", "-"},
        {"on its like", {1, 1}, Move::Merged, "Main 2", "-"},
        {"on another", {1, 2}, Move::Swapped, "Main 1", "Gem 1"},
        {"on its covered like", {1, 3}, Move::Merged, "Main 2", "-"},
        {"on another, covered", {1, 4}, Move::Returned, "Gem 1 covered", "Main 1"},
    };
    for (const auto& [what, to, kind, at, left] : cases) {
        SCOPED_TRACE(what);
        for (auto& cell : data.itemsInBoard) cell = std::make_shared<EntityInfo>();
        Set({3, 3}, EntityEnum::Main, 1);
        Block({1, 0}, "0_3");
        Set({1, 1}, EntityEnum::Main, 1);
        Set({1, 2}, EntityEnum::Gem, 1);
        Set({1, 3}, EntityEnum::Main, 1, EntityState::Hide);
        Set({1, 4}, EntityEnum::Gem, 1, EntityState::Hide);
        EXPECT_EQ(board.Drop({3, 3}, to).kind, kind);
        EXPECT_EQ(At(to), at);
        EXPECT_EQ(At({3, 3}), left);
    }
    Set({0, 0}, EntityEnum::Main, 4);
    Set({0, 1}, EntityEnum::Main, 4);
    EXPECT_EQ(board.Drop({0, 0}, {0, 1}).kind, Move::Swapped);  // pieces of the last level do not merge
    Set({5, 0}, EntityEnum::Main, 1);
    EXPECT_EQ(board.Drop({5, 0}, {5, 1}, false).kind, Move::Returned);  // in a tutorial, pieces cannot be moved to empty cells
}

TEST_F(MergeRulesTest, MergeTurnsAdjacentBlocksIntoCoveredPieces) {
    Set({2, 2}, EntityEnum::Main, 1);
    Set({5, 5}, EntityEnum::Main, 1);
    Block({1, 1}, "0_3");
    Block({3, 2}, "2_1");
    Block({4, 4}, "0_4");
    const Move move = board.Drop({5, 5}, {2, 2});
    EXPECT_EQ(move.arrivals.size(), 2u);
    EXPECT_EQ(At({1, 1}), "Main 3 covered");
    EXPECT_EQ(At({3, 2}), "Gem 1 covered");
    EXPECT_EQ(At({4, 4}), "Block 1");
    EXPECT_THAT(move.newMainLevels, testing::ElementsAre(2));  // covered pieces do not count
}

TEST_F(MergeRulesTest, BonusPiecesWithoutRoomWaitForNextMerge) {
    for (int x = 0; x < 6; ++x)
        for (int y = 0; y < 6; ++y) Set({x, y}, EntityEnum::Main, 4);
    Set({0, 0}, EntityEnum::Main, 2);
    Set({0, 1}, EntityEnum::Main, 2);
    board.Drop({0, 1}, {0, 0});  // makes level 3, which brings a gem and two energies
    EXPECT_EQ(At({0, 1}), "Energy 1");
    EXPECT_EQ(board.At({0, 0})->storage.size(), 2u);
    EXPECT_FALSE(board.SpawnNextEntityInPool());
    Set({3, 3}, EntityEnum::Main, 1);
    Set({3, 4}, EntityEnum::Main, 1);
    board.Drop({3, 4}, {3, 3});
    EXPECT_EQ(At({3, 4}), "Energy 1");
    EXPECT_EQ(board.At({0, 0})->storage.size(), 1u);
}

TEST_F(MergeRulesTest, StoredPiecesSurviveMergeAndCollect) {
    for (int x = 0; x < 6; ++x)
        for (int y = 0; y < 6; ++y) Set({x, y}, EntityEnum::Main, 4);
    Set({0, 0}, EntityEnum::Main, 3).storage = {EntityInfo::New(EntityEnum::Gem, 1), EntityInfo::New(EntityEnum::Gem, 2)};
    Set({5, 5}, EntityEnum::Main, 3);
    board.Drop({0, 0}, {5, 5});
    EXPECT_EQ(At({0, 0}), "Gem 2");
    EXPECT_EQ(board.At({5, 5})->storage.size(), 1u);
    Set({1, 0}, EntityEnum::Gem, 1).storage = {EntityInfo::New(EntityEnum::Energy, 1)};
    board.Collect({1, 0});
    EXPECT_EQ(data.itemsInPool.size(), 1u);
}

TEST_F(MergeRulesTest, HintStartsWithPieceThatCanBeDragged) {
    Set({0, 0}, EntityEnum::Main, 1, EntityState::Hide);
    Set({0, 1}, EntityEnum::Main, 1, EntityState::Hide);
    EXPECT_FALSE(board.FindHint());
    Set({3, 3}, EntityEnum::Main, 1);
    EXPECT_EQ(board.FindHint(), std::pair(Vector2Int{3, 3}, Vector2Int{0, 0}));
}

TEST_F(MergeRulesTest, InvalidQuestRatesAreRejected) {
    EXPECT_NO_THROW(Check(ConfigMergeEvent{{{0, 99, 4, 0.1f}}}, catalogue));
    for (const QuestMergeRate& rate : {QuestMergeRate{0, 99, 5, 0.1f}, {0, 99, 0, 0.1f}, {99, 0, 1, 0.1f}, {0, 99, 1, -1}})
        EXPECT_THROW(Check(ConfigMergeEvent{{rate}}, catalogue), std::exception);
}

TEST_F(MergeRulesTest, SkippedLevelsAreReportedAsReached) {
    data.itemsInPool = {EntityInfo::New(EntityEnum::Main, 3)};
    EXPECT_THAT(board.SpawnNextEntityInPool()->newMainLevels, testing::ElementsAre(2, 3));
}

TEST_F(MergeRulesTest, OnlyUncoveredPiecesWithRewardsCanBeCollected) {
    Set({0, 0}, EntityEnum::Main, 2);
    Set({0, 1}, EntityEnum::Gem, 2);
    Set({0, 2}, EntityEnum::Gem, 2, EntityState::Hide);
    EXPECT_TRUE(board.HasRewards());
    EXPECT_TRUE(board.Collect({0, 0}).empty());
    EXPECT_TRUE(board.Collect({0, 2}).empty());
    EXPECT_EQ(board.Collect({0, 1}), (std::vector<CountObject>{{"ss_001", 2}}));
    EXPECT_EQ(At({0, 1}), "-");
}
}
