/*
 * Plays the egg mine through taps and checks hooks, points, prizes and saved progress. A typical
 * test calls Begin to start the event and open the board, then Bury to replace the level with
 * objects whose points and weight are known. Throw waits for a good moment and taps, and GoOn
 * waits until the claw is back. The tests read and write the run's record directly, so changes to
 * it that affect the level need a rebuild of the board. The end of the event is simulated by
 * moving the clock six days ahead, and a crash by saving and restarting.
 */
#include "debug/authoring/LevelMinerAuthoring.h"
#include "game/rewards/Rewards.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/eggminer/EggMineController.h"
#include "runtime/sound/AudioSource.h"
#include "tests/support/ClawTiming.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
using namespace EggsMiner;

class MinerTest : public WithMinigames<WithAds<WithStore<GameTest>>> {
protected:
    static MinerEdition& Game() { return dynamic_cast<MinerEdition&>(Editions::Get("egg_miner")); }
    static MinerGameData& Run() { return Game().Record(); }
    // Needs an open board, because there is no current board once the mine has closed.
    static EggMineController& Board() { return dynamic_cast<EggMineController&>(*MinigameBoard::Current()); }
    // Looks the claw up again at each call, so the result stays right after a restart or a
    // reopened board.
    static ClawController& Claw() { return *Scenes::FindFirst<ClawController>(); }

    // The 23 gems matter to the test that buys hooks: they are one short of the price. The hooks
    // are set after the lesson and the sale are out of the way, and before the board opens.
    void Begin(int hooks = 6) {
        ScheduleEvent("egg_miner");
        StartGameAt({.level = 8, .items = {{"ss_001", 23}}});
        AwaitRun();
        SkipLessonAndSale(Game());
        Game().CheatSetTools(hooks);
        Enter();
    }
    void Enter() {
        OpenMinigame("Miner");
        Press("Board/Start");
        // A tap directly after Start throws nothing, so this pause makes the next tap count.
        Play(500ms);
    }
    // Replaces the objects of the level.
    void Bury(const std::vector<ObjectData>& objects) {
        // The level is stored as text first, because the rebuild takes its objects from the
        // record.
        Run().levelcurrentData = ToJson(LevelData{Game().LevelName(), objects});
        Board().Rebuild();
    }
    // Depth counts down from y = 5, so depth 8 means y = -3. With x = 0 the object lies straight
    // below the claw. The item and the amount are the content of a bubble.
    static ObjectData Thing(const char* kind, float depth, const char* item = "", int amount = 0) {
        const std::string type = kind;
        return {.objectType = type == "bubble"   ? "Bubble"
                              : type == "rabbit" ? "Rabbit"
                                                 : "Egg",
                .position = {0, 5 - depth},
                .amount = amount,
                .typeEgg = type,
                .typeRewardBubble = item,
                .speed = 2,
                .leftLimit = -5,
                .rightLimit = 5};
    }
    void Aim() {
        const auto moment = ClawTiming::BestMoment(Board().Field(), Clock::GameSeconds());
        // A negative worth means that no throw is worth making. A failed assertion here leaves
        // only Aim, so Throw still taps.
        ASSERT_GE(moment.worth, 0);
        Play(std::chrono::duration<double>(moment.wait));
    }
    void Throw() {
        Aim();
        Tap("Board/Touch");
    }
    // Waits until the next hook can be thrown, and closes rewards.
    void GoOn() {
        // Gives up after 60 rounds. Rewards are tapped away inside the loop, since they can open
        // while the claw is on its way back.
        for (int seconds = 0; seconds < 60 && (!Claw().IsResting() || !Board().IsAtRest()); ++seconds) {
            Play(1s);
            if (Exists("RewardUI/Continue")) Press("RewardUI/Tap");
        }
        ASSERT_TRUE(Claw().IsResting());
    }
    static bool IsAnyLoopPlaying() {
        return std::ranges::any_of(Scenes::FindAll<AudioSource>(), [](const auto& source) {
            const std::string clip = source->Clip().Key();
            return source->IsPlaying() && (clip == "mine_rope" || clip == "mine_pull");
        });
    }
};

