// The NewsQueue announces events: one at a time with a pause between them, and each exactly once, whatever interrupts it.
#include "game/story/NewsQueue.h"

#include "debug/playthrough/Reader.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/line/LiveopsEndPanel.h"
#include "game/save/events/DataWrapperNews.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/scenes/SceneController.h"
#include "tests/support/WithEverything.h"

namespace {
using testing::AllOf, testing::HasSubstr, testing::Not;

template<class Base>
class Listening : public Base {
protected:
    // Reads all dialogs and popups until none has appeared for `quiet`. Returns their names and taps.
    std::string Listen(std::chrono::seconds quiet = 5s) {
        Reader player;
        for (auto left = quiet; left > 0s; left -= 1s) {
            if (player.ReadOn()) left = quiet;
            for (int frame = 0; frame < 60; ++frame) {
                this->Step();
                if (frame % 10 == 0) player.Watch();
            }
        }
        return player.Story();
    }
};

class NewsQueueTest : public Listening<WithMinigames<GameTest>> {
protected:
    void StartOnABusyDay() {
        ScheduleEvent("smash", Clock::UnixNow(), 2 * day);
        ScheduleEvent("Merge_Farm", Clock::UnixNow(), 5 * day);
        LetNewsAppear();
        StartGameAt({.level = 8, .quests = {"q7_03"}});
    }
};

TEST_F(NewsQueueTest, OneEventIsAnnouncedPerStartAndNextAfterThreeMinutes) {
    StartOnABusyDay();
    EXPECT_THAT(Listen(), AllOf(HasSubstr("Egg Smash"), Not(HasSubstr("Farm")))) << "the event that ends first is announced first";
    Play(60s);
    SceneController::Instance().ReloadHome();
    PlayUntilScene("MAP_1");
    EXPECT_EQ(Listen(60s), "") << "a voyage does not trigger the next announcement";
    EXPECT_THAT(Listen(70s), HasSubstr("A Farm of Our Own"));
    EXPECT_EQ(Listen(200s), "");
}

TEST_F(NewsQueueTest, NextEventIsAnnouncedImmediatelyAfterNightAway) {
    StartOnABusyDay();
    EXPECT_THAT(Listen(), HasSubstr("Egg Smash"));
    Away(8h);
    PlayUntilScene("MAP_1");
    EXPECT_THAT(Listen(), HasSubstr("A Farm of Our Own"));
}

TEST_F(NewsQueueTest, NothingIsAnnouncedWhilePlayerKeepsTapping) {
    StartOnABusyDay();
    for (int tap = 0; tap < 10; ++tap) {
        TapAt({640, 360});
        Play(1500ms);
        ASSERT_FALSE(DialogController::IsAnybodySpeaking() || Exists("StartAndEndUI"));
    }
    CloseIntroduction();
}

TEST_F(NewsQueueTest, TapOnIconIntroducesEventAndOpensIt) {
    StartOnABusyDay();
    *NewsQueue::pauseSeconds = 600;
    std::erase(DataController::Data().tutorials, "tut_smash_easter");
    PlayerPrefController::SkipTutorial = false;
    Press("LowerStrip/Smash");
    CloseIntroduction();
    AwaitThat([] { return MinigameBoard::Current() && MinigameBoard::Current()->IsReady(); }, "the game to open");
    EXPECT_FALSE(NewsQueue::IsIntroductionUnseen("smash"));
    EXPECT_TRUE(NewsQueue::IsIntroductionUnseen("Merge_Farm"));
}

TEST_F(NewsQueueTest, TapOnSecondIconRightAfterPopupIntroducesItToo) {
    StartOnABusyDay();
    CloseIntroduction();
    Press("LowerStrip/Farm");
    CloseIntroduction();
    Play(1s);
    EXPECT_FALSE(NewsQueue::IsIntroductionUnseen("Merge_Farm"));
}

TEST_F(NewsQueueTest, OnePanelListsEndedEventsWithRewardsOrLostTools) {
    StartGameAt({.level = 8});
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "minigame", .event = "smash", .nameKey = "smash_name", .lost = {{"hammer", 3}}});
    NewsQueue::EventEnded({.kind = "minigame", .event = "Merge_Farm", .nameKey = "farm_name", .prizes = {{"m_21", 2}}});
    NewsQueue::EventEnded({.kind = "minigame", .event = "egg_miner", .nameKey = "miner_name"});
    Press("StartAndEndUI/Panel/Over/Finish");
    Await("RewardPanel/Panel/Collect");
    EXPECT_EQ(TextOf("Content/Event/Name"), "A Farm of Our Own");
    EXPECT_EQ(TextOf("Content/Event[2]/Name"), "Egg Smash");
    EXPECT_FALSE(Exists("Content/Event[3]"));
    EXPECT_EQ(Listen(), "RewardPanel 'For you!' 1");
}

