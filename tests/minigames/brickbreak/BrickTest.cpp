#include "game/save/player/DataWrapperStorage.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/brickbreak/BrickBoard.h"
#include "runtime/base/Random.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
using namespace BrickBreak;

class BrickTest : public WithMinigames<WithStore<GameTest>> {
protected:
    void Begin() {
        Bring("brick_break");
        StartGameAt({.level = 8});
        SkipIntroduction();
        KnowTheGame(Game());
    }
    void Open() { OpenMinigame("Brick"); }
    static BrickEdition& Game() { return dynamic_cast<BrickEdition&>(Editions::Get("brick_break")); }
    static BrickBreak::GameData& Run() { return Game().Record(); }
    static int StateAt(Vector2Int cell) {
        return std::ranges::find(Run().currentLevelState.bricksInBoard, cell, &BrickInfo::position)->state;
    }
    static int Decorations() {
        const auto stored = DataWrapperStorage::GetObjectInStorage("d_52");
        return stored ? stored->count : 0;
    }

    // A wall of our own: rows from the top, and one egg under the given cells.
    static void Build(const std::vector<std::string>& rows, const std::vector<Vector2Int>& covered) {
        BrickLevelInfo& wall = Run().currentLevelState;
        wall.boardSize = int(rows.size());
        wall.bricksInBoard.clear();
        for (int x = 0; x < wall.boardSize; ++x)
            for (int y = 0; y < wall.boardSize; ++y)
                wall.bricksInBoard.push_back({rows[std::size_t(wall.boardSize - 1 - y)][std::size_t(x)] - '0', {x, y}});
        wall.eggsInLevel = {{"egg", 2, false, covered}};
    }
    // As a person does: what hides the rest of an egg that shows, or else goes on with the same brick.
    static Vector2Int Choose(bool looks) {
        static Vector2Int last;
        const BrickLevelInfo& wall = Run().currentLevelState;
        const LevelBrickConfig& text = Game().LevelOf(wall.level);
        for (const EggInfo& egg : wall.eggsInLevel)
            if (looks && !egg.isCollected &&
                egg.bricksOverlay.size() < std::ranges::find(text.eggs, egg.id, &EggEntityConfig::id)->bricks.size())
                return egg.bricksOverlay.front();
        std::vector<Vector2Int> standing;
        for (const BrickInfo& brick : wall.bricksInBoard)
            if (brick.state > 0) standing.push_back(brick.position);
        if (std::ranges::find(standing, last) == standing.end()) last = Random::Pick(standing);
        return last;
    }
    // Until the next brick can be tapped.
    void GoOn() {
        for (int waits = 0; waits < 40 && MinigameBoard::Current() && !MinigameBoard::Current()->IsAtRest(); ++waits) {
            Play(1s);
            if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
        }
    }
};

TEST_F(BrickTest, AHitWeakensABrickAndTheLastOneOverAnEggFreesIt) {
    Begin();
    Game().PrepareWall();
    Build({"311", "111", "111"}, {{0, 2}, {0, 1}});
    EXPECT_EQ(Game().Strike({0, 2})->hits[0].stateLeft, 2);
    EXPECT_EQ(Game().Strike({0, 1})->hits[0].freed.size(), 0U);
    EXPECT_FALSE(Game().Strike({0, 1}));
    EXPECT_EQ(Game().Tools(), 12);
    Game().Strike({0, 2});
    const auto last = Game().Strike({0, 2});
    EXPECT_EQ(last->hits[0].freed.size(), 1U);
    EXPECT_EQ(last->finishedLevel, 1);
    EXPECT_EQ(Run().currentLevel, 2);
    EXPECT_EQ(Run().currentLevelState.level, 2);
}

TEST_F(BrickTest, AFullBarLaunchesForNothingAndMayFinishTheLevel) {
    Begin();
    Run().currentLevel = 4;
    Game().PrepareWall();
    const int needed = Game().RocketsOf(4).blockPerFullProgress;
    Build({"3000", "3000", "3000", "1000"}, {{0, 0}});
    for (int hit = 1; hit < needed; ++hit) EXPECT_FALSE(Game().Strike({0, 1 + hit / 3})->HasLaunch());
    const int tools = Game().Tools();
    // Only the brick over the egg is left.
    Build({"0000", "0000", "0001", "1000"}, {{0, 0}});
    const auto launch = Game().Strike({3, 1});
    ASSERT_TRUE(launch->HasLaunch());
    EXPECT_EQ(launch->hits.size(), 2U);  // none flies on once the egg is free
    EXPECT_EQ(launch->finishedLevel, 4);
    EXPECT_EQ(Game().Tools(), tools - 1);
    EXPECT_EQ(Game().Charge(), 0);
}