TEST_F(MinerTest, CatchIsScoredOnContactAndPullTimeDependsOnWeight) {
    // Each row holds the kind, the seconds that the pull takes, and the points.
    const std::tuple<const char*, double, int> cases[] = {
        {"Egg_golden_small", 1, 20}, {"Egg_golden_big", 3, 100}, {"Egg_stone_big", 4, 15}, {"rabbit", 2, 80}};
    Begin();
    for (const auto& [kind, seconds, points] : cases) {
        Run().currentPoint = 0;
        // The deeper stone egg keeps the level from running empty, which would fill it with new
        // objects.
        Bury({Thing(kind, 8), Thing("Egg_stone_small", 14)});
        const int hooks = Game().Tools();
        Throw();
        EXPECT_EQ(Game().Tools(), hooks - 1) << kind;
        AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
        EXPECT_EQ(Run().currentPoint, points) << kind;
        Tap("Board/Touch");  // has no effect
        // The points are already there at the touch, so the time from here covers the pull alone.
        const double before = Clock::GameSeconds();
        AwaitThat([] { return Claw().IsResting(); }, "the claw to come back");
        EXPECT_NEAR(Clock::GameSeconds() - before, seconds, 0.15) << kind;
        EXPECT_EQ(Game().Tools(), hooks - 1) << kind;
    }
}

TEST_F(MinerTest, ClawPointsAtItsCatch) {
    Begin();
    ObjectData egg = Thing("Egg_golden_big", 8);
    egg.position.x = 4;
    Bury({egg});
    Throw();
    // Zero degrees is straight down and positive angles lean to the right, where the egg lies at x
    // = 4.
    EXPECT_GT(Claw().Object().LocalAngle(), 10) << "the claw points to the right";
}

TEST_F(MinerTest, MissCostsHookAndTapWithoutHooksOffersMore) {
    Begin(1);
    Bury({Thing("Egg_golden_small", 8)});
    // The only egg is straight below, so a throw at more than 60 degrees to either side misses it.
    AwaitThat([] { return std::abs(Shot::AngleAt(Clock::GameSeconds())) > 60; }, "the claw to swing to the side");
    Tap("Board/Touch");
    EXPECT_EQ(Game().Tools(), 0);
    AwaitThat([] { return Claw().IsResting(); }, "the claw to come back");
    EXPECT_EQ(Run().currentPoint, 0);
    Tap("Board/Touch");
    EXPECT_EQ(TextOf("ForGems/Count"), "x3");
    // With 23 gems the purchase fails and leads to the shop. One more gem makes 24, and the second
    // purchase leaves 0.
    Press("ForGems/Buy");
    Await("ShopPanel");
    Press("ShopPanel/Panel/Close");
    DataWrapperItem::AddItem("ss_001", 1);
    Press("ForGems/Buy");
    EXPECT_EQ(Game().Tools(), 3);
    EXPECT_EQ(Owned("ss_001"), 0);
}

TEST_F(MinerTest, TapThatClosesBubbleCostsNoHook) {
    Begin();
    const int hooks = Game().Tools();
    Press("Level/Chest");
    Await("Board/Gift");
    Play(500ms);
    // The first tap only closes the bubble. The second one reaches the claw and costs a hook.
    Tap("Board/Touch");
    EXPECT_FALSE(Exists("Board/Gift"));
    EXPECT_EQ(Game().Tools(), hooks);
    Tap("Board/Touch");
    EXPECT_EQ(Game().Tools(), hooks - 1);
}

TEST_F(MinerTest, DoubleTapOnStartThrowsNoHook) {
    Begin();
    const int hooks = Game().Tools();
    // Takes the board back to the state before Start, so the button can be pressed a second time.
    Claw().isPlayGame = false;
    Board().Rebuild();
    Press("Board/Start");
    Tap("Board/Touch");
    EXPECT_EQ(Game().Tools(), hooks);
    Play(500ms);
    Tap("Board/Touch");
    EXPECT_EQ(Game().Tools(), hooks - 1);
}

TEST_F(MinerTest, NoHooksAreOfferedWhileRewardIsPending) {
    Begin(1);
    Run().level = 3;  // its reward includes two hooks
    // One point is missing, so the 15 points of the big stone egg complete the level and its
    // reward becomes due.
    Run().currentPoint = Game().PointTarget(3) - 1;
    Bury({Thing("Egg_stone_big", 8)});
    Throw();
    AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
    // The only hook is in use, so without the pending reward these taps would open the offer of
    // more hooks.
    Tap("Board/Touch");
    Tap("Board/Hooks");
    Play(500ms);
    EXPECT_FALSE(Exists("OutOfHammerUI"));
}