TEST_F(NewsQueueTest, EndedEventsWithoutRewardsOpenNoRewardPanel) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    for (const std::string event : {"smash", "egg_miner"}) NewsQueue::EventEnded({.kind = "minigame", .event = event});
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Mine' 1");
    NewsQueue::EventEnded({.kind = "minigame", .event = "Merge_Farm", .prizes = {{"m_21", 2}, {"m_21", 3}}});
    Press("StartAndEndUI/Panel/Over/Finish");
    Await("RewardPanel/Panel/Collect");
    EXPECT_EQ(TextOf("Reward/Picture/Amount"), "x5");
}

TEST_F(NewsQueueTest, EndPopupPrefersEventThatTookTools) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    NewsQueue::EventEnded({.kind = "minigame", .event = "smash", .lost = {{"hammer", 3}}});
    NewsQueue::EventEnded({.kind = "minigame", .event = "egg_miner"});
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Smash' 1");
}

TEST_F(NewsQueueTest, UnfinishedGardenIsAnnouncedBesideOtherEndedEvent) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    NewsQueue::EventEnded({.kind = "garden", .event = "tut_garden_1", .details = ToJson(GardenEventState{.id = 1})});
    NewsQueue::EventEnded({.kind = "minigame", .event = "egg_miner"});
    EXPECT_THAT(Listen(), AllOf(HasSubstr("'Egg Mine'"), HasSubstr("GardenEventPanel")));
}

// A player who comes rarely finds ended events at every start. The garden must not wait behind them forever.
TEST_F(NewsQueueTest, GardenEndWaitsForNextVisitIfOtherEventEnded) {
    StartGameAt({.level = 8});
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "minigame", .event = "smash"});
    NewsQueue::EventEnded({.kind = "garden", .event = "tut_garden_1", .details = ToJson(GardenEventState{.id = 1})});
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Smash' 1");
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "minigame", .event = "egg_miner"}, "", true);
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Mine' 1") << "an event that the player has just won is announced at once";
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "minigame", .event = "Merge_Farm"});
    EXPECT_THAT(Listen(), HasSubstr("GardenEventPanel"));
}

TEST_F(NewsQueueTest, EndOfUnannouncedEventIsShownOnlyWithRewards) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    EndedEvent farm{.kind = "minigame", .event = "Merge_Farm", .nameKey = "farm_name"};
    NewsQueue::EventStarted(farm.event);
    NewsQueue::EventEnded(farm);
    EXPECT_EQ(Listen(), "");
    farm.prizes = {{"m_21", 2}};
    NewsQueue::EventStarted(farm.event);
    NewsQueue::EventEnded(farm);
    Await("RewardPanel/Panel/Collect");
    EXPECT_EQ(TextOf("Content/Event/Name"), "A Farm of Our Own");
}

TEST_F(NewsQueueTest, EndWithoutPlayedTutorialIsShownOnlyToWinner) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    EndedEvent mine{.kind = "minigame", .event = "egg_miner", .nameKey = "miner_name"};
    NewsQueue::EventEnded(mine, "tut_of_another_version");
    EXPECT_EQ(Listen(), "");
    mine.isWon = true;
    NewsQueue::EventEnded(mine, "tut_of_another_version");
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Mine' 1");
}