TEST_F(BrickTest, AWallThatDoesNotFitItsTextIsDealtAnew) {
    Begin();
    Game().PrepareWall();
    Run().currentLevelState.eggsInLevel[0].isCollected = true;
    Game().PrepareWall();
    EXPECT_FALSE(Run().currentLevelState.eggsInLevel[0].isCollected);
    const Vector2Int covering = Run().currentLevelState.eggsInLevel[0].bricksOverlay[0];
    std::ranges::find(Run().currentLevelState.bricksInBoard, covering, &BrickInfo::position)->state = 0;
    Game().PrepareWall();
    EXPECT_EQ(StateAt(covering), 1);
    Run().currentLevelState.eggsInLevel[0].bricksOverlay.assign(1, Vector2Int{0, 0});  // where it does not lie
    Game().PrepareWall();
    EXPECT_EQ(Run().currentLevelState.eggsInLevel[0].bricksOverlay.size(), 2U);
}

TEST_F(BrickTest, TheLessonBreaksOneBrickAndLeavesTheRestToThePlayer) {
    Begin();
    Run().tutorialsCompleted.clear();
    Open();
    Press("BreakABrick/Content/Spot");
    const int tools = Game().Tools();
    EXPECT_EQ(StateAt({1, 1}), 0);
    Save();
    KillAndRestart();
    Open();
    Press("SeeTheEggs/Content");
    Press("SeeTheRocket/Content");
    Press("SeeTheLadder/Content/Spot");
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    EXPECT_EQ(Game().Tools(), tools);
    EXPECT_TRUE(Run().IsTutorialCompleted("brick_easter_intro"));
    EXPECT_EQ(Run().currentLevel, 1);
    LeaveMinigame();
}

TEST_F(BrickTest, ASecondTapWhileTheHammerSwingsCostsNothing) {
    Begin();
    Open();
    Press("Wall/Brick_0");
    const int tools = Game().Tools();
    Tap("Wall/Brick_8");
    EXPECT_EQ(Game().Tools(), tools);
    GoOn();
    Press("Wall/Brick_8");
    EXPECT_EQ(Game().Tools(), tools - 1);
}

TEST_F(BrickTest, ATestersJumpDuringAHitLeavesTheNextWallWhole) {
    Begin();
    Open();
    Press("Wall/Brick_4");
    Game().CheatSetLevel(4);
    MinigameBoard::Current()->Rebuild();
    Play(3s);
    EXPECT_TRUE(Exists("Wall/Brick_5"));  // in the same cell
}

// Whenever the player goes or is thrown out, the game goes on there, and what was won came once.
TEST_F(BrickTest, AnInterruptionAtAnyMomentLosesNothing) {
    Begin();
    enum Way { Home, Kill };
    constexpr std::pair<Way, std::chrono::milliseconds> interruptions[] = {{Home, 200ms},  {Home, 1200ms}, {Kill, 200ms},
                                                                           {Kill, 1200ms}, {Kill, 2500ms}, {Kill, 5000ms}};
    for (const auto& [way, moment] : interruptions) {
        SCOPED_TRACE(std::to_string(way) + " after " + std::to_string(moment.count()));
        Game().CheatSetLevel(4);  // its rewards have no hammers
        Run().energyConsumed = 10;
        Build({"1111", "1111", "1111", "1111"}, {{0, 0}});
        Run().currentLevelState.eggsInLevel.clear();
        Game().PrepareWall();
        auto& eggs = Run().currentLevelState.eggsInLevel;
        for (auto& brick : Run().currentLevelState.bricksInBoard) brick.state = std::min(brick.state, 1);
        for (std::size_t egg = 1; egg < eggs.size(); ++egg) eggs[egg].isCollected = true, eggs[egg].bricksOverlay.clear();
        eggs[0].bricksOverlay.resize(1);
        const Vector2Int cell = eggs[0].bricksOverlay[0];
        Open();
        const int energy = Owned("ss_000");
        Press("Wall/Brick_" + std::to_string(cell.x * 4 + cell.y));
        Play(moment);
        if (way == Kill) {
            Save();
            KillAndRestart();
        } else {
            const std::string other = "Wall/Brick_" + std::to_string(cell.x > 0 ? 0 : 15);
            Tap(other);  // no hammer is left
            Press("OutOfHammerUI/Panel/Home");
            AwaitIsland();
        }
        EXPECT_EQ(Run().currentLevel, 5);
        EXPECT_GE(Owned("ss_000"), energy + 20);
        EXPECT_LT(Owned("ss_000"), energy + 40);
        Open();
        Game().CheatSetTools(2);
        EXPECT_TRUE(MinigameBoard::Current()->IsAtRest());
        LeaveMinigame();
    }
}