// After the end, the player may use up their hooks. No more are offered, because unused hooks are lost.
TEST_F(MinerTest, LeavingAfterEventEndWarnsAboutUnusedHooks) {
    Begin(2);
    Bury({Thing("Egg_stone_small", 8), Thing("Egg_stone_small", 11)});
    Press("Board/Hooks");
    Await("OutOfHammerUI/Panel/Home");
    *TimeManager::alterTime += 6 * day;
    // The event ends while the offer is open. The offer has to close by itself and make room for
    // the end panel.
    AwaitGone("OutOfHammerUI");
    Await("StartAndEndUI/Panel/Over/Finish");
    EXPECT_EQ(TextOf("StartAndEndUI/Panel/Tools/Text"), "You have: 2");
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Tap("Board/Hooks");
    Play(500ms);
    EXPECT_FALSE(Exists("OutOfHammerUI"));
    Throw();
    GoOn();
    Press("Board/Close");
    // One of the two hooks has been thrown, so the warning counts the other one.
    EXPECT_EQ(TextOf("ConfirmEndUI/Panel/Picture/Count"), "x1");
    Press("ConfirmEndUI/Panel/Stay");
    AwaitGone("ConfirmEndUI");
    Throw();
    GoOn();
    EXPECT_FALSE(Exists("Hooks/Plus"));
    Tap("Board/Hooks");
    Play(1s);
    Tap("Board/Touch");  // without hooks, a tap leads back to the island
    AwaitIsland();
}

TEST_F(MinerTest, VideoThatEndsAfterEventStillGivesHook) {
    // Without any hook at the start, the throw at the end can only use the one from the video.
    Begin(0);
    StartAds();
    Press("Board/Hooks");
    Press("ForVideo/Watch");
    Await("TestAd/Close");
    *TimeManager::alterTime += 6 * day;
    FinishAd();
    AwaitGone("OutOfHammerUI");
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Throw();
    EXPECT_FALSE(Claw().IsResting());
}

TEST_F(MinerTest, WinAfterEventEndStillPaysForUnusedHooks) {
    Begin(3);
    Game().CheatSetLevel(20);
    Run().currentPoint = 499;
    Bury({Thing("Egg_golden_small", 7)});
    *TimeManager::alterTime += 6 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    const int energy = Owned("ss_000");
    Throw();
    Press("RewardUI/Tap");
    // The win brings 70. Two of the three hooks are left after the throw, and each is paid with
    // one more.
    EXPECT_EQ(Owned("ss_000"), energy + 70 + 2);
    EXPECT_EQ(Game().Tools(), 0);
}

TEST_F(MinerTest, NearerEggIsCaughtAtAnyFrameLength) {
    Begin();
    Bury({Thing("Egg_golden_big", 12), Thing("Egg_stone_small", 6)});
    // With a long frame the claw covers a large distance in one step and could pass the nearer
    // egg. Both lengths must find the stone egg at depth 6 before the golden one at 12.
    for (const float frame : {0.25f, 0.016f}) {
        // Each flight gets its own copy, so the board's field is not changed and both start from
        // the same objects.
        EggField field = Board().Field().Copy();
        Shot shot(0);
        std::shared_ptr<Egg> touched;
        // The 100 steps allow 1.6 seconds of flight at the short frame length and 25 at the long
        // one.
        for (int i = 0; i < 100 && !touched; ++i) touched = shot.Fly(field, frame);
        ASSERT_TRUE(touched);
        EXPECT_EQ(touched->typeEgg, TypeEgg::Egg_stone_small);
    }
}