// A leaderboard's last panel also shows its rewards, so no reward panel follows. Players who have not competed get them in the
// reward panel, together with those of other events.
TEST_F(NewsQueueTest, LeaderboardShowsItsRewardsInOnePanel) {
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    for (const std::string cup : {"Energy", "Stars", "Garden"}) {
        const std::vector<CountObject> prizes{{"ss_001", 12}};
        NewsQueue::EventEnded(
            {.kind = "cup",
             .event = cup,
             .prizes = prizes,
             .details = ToJson(LeaderBoardRewardPanelData{.eventName = cup, .top = 3, .score = 40, .topRewards = prizes})});
        Await("LeaderboardRewardPanel_" + cup + "/Panel/Ok");
        EXPECT_EQ(TextOf("Panel/Prizes/Entry/Amount"), "12") << cup;
        EXPECT_THAT(Listen(), AllOf(HasSubstr("LeaderboardRewardPanel_" + cup), Not(HasSubstr("RewardPanel 'For you!'"))));
    }
}

TEST_F(NewsQueueTest, UnknownEndedEventDoesNotBlockOthers) {
    StartGameAt({.level = 8});
    LetNewsAppear();
    NewsQueue::EventEnded({.kind = "minigame", .event = "snow_castle"});
    NewsQueue::EventEnded({.kind = "parade", .event = "parade"});
    EXPECT_EQ(Listen(), "");
    NewsQueue::EventEnded({.kind = "minigame", .event = "egg_miner"});
    EXPECT_EQ(Listen(), "StartAndEndUI 'Egg Mine' 1");
}

// Two events end, the second one of each kind in turn. The game is killed after 0 to 3 taps on their popups.
class EndedEventsTest : public NewsQueueTest, public testing::WithParamInterface<std::tuple<const char*, int>> {
protected:
    // Ends the event as the game does when its time is up: the reward is recorded as pending.
    static void End(EndedEvent event, const CountObject& prize) {
        event.prizes = {prize};
        event.pending = {DataWrapperReward::AddPending({{prize}, event.event})};
        NewsQueue::EventEnded(event);
    }
    static EndedEvent EndOf(const std::string& kind) {
        if (kind == "line") return EventResult{"Over", "That was it."}.ToEndedEvent("liveops_exp", false);
        if (kind == "cup")
            return {.kind = kind, .event = "level8", .details = ToJson(LeaderBoardRewardPanelData{"Energy", "level8", 2, 13})};
        if (kind == "garden") return {.kind = kind, .event = kind, .details = ToJson(GardenEventState{.id = 1})};
        return {.kind = kind, .event = kind == "minigame" ? "egg_miner" : kind};
    }
};
INSTANTIATE_TEST_SUITE_P(KilledAfterTaps, EndedEventsTest,
                         testing::Combine(testing::Values("minigame", "line", "album", "garden", "cup"), testing::Range(0, 4)),
                         [](const auto& info) { return std::get<0>(info.param) + std::to_string(std::get<1>(info.param)); });

TEST_P(EndedEventsTest, RewardsArePaidOnceAfterKill) {
    const auto& [kind, taps] = GetParam();
    StartGameAt({.level = 8});
    LetNewsAppear(true);
    End({.kind = "minigame", .event = "smash", .nameKey = "smash_name"}, {"m_21", 7});
    End(EndOf(kind), {"m_22", 9});
    Reader player;
    for (int done = 0, seconds = 0; done < taps && seconds < 20; ++seconds, Play(1s)) done += player.ReadOn();
    Save();
    KillAndRestart();
    Listen();
    EXPECT_EQ(Owned("m_21"), 7);
    EXPECT_EQ(Owned("m_22"), 9);
    EXPECT_THAT(DataWrapperNews::GetEnded(), testing::IsEmpty());
    EXPECT_THAT(DataWrapperReward::GetAllPending(), testing::IsEmpty());
}

// --- Timed events ---

class EventIntroductionTest : public Listening<WithEverything<GameTest>>, public testing::WithParamInterface<const char*> {
protected:
    void SailAway() {
        SceneController::Instance().ReloadHome();
        Play(1s);
        PlayUntilScene("MAP_1");
    }
    void ReturnAfter(bool isKilled) {
        const auto folders = Content::Folders();  // including the event calendar
        DataController::CheckSaveData(true);
        if (isKilled) Kill();
        else RunTest::Restart();
        Content::SetFolders(folders);
        Strings::Select("en");
        RemoteSettings::Activate();
        StartGame();
    }
};
INSTANTIATE_TEST_SUITE_P(, EventIntroductionTest,
                         testing::Values("smash", "merge_valentine", "liveops_dice", "card_album", "tut_garden_3", "reduce_energy"),
                         [](const auto& info) { return std::string(info.param); });