TEST_F(BrickTest, TheLastWallGivesTheGreatEggOnceAlsoAfterAKill) {
    Begin();
    Game().CheatSetLevel(lastLevel);
    Game().CheatSetTools(100);
    while (Run().currentLevelState.eggsInLevel.size() > 0 && !Game().IsWon()) Game().Strike(Choose(true));
    EXPECT_EQ(Decorations(), 1);
    Save();
    KillAndRestart();
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitGone("StartAndEndUI");
    Play(3s);
    EXPECT_EQ(Decorations(), 1);
    EXPECT_EQ(Game().GetPhase(), Edition::Phase::Settled);
}

// By real taps, from the first wall to the island.
TEST_F(BrickTest, ASeekingPlayerBreaksAllWalls) {
    Begin();
    Game().CheatSetTools(700);
    Open();
    for (int taps = 0; taps < 900 && !Game().IsWon(); ++taps) {
        const Vector2Int cell = Choose(true);
        Press("Wall/Brick_" + std::to_string(cell.x * Run().currentLevelState.boardSize + cell.y));
        GoOn();
    }
    ASSERT_TRUE(Game().IsWon());
    Play(2s);
    if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");  // the great egg
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitIsland();
    EXPECT_EQ(Decorations(), 1);
}

// Looking saves hammers, and a poor week is enough also for who does not look.
TEST_F(BrickTest, TheWallsTakeAsManyHammersAsAPoorWeekBrings) {
    constexpr int rounds = 20, hammersGiven = 14 + 40;
    Begin();
    double all[2] = {};
    for (const bool looks : {true, false}) {
        Random::Seed(7);
        for (int level = 1; level <= lastLevel; ++level) {
            int hammers = 0;
            for (int round = 0; round < rounds; ++round) {
                Run().currentLevel = level;
                Run().currentLevelState = {};
                Game().PrepareWall();
                while (Run().currentLevel == level) {
                    Run().energyConsumed = 10;
                    Game().Strike(Choose(looks));
                    ++hammers;
                }
            }
            const double average = double(hammers) / rounds;
            if (looks) std::cout << "wall " << level << ": " << average << " hammers\n";
            if (looks) EXPECT_LE(average, level == 1 ? 10 : 50) << "wall " << level;
            all[looks] += average;
        }
    }
    std::cout << "all walls: " << all[true] << " hammers for who looks, " << all[false] << " for who does not\n";
    EXPECT_GE(all[true], 520);
    EXPECT_LE(all[true], 620);
    EXPECT_GE(all[false], all[true] * 1.2);
    const int price = Game().Prices().energyPerTool;
    EXPECT_LE((all[true] - hammersGiven) * price, 6900);
    EXPECT_LE((all[false] - hammersGiven) * price, 8100);
}

TEST_F(BrickTest, APaidPackArrivesWhateverHasBecomeOfTheRun) {
    Begin();
    const int tools = Game().Tools();
    PackGrant::Give(*IAPPackController::GetPackByName("brick_break_sale_1"));
    EXPECT_EQ(Game().Tools(), tools + 15);
    EXPECT_TRUE(Game().Sale().IsBought());
    *TimeManager::alterTime += 6 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Press("RewardPanel/Panel/Collect");
    EXPECT_TRUE(Run().claimAllReward);
}
}