TEST_F(MinerTest, KillDuringPullKeepsCatch) {
    Begin(4);
    Bury({Thing("bubble", 6, "ss_001", 5), Thing("Egg_golden_small", 10)});
    const int gems = Owned("ss_001");
    Throw();
    AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
    // The content of the bubble is paid at the touch, before the claw is back. After the restart
    // it must be neither lost nor paid again.
    EXPECT_EQ(Owned("ss_001"), gems + 5);
    Save();
    KillAndRestart();
    EXPECT_EQ(Owned("ss_001"), gems + 5);
    // The hook of the interrupted pull stays spent: 4 - 1 = 3.
    EXPECT_EQ(Game().Tools(), 3);
    Enter();
    // The caught bubble is gone from the saved level, so it cannot be caught a second time.
    ASSERT_EQ(Board().Field().Eggs().size(), 1u);
    EXPECT_EQ(Board().Field().Eggs()[0]->typeEgg, TypeEgg::Egg_golden_small);
    // After the last egg, the target is still far, so the level is filled again. The points stay.
    Throw();
    GoOn();
    EXPECT_EQ(Run().currentPoint, 20);
    EXPECT_GT(Board().Field().Eggs().size(), 5u);
}

TEST_F(MinerTest, LeavingDuringPullKeepsCatchAndStopsSounds) {
    Begin(1);
    Bury({Thing("Egg_stone_big", 8), Thing("Egg_golden_big", 14)});
    Throw();
    AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
    EXPECT_TRUE(IsAnyLoopPlaying());
    // No hook is left, so a tap during the pull opens the offer, and its Home button leaves the
    // mine at once.
    Tap("Board/Touch");
    Press("OutOfHammerUI/Panel/Home");
    AwaitThat([] { return !MinigameBoard::Current(); }, "the board to close");
    EXPECT_FALSE(IsAnyLoopPlaying());
    EXPECT_EQ(Run().currentPoint, 15);
    Game().CheatSetTools(1);
    Play(2s);
    Enter();
    // The catch was taken out of the level at the touch, so only the deeper egg is left although
    // the pull was never seen to its end.
    EXPECT_EQ(Board().Field().Eggs().size(), 1u);
}

TEST_F(MinerTest, ClosingDuringPullWaitsForCatch) {
    Begin();
    Bury({Thing("Egg_golden_big", 8), Thing("Egg_golden_big", 14)});
    Throw();
    AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
    Tap("Board/Close");
    // Checked right after the tap: the board stays open until the pull is over, and only then does
    // the island appear.
    EXPECT_TRUE(MinigameBoard::Current());
    AwaitIsland();
    EXPECT_EQ(Run().currentPoint, 100);
}

TEST_F(MinerTest, LeavingWhileLastHookFliesStillShowsVictory) {
    Begin(1);
    Game().CheatSetLevel(20);
    Run().currentPoint = 499;
    // The egg lies deep, which leaves time to open the offer and press Home before the claw
    // touches it.
    Bury({Thing("Egg_golden_big", 13)});
    Throw();
    Tap("Board/Hooks");  // opens the offer of more hooks
    Press("OutOfHammerUI/Panel/Home");
    EXPECT_FALSE(Game().IsWon()) << "the hook has not caught anything yet";
    // Home must not cut the flight short. The egg is still caught, 499 + 100 points win, and the
    // chest opens on the board.
    Press("RewardUI/Tap");
    Play(1s);
    Press("RewardUI/Tap");  // the decoration
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitIsland();
}

TEST_F(MinerTest, EventEndIsShownAfterClawReturns) {
    Begin();
    Bury({Thing("Egg_golden_big", 8), Thing("Egg_golden_big", 14)});
    Throw();
    *TimeManager::alterTime += 6 * day;
    // Looks every 100 ms, so an end panel that comes up before the claw is back fails the test.
    while (!Board().IsAtRest()) {
        ASSERT_FALSE(Exists("StartAndEndUI"));
        Play(100ms);
    }
    Await("StartAndEndUI/Panel/Over/Finish");
    EXPECT_EQ(Run().currentPoint, 100);
}

// The game is killed when the claw touches the last egg, or over the opened chest, or never.
class MinerEndTest : public MinerTest, public testing::WithParamInterface<const char*> {};