// There are only three gardens in the whole game.
using NewsOrderTest = Listening<WithEverything<GameTest>>;
TEST_F(NewsOrderTest, GardenIsAnnouncedBeforeRecurringEvents) {
    StartWithEverything();
    PlayerPrefController::SkipTutorial = false;
    std::erase(DataController::Data().tutorials, "tut_garden_3");
    DataController::Data().unheardEvents = {"smash", "liveops_dice", "tut_garden_3"};
    LetNewsAppear();
    EXPECT_THAT(Listen(), HasSubstr("GardenEventPanel"));
}

// Saves of older versions do not record which events still have to be introduced. A missing tutorial shows it instead.
class OlderSaveTest : public EventIntroductionTest {};
INSTANTIATE_TEST_SUITE_P(, OlderSaveTest,
                         testing::Values("tut_findgame_pearl", "tut_merge_valentine", "tt_liveops_dice", "tut_albums_easter",
                                         "tut_garden_3"),
                         [](const auto& info) { return std::string(info.param); });

TEST_P(OlderSaveTest, MissedTutorialOfRunningEventIsPlayed) {
    StartWithEverything({"FindGame_Pearl", "merge_valentine", "smash"});
    std::erase(DataController::Data().tutorials, GetParam());
    Editions::Get("smash").ResetData();  // smash starts only after the album's tutorial
    PlayerPrefController::SkipTutorial = false;
    ReturnAfter(false);
    LetNewsAppear(true);
    Listen(10s);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed(GetParam()));
    EXPECT_TRUE(Editions::Get("smash").CanBePlayed());
}

TEST_P(OlderSaveTest, EndOfEventWithoutPlayedTutorialIsNotShown) {
    const std::map<std::string, std::string> events{{"tut_findgame_pearl", "FindGame_Pearl"},
                                                    {"tut_merge_valentine", "merge_valentine"},
                                                    {"tt_liveops_dice", "liveops_dice"},
                                                    {"tut_albums_easter", "card_album"},
                                                    {"tut_garden_3", "tut_garden_3"}};
    StartWithEverything({"FindGame_Pearl", "merge_valentine"});
    std::erase(DataController::Data().tutorials, GetParam());
    DataController::SaveData(false);
    PlayerPrefController::SkipTutorial = false;
    LetNewsAppear(true);
    Clock::Sleep(25 * 24 * 3600);
    ReturnAfter(false);
    std::vector<std::string> announced;
    for (const auto& event : DataWrapperNews::GetEnded())
        if (event->kind != ResultPopup::onlyPrizes) announced.push_back(event->event);
    EXPECT_THAT(announced, AllOf(testing::SizeIs(events.size()), Not(testing::Contains(events.at(GetParam())))));
}

// After each tap of the introduction the game is killed or closed, or the island is reloaded. The introduction then starts over,
// until it has been read to the end.
TEST_P(EventIntroductionTest, InterruptedIntroductionIsRepeated) {
    const std::string event = GetParam();
    StartWithEverything();
    LetNewsAppear();
    for (int taps = 0; taps < 12; ++taps) {
        DataController::Data().unheardEvents = {event};
        DataController::SaveData(false);
        *NewsQueue::pauseSeconds = 0;
        Reader player;
        for (int done = 0, seconds = 0; done < taps && seconds < 30 && NewsQueue::IsIntroductionUnseen(event); ++seconds, Play(1s))
            done += player.ReadOn();
        if (!NewsQueue::IsIntroductionUnseen(event)) break;
        if (taps % 3 == 2) SailAway();
        else ReturnAfter(taps % 3 == 0);
        EXPECT_TRUE(NewsQueue::IsIntroductionUnseen(event)) << taps;
    }
    Listen();
    EXPECT_FALSE(NewsQueue::IsIntroductionUnseen(event));
}
}
