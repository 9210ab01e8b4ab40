#include "game/save/player/DataWrapperStorage.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/brickbreak/BrickBoard.h"
#include "minigames/brickbreak/LevelUpUIView.h"
#include "runtime/base/Random.h"
#include "tests/support/BrickChoice.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
using namespace BrickBreak;

class BrickTest : public WithMinigames<WithStore<GameTest>> {
protected:
    void Begin() {
        ScheduleEvent("brick_break");
        StartGameAt({.level = 8});
        AwaitRun();
        SkipLessonAndSale(Game());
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

    // Replaces the wall by these rows, from top to bottom, with one egg under the given cells.
    static void Build(const std::vector<std::string>& rows, const std::vector<Vector2Int>& covered) {
        BrickLevelInfo& wall = Run().currentLevelState;
        wall.boardSize = int(rows.size());
        wall.bricksInBoard.clear();
        for (int x = 0; x < wall.boardSize; ++x)
            for (int y = 0; y < wall.boardSize; ++y)
                wall.bricksInBoard.push_back({rows[std::size_t(wall.boardSize - 1 - y)][std::size_t(x)] - '0', {x, y}});
        wall.eggsInLevel = {{"egg", 2, false, covered}};
    }
    static Vector2Int Choose() { return BrickChoice::Choose(Game(), true); }
    // Creates the wall of a level with one egg left, under one brick that breaks at the next hit. Returns the name of that brick.
    static std::string LeaveOneEgg(int level) {
        Run().currentLevel = level;
        Run().currentLevelState = {};
        Game().PrepareWall();
        BrickLevelInfo& wall = Run().currentLevelState;
        for (BrickInfo& brick : wall.bricksInBoard) brick.state = std::min(brick.state, 1);
        for (std::size_t egg = 1; egg < wall.eggsInLevel.size(); ++egg) {
            wall.eggsInLevel[egg].isCollected = true;
            wall.eggsInLevel[egg].bricksOverlay.clear();
        }
        auto& covered = wall.eggsInLevel[0].bricksOverlay;
        while (covered.size() > 1) {
            std::ranges::find(wall.bricksInBoard, covered.back(), &BrickInfo::position)->state = 0;
            covered.pop_back();
        }
        return NameOf(covered[0]);
    }
    static std::string NameOf(Vector2Int cell) {
        return "Wall/Brick_" + std::to_string(cell.x * Run().currentLevelState.boardSize + cell.y);
    }
    std::string StandingBrick() const {
        for (const BrickInfo& brick : Run().currentLevelState.bricksInBoard)
            if (brick.state > 0 && Exists(NameOf(brick.position))) return NameOf(brick.position);
        return "";
    }
    static int HitsLeft() {
        int hits = 0;
        for (const BrickInfo& brick : Run().currentLevelState.bricksInBoard) hits += brick.state;
        return hits;
    }

    enum Way { Home, Close, Kill };
    void Interrupt(Way way) {
        if (way == Home) {
            Tap(StandingBrick());  // no hammer is left
            Press("OutOfHammerUI/Panel/Home");
            GoOn();  // the reward of the last hammer is shown first
            AwaitIsland();
        } else if (way == Close) Restart();
        else {
            Save();
            KillAndRestart();
        }
    }

    // Waits until the next brick can be tapped, and closes rewards.
    void GoOn() {
        for (int waits = 0; waits < 40 && MinigameBoard::Current() && !MinigameBoard::Current()->IsAtRest(); ++waits) {
            Play(1s);
            if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
        }
    }
};

TEST_F(BrickTest, HitWeakensBrickAndLastCoveringBrickFreesEgg) {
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

TEST_F(BrickTest, FullBarLaunchesFreeRocketsThatCanFinishLevel) {
    Begin();
    Run().currentLevel = 4;
    Game().PrepareWall();
    const int needed = Game().RocketsOf(4).blockPerFullProgress;
    Build({"3000", "3000", "3000", "1000"}, {{0, 0}});
    for (int hit = 1; hit < needed; ++hit) EXPECT_FALSE(Game().Strike({0, 1 + hit / 3})->HasLaunch());
    const int tools = Game().Tools();
    // Leaves only the brick over the egg and one more to hit.
    Build({"0000", "0000", "0001", "1000"}, {{0, 0}});
    const auto launch = Game().Strike({3, 1});
    ASSERT_TRUE(launch->HasLaunch());
    EXPECT_EQ(launch->hits.size(), 2U);  // no more rockets fly once the egg is free
    EXPECT_EQ(launch->finishedLevel, 4);
    EXPECT_EQ(Game().Tools(), tools - 1);
    EXPECT_EQ(Game().Charge(), 0);
}

TEST_F(BrickTest, SavedWallThatDoesNotMatchLevelIsRebuilt) {
    Begin();
    Game().PrepareWall();
    Run().currentLevelState.eggsInLevel[0].isCollected = true;
    Game().PrepareWall();
    EXPECT_FALSE(Run().currentLevelState.eggsInLevel[0].isCollected);
    const Vector2Int covering = Run().currentLevelState.eggsInLevel[0].bricksOverlay[0];
    std::ranges::find(Run().currentLevelState.bricksInBoard, covering, &BrickInfo::position)->state = 0;
    Game().PrepareWall();
    EXPECT_EQ(StateAt(covering), 1);
    Run().currentLevelState.eggsInLevel[0].bricksOverlay.assign(1, Vector2Int{0, 0});  // a cell where this egg is not
    Game().PrepareWall();
    EXPECT_EQ(Run().currentLevelState.eggsInLevel[0].bricksOverlay.size(), 2U);
}

TEST_F(BrickTest, TutorialContinuesAfterKillAndCostsOneHammer) {
    Begin();
    Run().tutorialsCompleted.clear();
    Open();
    const int tools = Game().Tools();
    for (const char* step : {"BreakABrick/Content/Spot", "SeeTheEggs/Content", "SeeTheRocket/Content", "SeeTheMilestones/Content/Spot"}) {
        Await(step);
        Save();
        KillAndRestart();
        Open();
        Press(step);
        EXPECT_EQ(Game().Tools(), tools - 1) << step;
        EXPECT_EQ(StateAt({1, 1}), 0);
    }
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    EXPECT_TRUE(Run().IsTutorialCompleted("brick_easter_intro"));
    EXPECT_EQ(Run().currentLevel, 1);
    LeaveMinigame();
}

TEST_F(BrickTest, LastTapOnOtherBrickDuringSwingIsQueued) {
    Begin();
    Open();
    Press("Wall/Brick_0");
    const int tools = Game().Tools();
    for (const char* brick : {"Wall/Brick_4", "Wall/Brick_8", "Wall/Brick_0"}) Tap(brick);
    EXPECT_EQ(Game().Tools(), tools);
    const int before = StateAt({2, 2});
    GoOn();
    EXPECT_EQ(Game().Tools(), tools - 1);
    EXPECT_EQ(StateAt({2, 2}), before - 1);
}

TEST_F(BrickTest, TapsBeforeAndDuringRocketLaunchAreDropped) {
    Begin();
    Run().currentLevel = 6;
    Game().PrepareWall();
    const BrickLevelInfo wall = Run().currentLevelState;
    std::vector<BrickInfo> hard = wall.bricksInBoard;
    std::ranges::sort(hard, std::greater(), &BrickInfo::state);
    Game().CheatSetTools(20);
    for (int hit = 1; hit < Game().RocketsOf(6).blockPerFullProgress; ++hit) {
        Game().Strike(hard[0].position);
        Run().currentLevelState = wall;
    }
    Open();
    Press(NameOf(hard[0].position));
    const int tools = Game().Tools();
    Tap(NameOf(hard[1].position));
    Play(1s);
    Tap(NameOf(hard[2].position));
    GoOn();
    EXPECT_EQ(Game().Tools(), tools);
}

// The offer opens at the first tap, and its gem button then lies under the finger.
TEST_F(BrickTest, QuickTapsWithoutHammersBuyNone) {
    Begin();
    Game().CheatSetTools(0);
    DataWrapperItem::AddItem("ss_001", 100);
    const int gems = Owned("ss_001");
    Open();
    Press("Wall/Brick_4");
    const Vector2 finger = PlaceToTap("ForGems/Buy");
    Press("OutOfHammerUI/Panel/Close");
    AwaitGone("OutOfHammerUI");
    Play(1s);
    const auto tapQuickly = [&] {
        for (int taps = 0; taps < 5; ++taps) TapAt(finger), Play(250ms);
    };
    tapQuickly();
    ASSERT_TRUE(Exists("ForGems/Buy"));
    EXPECT_EQ(Owned("ss_001"), gems);
    tapQuickly();
    EXPECT_LT(Owned("ss_001"), gems) << "a player who still taps has seen the offer";
}

TEST_F(BrickTest, NoHammersAreOfferedWhileRewardIsPending) {
    Begin();
    const std::string last = LeaveOneEgg(2);  // its reward includes five hammers
    Run().energyConsumed = 10;                // enough for one hammer
    Open();
    Press(last);
    EXPECT_EQ(TextOf("Tools/Count"), "x0");
    Tap(StandingBrick());
    Tap("Board/Tools");
    Play(500ms);
    EXPECT_FALSE(Exists("OutOfHammerUI"));
    GoOn();
    EXPECT_EQ(TextOf("Tools/Count"), "x5");
}

TEST_F(BrickTest, UnreadableLevelDoesNotBlockPlayer) {
    ChangeContent("texts/BrickLevels/Level5.json", "\"size\"", "\"sighs\"");
    Begin();
    const std::string last = LeaveOneEgg(4);
    Open();
    const int energy = Owned("ss_000");
    Press(last);
    Play(3s);
    EXPECT_GE(Owned("ss_000"), energy + 20);
    LeaveMinigame();
    Press("LowerStrip/Brick");
    AwaitThat([] { return bool(MinigameBoard::Current()); }, "the board to open");
    AwaitGone("Curtain");
    LeaveMinigame();
}

TEST_F(BrickTest, WallSavedWithAllEggsFreeIsFinishedOnOpening) {
    Begin();
    LeaveOneEgg(4);
    BrickLevelInfo& wall = Run().currentLevelState;
    std::ranges::find(wall.bricksInBoard, wall.eggsInLevel[0].bricksOverlay[0], &BrickInfo::position)->state = 0;
    wall.eggsInLevel[0].bricksOverlay.clear();
    wall.eggsInLevel[0].isCollected = true;
    const int energy = Owned("ss_000");
    Press("LowerStrip/Brick");
    Press("RewardUI/Tap");
    EXPECT_EQ(Run().currentLevel, 5);
    EXPECT_GE(Owned("ss_000"), energy + 20);
    AwaitThat([] { return MinigameBoard::Current()->IsReady(); }, "the next wall to appear");
    LeaveMinigame();
}

TEST_F(BrickTest, LevelCheatDuringHitGivesRewardAndKeepsNextWallIntact) {
    Begin();
    Open();
    Press("Wall/Brick_4");
    Game().CheatSetLevel(4);
    MinigameBoard::Current()->RebuildAtRest();
    const int energy = Owned("ss_000");
    Press("RewardUI/Tap");
    EXPECT_GT(Owned("ss_000"), energy);
    Play(3s);
    EXPECT_TRUE(Exists("Wall/Brick_5"));  // at the cell that was hit in the wall before
}

// Whenever the player leaves or the game ends after the last egg, the next level follows, and the reward was given exactly once.
TEST_F(BrickTest, InterruptionAfterLastEggKeepsLevelAndReward) {
    Begin();
    constexpr std::pair<Way, std::chrono::milliseconds> interruptions[] = {{Home, 200ms},   {Home, 1200ms}, {Close, 200ms}, {Close, 1200ms},
                                                                           {Close, 5000ms}, {Kill, 1200ms}, {Kill, 2500ms}, {Kill, 5000ms}};
    for (const auto& [way, moment] : interruptions) {
        SCOPED_TRACE(std::to_string(way) + " after " + std::to_string(moment.count()));
        const std::string last = LeaveOneEgg(4);  // its rewards have no hammers
        Run().energyConsumed = 10;
        Open();
        const int energy = Owned("ss_000");
        Press(last);
        Play(moment);
        Interrupt(way);
        EXPECT_EQ(Run().currentLevel, 5);
        EXPECT_GE(Owned("ss_000"), energy + 20);
        EXPECT_LT(Owned("ss_000"), energy + 40);
        Open();
        EXPECT_TRUE(MinigameBoard::Current()->IsAtRest());
        LeaveMinigame();
    }
}

// A hit, or a launch with all its rockets, is saved completely. The bar keeps its charge when the player leaves the board, but not when the
// game is closed.
TEST_F(BrickTest, InterruptedHitOrLaunchIsSavedCompletely) {
    Begin();
    for (const bool isLaunch : {false, true})
        for (const Way way : {Home, Close, Kill}) {
            SCOPED_TRACE((isLaunch ? "launch, " : "hit, ") + std::to_string(way));
            Run().currentLevel = 6;
            Run().currentLevelState = {};
            Game().PrepareWall();
            const BrickLevelInfo wall = Run().currentLevelState;
            const Vector2Int cell = std::ranges::max_element(wall.bricksInBoard, {}, &BrickInfo::state)->position;
            const RocketConfig rocket = Game().RocketsOf(6);
            Game().CheatSetTools(20);
            for (int hit = 1; isLaunch && hit < rocket.blockPerFullProgress; ++hit) {
                Game().Strike(cell);
                Run().currentLevelState = wall;
            }
            Run().energyConsumed = 10;
            const int hits = HitsLeft();
            Open();
            Press(NameOf(cell));
            Play(isLaunch ? 1500ms : 200ms);
            Interrupt(way);
            EXPECT_EQ(HitsLeft(), hits - 1 - (isLaunch ? rocket.rocketsPerLaunch : 0));
            EXPECT_EQ(Game().Charge(), way == Home && !isLaunch ? 1 : 0);
            Open();
            Game().CheatSetTools(1);
            Press(StandingBrick());
            EXPECT_EQ(Game().Charge(), way == Home && !isLaunch ? 2 : 1);
            LeaveMinigame();
        }
}

// Kills the game at each step between the last egg of the event and the return to the island.
class BrickEndTest : public BrickTest, public testing::WithParamInterface<int> {};

TEST_P(BrickEndTest, FinalPrizeIsGivenOnce) {
    Begin();
    LetNewsAppear();
    const std::string last = LeaveOneEgg(lastLevel);
    Open();
    Press(last);
    const std::function<void()> steps[] = {
        [&] { Play(200ms); },
        [&] { Play(1300ms); },
        [&] { Await("RewardUI/Continue"); },
        [&] { Press("RewardUI/Tap"), Play(1500ms); },
        [&] { Press("RewardUI/Tap"), Await("StartAndEndUI/Panel/Won/Finish"); },
    };
    for (int step = 0; step <= GetParam(); ++step) steps[step]();
    Interrupt(Kill);
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitGone("StartAndEndUI");
    Play(3s);
    EXPECT_EQ(Decorations(), 1);
    EXPECT_EQ(Game().GetPhase(), Edition::Phase::Settled);
    Press("Buttons/Build");  // the island accepts taps
}
INSTANTIATE_TEST_SUITE_P(KilledAtStep, BrickEndTest, testing::Range(0, 5));

// The event ends with the month, while the player is still on the board.
TEST_F(BrickTest, PlayerMayFinishWallAfterEventEndAndIsAskedOnce) {
    ScheduleEvent("brick_break", Clock::UnixNow(), Stamp("2026-02-01T00:00:00Z") - 1 - Clock::UnixNow());
    StartGameAt({.level = 8});
    AwaitRun();
    SkipLessonAndSale(Game());
    const std::string last = LeaveOneEgg(4);
    Open();
    *TimeManager::alterTime += Stamp("2026-01-31T23:59:59Z") - TimeManager::UnixTimeNow();
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    const int energy = Owned("ss_000");
    Press(last);
    GoOn();
    EXPECT_GE(Owned("ss_000"), energy + 20);
    Save();
    EXPECT_TRUE(std::filesystem::exists(Files::DataFolder() / "BrickBreakSaveData_T1_2026.dat"));
    Press("Board/Close");
    Press("ConfirmEndUI/Panel/Finish");
    AwaitIsland();
    Play(3s);
    EXPECT_FALSE(Exists("StartAndEndUI") || Exists("ConfirmEndUI"));
    Save();
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / "BrickBreakSaveData_T1_2026.dat"));
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("brick_break_T1_2026"));
}