TEST_P(MinerEndTest, FinalPrizesAreGivenOnce) {
    const std::string_view dies = GetParam();
    Begin();
    LetNewsAppear();
    Game().CheatSetLevel(20);
    Run().currentPoint = 499;
    Bury({Thing("Egg_golden_small", 7)});
    const int energy = Owned("ss_000"), bombs = Owned("bomb_3");
    Throw();
    AwaitThat([] { return Claw().IsPulling(); }, "the claw to catch something");
    // The run counts as won at the touch, before the chest opens. A restart from here on must
    // therefore still lead to the victory panel and the prizes.
    EXPECT_TRUE(Game().IsWon());
    if (dies != "AtTheTouch") AwaitThat([this] { return Exists("RewardUI/Continue"); }, "the chest to open");
    if (dies == "Never") {
        Press("RewardUI/Tap");
        Play(1s);
        Press("RewardUI/Tap");  // the decoration
        Press("StartAndEndUI/Panel/Won/Finish");
    } else {
        Save();
        KillAndRestart();
        // After the restart the chest is not shown again, and the victory panel comes directly.
        Press("StartAndEndUI/Panel/Won/Finish");
    }
    Press("RewardPanel/Panel/Collect");  // payment for the five hooks that are left
    Play(3s);
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_53")->count, 1);
    // Begin gives six hooks and one is thrown, so five are paid on top of the 70 from the win.
    EXPECT_EQ(Owned("ss_000"), energy + 70 + 5);
    EXPECT_EQ(Owned("bomb_3"), bombs + 1);
    EXPECT_EQ(Game().GetPhase(), Edition::Phase::Settled);
    // A second restart must find the event settled and pay nothing more.
    Restart();
    Play(5s);
    EXPECT_FALSE(Exists("StartAndEndUI"));
    EXPECT_FALSE(Exists("RewardPanel"));
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_53")->count, 1);
}
// The values also become parts of the test names, where GoogleTest accepts only letters, digits
// and underscores.
INSTANTIATE_TEST_SUITE_P(Killed, MinerEndTest, testing::Values("AtTheTouch", "OverTheChest", "Never"),
                         [](const auto& info) { return std::string(info.param); });

TEST_F(MinerTest, PaidPackIsDeliveredDuringAndAfterRun) {
    Begin();
    // A timestamp in the past lets the sale appear. The test that plays the whole mine sets it to
    // the end of the event to keep the sale away.
    Run().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    const int hooks = Game().Tools(), gems = Owned("ss_001");
    PackGrant::Give(*IAPPackController::GetPackByName("egg_miner_sale_1"));
    EXPECT_EQ(Game().Tools(), hooks + 4);
    EXPECT_TRUE(Game().Sale().CanClaim(1));
    *TimeManager::alterTime += 6 * day;
    PackGrant::Give(*IAPPackController::GetPackByName("egg_miner_sale_3"));
    // The gems were counted before both packs, so the 150 are everything that came in since,
    // including the pack bought after the end.
    EXPECT_EQ(Owned("ss_001"), gems + 25 + 125);
}

TEST_F(MinerTest, FreeBundlesOfPaidTierAreGivenOnceAndEventEndPaysRest) {
    Begin();
    // The number tells how many presents are claimed from each pack. The second pack keeps one
    // back, so that something is left for the end of the event.
    for (const auto& [pack, taken] : {std::pair{"egg_miner_sale_1", 2}, {"egg_miner_sale_2", 1}}) {
        Run().respawnTimestamp = 0;
        *TimeManager::alterTime += 7200;
        PackGrant::Give(*IAPPackController::GetPackByName(pack));
        for (int present = 1; present <= taken; ++present) EXPECT_FALSE(Game().Sale().Claim(present, "").empty()) << pack;
        // A present that was already claimed returns an empty list.
        EXPECT_TRUE(Game().Sale().Claim(1, "").empty()) << pack << " again";
    }
    Game().OnEndEvent();
    // The unclaimed present is not lost: it waits as a pending reward of 15 gems.
    EXPECT_EQ(Rewards::GetPending("minigame_egg_miner")->items, std::vector{CountObject("ss_001", 15)});
}

TEST_F(MinerTest, UnplayableConfigsAreRejected) {
    const auto good = FromJson<ConfigEggsMinerReward>(*Files::Read("content/texts/ConfigEggMinerReward.json"));
    EXPECT_NO_THROW(Check(good));
    const std::function<void(ConfigEggsMinerReward&)> mistakes[] = {
        [](auto& config) { config.eggMinerConfigs.pop_back(); },         [](auto& config) { config.eggMinerConfigs[3].rewards.clear(); },
        [](auto& config) { config.eggMinerConfigs[3].pointTarget = 0; }, [](auto& config) { config.egg_golden_big.weight = 0; },
        [](auto& config) { config.egg_mystery.rewards.clear(); },        [](auto& config) { config.saleTiers[1].rewards.pop_back(); },
    };
    for (const auto& spoil : mistakes) {
        // Each mistake is made in a fresh copy of the valid config, so it alone is the cause of
        // the error.
        ConfigEggsMinerReward config = good;
        spoil(config);
        EXPECT_THROW(Check(config), GameError);
    }
}

