#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/smash/SmashConfig.h"
#include "runtime/drawing/Sprite.h"
#include "tests/data/catalog/CatalogueTest.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithMinigames.h"

namespace {
using testing::Contains;
using testing::Not;

using Minigames = WithMinigames<GameTest>;

// Every edition that there is. A further one takes a row here.
struct EditionCase {
    friend void PrintTo(const EditionCase& edition, std::ostream* out) { *out << edition.icon; }
    const char* event;
    const char* icon;
    const char* file;
    const char* collection;
    const char* counterType;
    const char* completed;
    const char* move;             // what a first tap in the game goes to
    const char* start = nullptr;  // and what begins it before
};

const EditionCase editions[] = {
    {"smash", "Smash", "SmashSaveData_T1_2026.dat", "Minigame_Smash_T1_2026", "user_smash_egg", "smash_T1_2026", "Board/Field/Egg"},
    {"FindGame_Pearl", "Pearl", "FindGame_PearlSaveData_T1_2026.dat", "Minigame_FindGame_Pearl_T1_2026", "user_FindGame_Pearl",
     "FindGame_Pearl_T1_2026", "Board/Field/Egg"},
    {"brick_break", "Brick", "BrickBreakSaveData_T1_2026.dat", "Minigame_Brick_T1_2026", "user_brick_break", "brick_break_T1_2026",
     "Wall/Brick_4"},
    {"merge_valentine", "Valentine", "MergeValentineSaveData_T1_2026.dat", "Minigame_Merge_Valentine_T1_2026", "user_merge_valentine",
     "merge_valentine_T1_2026", "Board/Spawn"},
    {"Merge_Farm", "Farm", "MergeFarmSaveData_T1_2026.dat", "Minigame_MergeFarm_T1_2026", "user_merge_farm", "Merge_Farm_T1_2026",
     "Board/Spawn"},
    {"Merge_Beach", "Beach", "MergeBeachSaveData_T1_2026.dat", "Minigame_MergeBeach_T1_2026", "user_merge_beach", "Merge_Beach_T1_2026",
     "Board/Spawn"},
    {"egg_miner", "Miner", "EggMinerSaveData_T1_2026.dat", "Minigame_EggMiner_T1_2026", "Event_Vizari_Zed_Orez", "egg_miner_T1_2026",
     "Board/Touch", "Board/Start"},
};

class EditionsTest : public Minigames, public testing::WithParamInterface<EditionCase> {
protected:
    Edition& Played() const { return Editions::Get(GetParam().event); }
    static const std::vector<std::string>& Completed() { return DataController::Data().completedMinigames; }
};

TEST_P(EditionsTest, ARunGoesFromItsBeginningToTheNextMonth) {
    const EditionCase& edition = GetParam();
    Bring(edition.event);
    StartGameAt({.level = 8, .quests = {"q7_03"}});
    SkipIntroduction();
    EXPECT_EQ(Played().GetPhase(), Edition::Phase::Running);

    const int waiting = Played().Waiting();
    SpendEnergy(60);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, "q7_04"});
    EXPECT_GT(Played().Waiting(), waiting);
    KnowTheGame(Played());
    OpenMinigame(edition.icon);
    if (edition.start) Press(edition.start);
    const std::string before = Played().Text();
    Press(edition.move);
    EXPECT_NE(Played().Text(), before);
    Play(3s);
    while (Exists("LevelUpUI") || Exists("RewardUI")) Press(Exists("LevelUpUI") ? "LevelUpUI/Panel/Go" : "RewardUI/Tap"), Play(2s);
    LeaveMinigame();
    Save();
    EXPECT_TRUE(std::filesystem::exists(Files::DataFolder() / edition.file));
    EXPECT_EQ(Played().Row().cloudPrefix + "T1_2026", edition.collection);

    LetHeraldSpeak();
    *TimeManager::alterTime += 5 * day;
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(1s);
    EXPECT_EQ(Played().GetPhase(), Edition::Phase::Settled);
    EXPECT_THAT(Completed(), Contains(edition.completed).Times(1));
    EXPECT_FALSE(Exists("LowerStrip/" + std::string(edition.icon)));
    Restart();
    Play(6s);
    EXPECT_FALSE(Exists("StartAndEndUI"));

    Bring(edition.event, Stamp("2026-02-01T00:00:00Z"), 5 * day);
    Clock::SetUtc(*ParseUtc("2026-02-02T10:00:00Z"));
    *TimeManager::alterTime = 0;
    Restart();
    HearOfTheStart(Played().Row().popupComesFirst);
    EXPECT_EQ(Played().GetPhase(), Edition::Phase::Running);
    Save();
    EXPECT_FALSE(std::filesystem::exists(Files::DataFolder() / edition.file));
}

TEST_P(EditionsTest, TheHandOnItsIconLeadsIntoTheGame) {
    Bring(GetParam().event);
    LetHeraldSpeak();
    StartGameAt({.level = 8, .quests = {"q7_03"}});
    const EditionRow& row = Played().Row();
    std::erase(DataController::Data().tutorials, row.islandTutorial);
    PlayerPrefController::SkipTutorial = false;
    HearOfTheStart(row.popupComesFirst);
    Press(row.islandTutorial + "/Icon/Content/Spot");
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
}