// Played by taps, from the first wall to the return to the island.
TEST_F(BrickTest, AllWallsCanBeBrokenByTaps) {
    Begin();
    Game().CheatSetTools(700);
    Open();
    for (int taps = 0; taps < 900 && !Game().IsWon(); ++taps) {
        const Vector2Int cell = Choose();
        Press("Wall/Brick_" + std::to_string(cell.x * Run().currentLevelState.boardSize + cell.y));
        GoOn();
    }
    ASSERT_TRUE(Game().IsWon());
    Play(2s);
    if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");  // the final prize
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitIsland();
    EXPECT_EQ(Decorations(), 1);
}

TEST_F(BrickTest, PaidPackAddsHammersAndEventEndPaysRest) {
    Begin();
    const int tools = Game().Tools();
    PackGrant::Give(*IAPPackController::GetPackByName("brick_break_sale_1"));
    EXPECT_EQ(Game().Tools(), tools + 15);
    EXPECT_TRUE(Game().Sale().IsBought());
    Press("RewardPanel/Panel/Collect");
    LetNewsAppear();
    *NewsQueue::pauseSeconds = 2;  // until the end is settled, otherwise an offer comes first
    *TimeManager::alterTime += 6 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Press("RewardPanel/Panel/Collect");
    EXPECT_TRUE(Run().claimAllReward);
}

TEST_F(BrickTest, StoryPopupShowsTextOfWall) {
    Begin();
    int closed = 0;
    const auto listening = LevelUpUIView::Instance()->onClose.Listen([&] { ++closed; });
    LevelUpUIView::Instance()->UpdateView(3);
    Play(1s);
    EXPECT_EQ(TextOf("LevelUpUIView/Panel/Story"), Strings::Get("des_story_Main_3"));
    Press("LevelUpUIView/Panel/Go");
    AwaitGone("LevelUpUIView");
    EXPECT_EQ(closed, 1);
}
}