TEST_F(MinerTest, CellsAndWorldPositionsConvertBothWays) {
    // Cells below zero are included because rounding toward zero could merge cell -1 with cell 0.
    for (int x = -3; x < 8; ++x)
        for (int y = -3; y < 8; ++y) EXPECT_EQ(EggField::GetCellPosition(EggField::GetWorldPosition(x, y)), (Vector2Int{x, y}));
}

TEST_F(MinerTest, RabbitFacesWalkingDirection) {
    Begin();
    auto rabbit = Thing("rabbit", 8);
    for (const bool right : {true, false}) {
        rabbit.movingRight = right;
        Bury({rabbit});
        // The picture looks to the left, so a negative scale mirrors it for a walk to the right.
        EXPECT_EQ(FindByName("Rabbit/Hop/Picture")->LocalScale().x, right ? -1 : 1);
    }
}

TEST_F(MinerTest, LevelSavedByTesterIsLoadedUnchanged) {
    Begin();
    Game().CheatSetLevel(8);
    Board().Rebuild();
    Play(500ms);
    const LevelData before = Board().Field().ToLevel("Level_8");
    Scenes::FindFirst<LevelMinerAuthoring>(true)->SaveLevelToJson();
    // Without the stored progress, the remaining field has to come from the level file that was
    // just saved.
    Run().levelcurrentData.clear();
    const LevelData after = Game().RemainingField().ToLevel("Level_8");
    ASSERT_EQ(after.objects.size(), before.objects.size());
    for (std::size_t i = 0; i < after.objects.size(); ++i) {
        ObjectData one = after.objects[i];
        // Positions and angles may change slightly on their way through the file, so they are
        // compared with a tolerance. They are then overwritten with the old values, and the JSON
        // comparison checks all other fields exactly.
        EXPECT_LT((one.position - before.objects[i].position).Length(), 0.001);
        EXPECT_NEAR(one.rotation.FlatDegrees(), before.objects[i].rotation.FlatDegrees(), 0.01);
        one.position = before.objects[i].position;
        one.rotation = before.objects[i].rotation;
        EXPECT_EQ(ToJson(one), ToJson(before.objects[i]));
    }
}

// Played by taps, from the hand on the icon to the decoration, without a miss.
TEST_F(MinerTest, MineCanBeFinishedByTaps) {
    ScheduleEvent("egg_miner");
    StartGameAt({.level = 8});
    // Marks the lesson as not yet seen and turns skipping off, so that the hand and the three
    // lesson steps appear.
    std::erase(DataController::Data().tutorials, "tut_egg_miner");
    PlayerPrefController::SkipTutorial = false;
    LetNewsAppear();
    CloseIntroduction(true);
    Press("tut_egg_miner/Icon/Content/Spot");
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the mine to open");
    Run().respawnTimestamp = Run().endTime;  // no sale
    for (const char* lesson : {"Lessons/Hooks/Content", "Lessons/Throw/Content", "Lessons/Worth/Content"}) Press(lesson);
    Press("Board/Start");
    Game().CheatSetTools(200);
    int total = 0;
    while (!Game().IsWon()) {
        const int level = Run().level;
        int hooks = 0;
        // The limit of 12 hooks keeps a level that cannot be finished from running forever. The
        // loop then stops, and the check for the win fails.
        while (Run().level == level && hooks < 12) {
            const int before = Game().Tools();
            Throw();
            hooks += before - Game().Tools();  // a hasty tap costs none
            GoOn();
        }
        // The first level has to be done with at most 3 hooks, later ones with at most 8.
        EXPECT_LE(hooks, level == 1 ? 3 : 8) << "level " << level;
        total += hooks;
        if (hooks == 12) break;
    }
    std::cout << "a precise player needs " << total << " hooks\n";
    ASSERT_TRUE(Game().IsWon());
    Press("StartAndEndUI/Panel/Won/Finish");
    AwaitIsland();
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_53")->count, 1);
}
}