TEST_P(EditionsTest, HasAllPicturesAndTexts) {
    Bring(GetParam().event);
    StartNewGame();
    for (const char* part : {"icon", "banner", "tool", "find", "final", "ground", "help_1", "help_2", "help_3"})
        EXPECT_TRUE(Sprite::Find(PictureOf(Played(), part))) << part;
    for (const char* part : {"name", "start", "won", "over", "confirm_end", "milestones", "final", "help_1", "help_2", "help_3"})
        EXPECT_NE(Strings::Get(TextKeyOf(Played(), part)), TextKeyOf(Played(), part));
}

INSTANTIATE_TEST_SUITE_P(All, EditionsTest, testing::ValuesIn(editions), [](const auto& info) { return std::string(info.param.icon); });

// --- When a run begins and ends ---

class HostTest : public Minigames {
protected:
    static Edition& Smash() { return Editions::Get("smash"); }
    bool Begins() {
        Play(2s);
        return Smash().GetPhase() == Edition::Phase::Running;
    }
    void StayAwayOverTheEnd() {
        Bring("smash", Clock::UnixNow(), day);
        StartGameAt({.level = 8});
        SkipIntroduction();
        Save();
        LetHeraldSpeak();
        Clock::Sleep(40 * day);
    }
};

TEST_F(HostTest, ARunBeginsOnlyInItsWindow) {
    const auto from = Stamp("2026-01-06T00:00:00Z"), to = Stamp("2026-01-08T00:00:00Z") - 1;
    const std::pair<const char*, bool> cases[] = {
        {"2026-01-05T23:59:57Z", false}, {"2026-01-06T00:00:00Z", true}, {"2026-01-07T23:59:56Z", true}, {"2026-01-08T00:00:00Z", false}};
    Bring("smash", from, to - from);
    StartGameAt({.level = 8});
    for (const auto& [moment, begins] : cases) {
        Smash().Drop();
        *TimeManager::alterTime += Stamp(moment) - TimeManager::UnixTimeNow();
        EXPECT_EQ(Begins(), begins) << moment;
    }
}

TEST_F(HostTest, GamesThatEnergyFeedsBeginOnlyAtHome) {
    const std::vector<std::string> events{"smash", "egg_miner", "FindGame_Pearl", "brick_break", "Merge_Farm"};
    const auto begun = [&] {
        std::vector<std::string> going;
        for (const std::string& event : events)
            if (Editions::Get(event).CanBePlayed()) going.push_back(event);
        return going;
    };
    for (const std::string& event : events) Bring(event);
    StartGameAt({.level = 8});
    for (const std::string& event : events) Editions::Get(event).Drop();
    ASSERT_TRUE(Travel::GoToMap(2));
    PlayUntilScene("MAP_2");
    Play(3s);
    EXPECT_THAT(begun(), testing::ElementsAre("Merge_Farm"));
    ASSERT_TRUE(Travel::GoToMap(1));
    PlayUntilScene("MAP_1");
    Play(3s);
    EXPECT_EQ(begun(), events);
}

TEST_F(HostTest, TheUnlockQuestOpensItAndFeedsOnlyTheRunsThatGoOn) {
    Bring("smash");
    StartGameAt({.level = 8, .quests = {"q7_02"}});
    Smash().Drop();
    Smash().window->unlockQuest = "q7_03";
    EXPECT_FALSE(Begins());
    DataController::Data().questsCompleted.push_back("q7_03");
    DataWrapperQuest::ReadCompletedQuests();
    EXPECT_TRUE(Begins());
    SpendEnergy(30);
    EXPECT_EQ(Smash().Progress(), std::pair(5, 25));
    EXPECT_EQ(Smash().Waiting(), 13);
}

TEST_F(HostTest, ARunIsSettledOnceHoweverLateThePlayerComes) {
    StayAwayOverTheEnd();
    for (int start = 0; start < 2; ++start) {  // it is told until he has heard it
        Restart();
        Await("StartAndEndUI/Panel/Over/Finish");
        EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
    }
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(3s);
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Away);
    EXPECT_FALSE(Exists("StartAndEndUI"));
}

// Who comes back in another month finds the next one begun before he hears how the last one ended.
TEST_F(HostTest, TheLastWordOfARunEndsNoOther) {
    StayAwayOverTheEnd();
    Bring("smash");
    Restart();
    Await("StartAndEndUI/Panel/Over/Finish");
    EXPECT_TRUE(Exists("StartAndEndUI/Panel/Tools")) << "hammers were left";
    Press("StartAndEndUI/Panel/Over/Finish");
    AwaitGone("StartAndEndUI");
    Play(2s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Running);
    EXPECT_THAT(DataController::Data().completedMinigames, testing::ElementsAre("smash_T1_2026"));
}

TEST_F(HostTest, ARecordThatCannotBeReadIsLeftAloneUntilItsTimeIsOver) {
    Bring("smash");
    StartGameAt({.level = 8});
    SkipIntroduction();
    Save();
    const std::filesystem::path file = Files::DataFolder() / "SmashSaveData_T1_2026.dat";
    const std::string later = Utils::XOROperator(R"({"startTime":)" + std::to_string(Clock::UnixNow()) + R"(,"endTime":)" +
                                                 std::to_string(Clock::UnixNow() + day) + R"(,"level":-3})");
    Files::Write(file, later);
    Restart();
    errors.clear();
    Play(5s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Away);
    DataController::SaveData(true);
    Save();
    EXPECT_EQ(Files::Read(file), later);
    *TimeManager::alterTime += 2 * day;
    Play(3s);
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::Running);
}

// --- What a tool costs ---

using PricesTest = CatalogueTest;

TEST_F(PricesTest, AServiceThatForgetsAPriceMakesNoToolFree) {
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
