#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"
#include "minigames/EditionRows.h"
#include "minigames/brickbreak/BrickBoard.h"
#include "minigames/eggminer/EggMineController.h"
#include "minigames/merge/MergeBoard.h"
#include "minigames/smash/SmashEdition.h"
#include "tests/data/catalog/CatalogueTest.h"
#include "tests/support/BrickChoice.h"
#include "tests/support/OnTheFarm.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithMinigames.h"

static void PrintTo(const EditionRow& row, std::ostream* out) { *out << row.eventName; }

namespace {
using testing::Contains;
using testing::Not;

using Minigames = WithMinigames<GameTest>;

class EditionsTest : public Minigames, public testing::WithParamInterface<EditionRow> {
protected:
    const EditionRow& row = GetParam();
    Edition& Played() const { return Editions::Get(row.eventName); }
    static const std::vector<std::string>& Completed() { return DataController::Data().completedMinigames; }
    // Makes a first move in the minigame. A new game needs a line here.
    void Move() {
        const MinigameBoard& board = *MinigameBoard::Current();
        if (dynamic_cast<const EggMineController*>(&board)) Press("Board/Start"), Play(500ms), Press("Board/Touch");
        else if (dynamic_cast<const BrickBoard*>(&board)) Press("Wall/Brick_4");
        else if (dynamic_cast<const MergeBoard*>(&board)) Press("Board/Spawn");
        else Press("Board/Field/Egg");
    }
};

TEST_P(EditionsTest, RunIsPlayedSettledAndFollowedByNextMonthsRun) {
    ScheduleEvent(row.eventName);
    StartGameAt({.level = 8, .quests = {"q7_03"}});
    AwaitRun();
    EXPECT_EQ(Played().GetPhase(), Edition::Phase::Running);

    const int waiting = Played().ReadyCount();
    SpendEnergy(60);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q7_04"});
    EXPECT_GT(Played().ReadyCount(), waiting);
    SkipLessonAndSale(Played());
    OpenMinigame(row.Title());
    const std::string before = Played().Text();
    Move();
    EXPECT_NE(Played().Text(), before);
    Play(3s);
    while (Exists("LevelUpUI") || Exists("RewardUI")) Press(Exists("LevelUpUI") ? "LevelUpUI/Panel/Go" : "RewardUI/Tap"), Play(2s);
    LeaveMinigame();
    Save();
    const std::filesystem::path file = Files::DataFolder() / (row.filePrefix + "T1_2026.dat");
    EXPECT_TRUE(std::filesystem::exists(file));

    Away(5 * 24h);
    AwaitThat([&] { return Played().GetPhase() == Edition::Phase::Settled; }, "the run to end");
    LetNewsAppear();  // the end is announced before all offers
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(1s);
    EXPECT_THAT(Completed(), Contains(row.eventName + "_T1_2026").Times(1));
    EXPECT_FALSE(Exists("LowerStrip/" + row.Title()));
    Restart();
    Play(6s);
    EXPECT_FALSE(Exists("StartAndEndUI"));

    ScheduleEvent(row.eventName, Stamp("2026-02-01T00:00:00Z"), 5 * day);
    Clock::SetUtc(*ParseUtc("2026-02-02T10:00:00Z"));
    Restart();
    CloseIntroduction(row.popupComesFirst);
    EXPECT_EQ(Played().GetPhase(), Edition::Phase::Running);
    EXPECT_TRUE(Played().Record().IsTutorialCompleted(row.lesson)) << "the tutorial was completed last month";
    EXPECT_GT(Played().ReadyCount(), 0) << "the player still gets the tools to start with";
    Save();
    EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_P(EditionsTest, IconTutorialLeadsIntoGame) {
    ScheduleEvent(row.eventName);
    LetNewsAppear();
    StartGameAt({.level = 8, .quests = {"q7_03"}});
    std::erase(DataController::Data().tutorials, row.islandTutorial);
    PlayerPrefController::SkipTutorial = false;
    CloseIntroduction(row.popupComesFirst);
    Press(row.islandTutorial + "/Icon/Content/Spot");
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
}

INSTANTIATE_TEST_SUITE_P(All, EditionsTest, testing::ValuesIn(AllEditionRows()), [](const auto& info) { return info.param.Title(); });

// These names are used in saved files, on other devices and in reports.
TEST(EditionNamesTest, NamesOfPublishedEditionsNeverChange) {
    using Names = std::array<std::string, 9>;
    const Names names[] = {{"smash", "SmashSaveData_", "Minigame_Smash_", "smash_easter", "smash_sale_", "user_smash_egg",
                            "minigame_smash_easter", "intro_smash", "crack_egg_start_time"},
                           {"FindGame_Pearl", "FindGame_PearlSaveData_", "Minigame_FindGame_Pearl_", "FindGame_Pearl", "pearl_sale_",
                            "user_FindGame_Pearl", "FindGame_Pearl", "intro_smash", "crack_egg_start_time"},
                           {"brick_break", "BrickBreakSaveData_", "Minigame_Brick_", "brick_easter", "brick_break_sale_",
                            "user_brick_break", "minigame_brick_easter", "brick_easter_intro", "brick_start_time"},
                           {"merge_valentine", "MergeValentineSaveData_", "Minigame_Merge_Valentine_", "valentine", "merge_valentine_sale_",
                            "user_merge_valentine", "minigame_merge_valentine", "intro_merge_valentine", "merge_start_time"},
                           {"Merge_Farm", "MergeFarmSaveData_", "Minigame_MergeFarm_", "farm", "merge_farm_sale_", "user_merge_farm",
                            "minigame_merge_farm", "intro_merge_farm", "merge_start_time"},
                           {"Merge_Beach", "MergeBeachSaveData_", "Minigame_MergeBeach_", "beach", "merge_beach_sale_", "user_merge_beach",
                            "minigame_merge_beach", "intro_merge_beach", "merge_start_time"},
                           {"egg_miner", "EggMinerSaveData_", "Minigame_EggMiner_", "eggminer", "egg_miner_sale_", "Event_Vizari_Zed_Orez",
                            "minigame_egg_miner", "egg_miner_intro", "egg_miner_start_time"}};
    std::vector<Names> actual;
    for (const EditionRow& row : AllEditionRows())
        actual.push_back({row.eventName, row.filePrefix, row.cloudPrefix, row.backupCategory, row.packPrefix, row.counterType, row.source,
                          row.lesson, row.baselines.startTime});
    EXPECT_THAT(actual, testing::IsSupersetOf(names));

    std::vector<std::string> catalogues;
    for (const SmashRow& row : smashRows) catalogues.push_back(row.layouts.remoteKey);
    for (const MergeRow& row : mergeRows)
        for (const CatalogueName& name : {row.rewards, row.entities, row.questRates}) catalogues.push_back(name.remoteKey);
    EXPECT_THAT(catalogues, testing::IsSupersetOf({"config_smash_easter_position", "config_pearl_position", "config_merge_valentine_reward",
                                                   "config_merge_valentine_entity", "config_merge_valentine_event", "ConfigMergeFarmReward",
                                                   "config_merge_farm_entity", "config_merge_farm_event", "ConfigMergeBeachReward",
                                                   "config_merge_beach_entity", "config_merge_beach_event"}));
}

class VictoryTest : public WithMinigames<WithBackend<GameTest>> {
protected:
    int Victories() {
        Play(6s);
        AwaitAnswers();
        return int(std::ranges::count_if(backend.Events("counter_log"),
                                         [&](const Json& event) { return event["parameters"].Find("Complete") != nullptr; }));
    }
};

using IconTest = WithMinigames<OnTheFarm<GameTest>>;

TEST_F(IconTest, FirstTapOpensGameEvenWhileHarvestPanelIsOpen) {
    ScheduleEvent("smash");
    StartGameAt({.level = 8});
    AwaitRun();
    PutUpPlots(1);
    TapThing(*Plot(0));
    SweepFrom("Seeds/p_01");
    Plot(0)->ForceComplete();
    TapThing(*Plot(0));
    Await("Panel/Cutter");
    Tap("LowerStrip/Smash");
    AwaitThat([] { return bool(MinigameBoard::Current()); }, "the game to open");
}

// --- Start and end of a run ---

class HostTest : public Minigames {
protected:
    static Edition& Smash() { return Editions::Get("smash"); }
    bool Begins() {
        Play(2s);
        return Smash().GetPhase() == Edition::Phase::Running;
    }
    void StayAwayOverTheEnd() {
        ScheduleEvent("smash", Clock::UnixNow(), day);
        StartGameAt({.level = 8});
        AwaitRun();
        Save();
        LetNewsAppear();
        Clock::Sleep(40 * day);
    }
};

TEST_F(HostTest, RunStartsOnlyWithinItsWindow) {
    const auto from = Stamp("2026-01-06T00:00:00Z"), to = Stamp("2026-01-08T00:00:00Z") - 1;
    const std::pair<const char*, bool> cases[] = {
        {"2026-01-05T23:59:57Z", false}, {"2026-01-06T00:00:00Z", true}, {"2026-01-07T23:59:56Z", true}, {"2026-01-08T00:00:00Z", false}};
    ScheduleEvent("smash", from, to - from);
    StartGameAt({.level = 8});
    for (const auto& [moment, begins] : cases) {
        Smash().Drop();
        *TimeManager::alterTime += Stamp(moment) - TimeManager::UnixTimeNow();
        EXPECT_EQ(Begins(), begins) << moment;
    }
}

TEST_F(HostTest, DueRunStartsBeforeNewsIsChosen) {
    ScheduleEvent("smash");
    StartGameAt({.level = 8});
    Smash().Drop();
    std::vector<News> news;
    NewsQueue::onCollectNews->Invoke(news);
    EXPECT_THAT(news, testing::Contains(testing::Field(&News::id, "smash"))) << "a sale would be shown instead";
}

TEST_F(HostTest, MinigamesFedByEnergyStartOnHomeIslandOrWithUnlockQuest) {
    const std::vector<std::string> events{"smash", "egg_miner", "FindGame_Pearl", "brick_break", "Merge_Farm"};
    const auto begun = [&] {
        std::vector<std::string> going;
        for (const std::string& event : events)
            if (Editions::Get(event).CanBePlayed()) going.push_back(event);
        return going;
    };
    for (const std::string& event : events) ScheduleEvent(event);
    StartGameAt({.level = 8});
    for (const std::string& event : events) Editions::Get(event).Drop();
    ASSERT_TRUE(Travel::GoToMap(2));
    PlayUntilScene("MAP_2");
    Play(3s);
    EXPECT_THAT(begun(), testing::ElementsAre("Merge_Farm"));
    DataController::Data().questsCompleted.push_back("q7_03");
    DataWrapperQuest::ReadCompletedQuests();
    Smash().window->unlockQuest = "q7_03";
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q7_03"});
    Play(3s);
    EXPECT_THAT(begun(), testing::ElementsAre("smash", "Merge_Farm")) << "the player has just completed its quest";
    ASSERT_TRUE(Travel::GoToMap(1));
    PlayUntilScene("MAP_1");
    Play(3s);
    EXPECT_EQ(begun(), events);
}

TEST_F(HostTest, UnlockQuestStartsRunAndSpentEnergyEarnsTools) {
    ScheduleEvent("smash");
    StartGameAt({.level = 8, .quests = {"q7_02"}});
    Smash().Drop();
    Smash().window->unlockQuest = "q7_03";
    EXPECT_FALSE(Begins());
    DataController::Data().questsCompleted.push_back("q7_03");
    DataWrapperQuest::ReadCompletedQuests();
    EXPECT_TRUE(Begins());
    SpendEnergy(30);
    Await("Smash/Next/Text", "5 / 25");
    EXPECT_EQ(Smash().ReadyCount(), 13);
}

TEST_F(HostTest, RunIsSettledOnceEvenIfPlayerReturnsLate) {
    StayAwayOverTheEnd();
    for (int start = 0; start < 2; ++start) {  // repeated until the player closes it
        Restart();
        Await("StartAndEndUI/Panel/Over/Finish");
        EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
    }
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(3s);
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::NotStarted);
    EXPECT_FALSE(Exists("StartAndEndUI"));
}

// A player who returns in another month sees the end of the old run after the new one has started.
TEST_F(HostTest, ClosingEndPopupOfOldRunDoesNotEndNewRun) {
    StayAwayOverTheEnd();
    ScheduleEvent("smash");
    Restart();
    Await("StartAndEndUI/Panel/Over/Finish");
    EXPECT_TRUE(Exists("StartAndEndUI/Panel/Tools")) << "the popup shows the leftover hammers";
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(2s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Running);
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
}

TEST_F(HostTest, RunEndsWithItsMonthDespiteLongerWindow) {
    const auto february = Stamp("2026-02-01T00:00:00Z");
    ScheduleEvent("smash", Clock::UnixNow(), 4000 * day);
    StartGameAt({.level = 8});
    AwaitRun();
    EXPECT_EQ(Smash().Record().endTime, february - 1);

    Smash().Record().endTime = Stamp("2038-01-01T00:00:00Z");  // as saved by an earlier version
    Save();
    KillAndRestart();
    *TimeManager::alterTime += february - TimeManager::UnixTimeNow();
    Play(3s);
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
    EXPECT_EQ(Smash().Record().endTime, Stamp("2026-03-01T00:00:00Z") - 1) << "the next month's run has begun";
}

TEST_F(HostTest, UnreadableRecordIsKeptUntilItsEndTime) {
    ScheduleEvent("smash");
    StartGameAt({.level = 8});
    AwaitRun();
    Save();
    const std::filesystem::path file = Files::DataFolder() / "SmashSaveData_T1_2026.dat";
    const std::string later = Utils::XOROperator(R"({"startTime":)" + std::to_string(Clock::UnixNow()) + R"(,"endTime":)" +
                                                 std::to_string(Clock::UnixNow() + day) + R"(,"level":-3})");
    Files::Write(file, later);
    Restart();
    errors.clear();
    Play(5s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::NotStarted);
    DataController::SaveData(true);
    Save();
    EXPECT_EQ(Files::Read(file), later);
    *TimeManager::alterTime += 2 * day;
    Play(3s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Running);
}

// The victory is reported with the last move, because the end may have been settled before.
TEST_F(VictoryTest, WinAfterEventEndIsReported) {
    const std::pair<const char*, std::function<void(Edition&)>> games[] = {
        {"smash",
         [](Edition& edition) {
             auto& game = dynamic_cast<SmashEdition&>(edition);
             game.CheatSetLevel(game.Rules().theme.milestones - 1);
             while (!game.IsWon()) game.Smash(std::ranges::max_element(game.Record().currentEggs, {}, &EntityInfo::level)->id);
         }},
        {"egg_miner",
         [](Edition& edition) {
             auto& game = dynamic_cast<MinerEdition&>(edition);
             game.CheatSetLevel(EggsMiner::levels);
             while (!game.IsWon()) {
                 EggsMiner::EggField field = game.RemainingField();
                 game.Claim(field, field.Eggs().front());
             }
         }},
        {"brick_break",
         [](Edition& edition) {
             auto& game = dynamic_cast<BrickEdition&>(edition);
             game.CheatSetLevel(BrickBreak::lastLevel);
             game.PrepareWall();
             while (!game.IsWon()) game.Strike(BrickChoice::Choose(game, true));
         }},
    };
    for (const auto& [event, win] : games) ScheduleEvent(event);
    StartGameAt({.level = 8});
    AwaitRun();
    LogIn();
    *TimeManager::alterTime += 6 * day;
    Play(2s);
    EXPECT_EQ(Victories(), 0);
    int victories = 0;
    for (const auto& [event, win] : games) {
        Edition& edition = Editions::Get(event);
        EXPECT_EQ(edition.GetPhase(), Edition::Phase::Settled);
        edition.CheatSetTools(1000);
        win(edition);
        EXPECT_EQ(Victories(), ++victories) << event;
    }
}

// --- Prices of tools ---

using PricesTest = CatalogueTest;

TEST_F(PricesTest, IncompleteRemotePricesAreIgnored) {
    Text("Config/ConfigSmashEvent", R"({"energyPerHammer": 25, "gemPerHammer": 4})");
    const std::pair<const char*, int> remotes[] = {{R"({"energyPerHammer": 30, "gemPerHammer": 5})", 30},
                                                   {R"({"energyPerHammer": 30})", 25},
                                                   {R"({"gemPerHammer": 5})", 25},
                                                   {R"({"energyPerHammer": 30, "gemPerHammer": 0})", 25}};
    for (const auto& [remote, energy] : remotes) {
        Remote("config_smash_easter_event", remote);
        const auto prices = RemoteSettings::GetSmashEventConfig<ConfigSmashEvent>();
        EXPECT_EQ(prices.energyPerHammer, energy) << remote;
        EXPECT_EQ(prices.gemPerHammer, energy == 30 ? 5 : 4) << remote;
    }
}
}
