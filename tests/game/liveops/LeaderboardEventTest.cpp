// Leaderboards that the backend runs, with the real local backend.
#include "debug/playthrough/Reader.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/race/ServerAdapter.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithLiveops.h"

class LeaderboardEventTest : public WithBackend<LiveopsTest> {
protected:
    void JoinEnergyCup() {
        StartGameAt({.level = 16, .changeSave = [](GameData& data) { data.dialogs.push_back("dialog_ranking1"); }});
        LogIn();
        PassIntroduction();
        DataWrapperInfo::AddExp(1'000'000);
        PlayUntil([] { return LeaderboardController::GetLeaderBoardInstance("level17") != nullptr; });
        PassIntroduction();
    }
    static Record<EventState> State() { return DataWrapperEvent::GetEventState("level17"); }
    void EndCup() { Clock::SetUtc(Clock::UtcNow() + 73h); }
};

TEST_F(LeaderboardEventTest, LevelOpensLeaderboardAndMilestoneCanBeClaimed) {
    JoinEnergyCup();
    EXPECT_TRUE(Exists("LeaderboardIcon_Energy"));
    DataWrapperItem::SetItem("ss_000", 900);
    DataWrapperItem::RemoveItem("ss_000", 520);
    EXPECT_EQ(State()->score, 520);
    Press("LeaderboardIcon_Energy");
    Press("Welcome/Go");
    EXPECT_NE(Exists("Standings/Loading"), Exists("Ranks/Place1")) << "the podium is empty while the ranks are loading";
    AwaitAnswers();
    EXPECT_FALSE(Exists("Standings/Loading"));
    EXPECT_TRUE(Exists("Ranks/Place1"));
    EXPECT_EQ(TextOf("LeaderboardIcon_Energy/Corner"), "1") << "the icon shows the new rank, too";
    const int energy = Owned("ss_000");
    Press("Prizes/Milestone");
    EXPECT_EQ(Owned("ss_000"), energy + 40);
    EXPECT_EQ(State()->rewardsClaimed, std::vector{0});
    EXPECT_TRUE(Exists("Place1/Step/Own")) << "the player's own place is marked";
    EXPECT_FALSE(Exists("Place2/Step/Own"));
}

TEST_F(LeaderboardEventTest, RankAndMilestonesArePaidOnceAfterLateLogin) {
    JoinEnergyCup();
    State()->score = 1300;  // enough for two milestones, none claimed
    VyrEventProgress::UpdateScoreAndGetLeaderBoard(State()->id, 1300, {});
    AwaitAnswers();
    DataController::SaveData(false);
    DataController::CheckSaveData(true);
    EndCup();
    Restart();
    PassIntroduction();
    EXPECT_TRUE(State()) << "the result is kept until the player is logged in";
    LetNewsAppear(true);
    const int gems = Owned("ss_001");
    LogIn();
    PlayUntil([] { return DataWrapperEvent::IsEventCompleted("level17"); });
    Play(1s);
    AwaitAnswers();
    PassIntroduction();
    const int won = Owned("ss_001") - gems;
    EXPECT_GE(won, 4 + 2);
    EXPECT_EQ(backend.Requests("/backend/api/sdk/ranking/claim/energy-cup").size(), 1u);
    Restart();
    LogIn();
    AwaitAnswers();
    PassIntroduction();
    EXPECT_EQ(Owned("ss_001") - gems, won);
}

TEST_F(LeaderboardEventTest, RewardIsNotClaimedWhenSavingFails) {
    JoinEnergyCup();
    AwaitAnswers();
    EndCup();
    Restart();
    PassIntroduction();
    std::filesystem::create_directory(folder / "data/data.dat.next.new");
    LogIn();
    PlayUntil([] { return DataWrapperEvent::IsEventCompleted("level17"); });
    Play(1s);
    AwaitAnswers();
    EXPECT_THAT(backend.Requests("/backend/api/sdk/ranking/claim/energy-cup"), testing::IsEmpty());
}

TEST_F(LeaderboardEventTest, InactivePlayerGetsRewardWithoutRankPanel) {
    JoinEnergyCup();
    AwaitAnswers();
    EndCup();
    Restart();
    PassIntroduction();
    LetNewsAppear(true);
    const int gems = Owned("ss_001");
    LogIn();
    PlayUntil([] { return DataWrapperEvent::IsEventCompleted("level17"); });
    Reader player;
    for (int second = 0; second < 30; ++second, Play(1s)) player.ReadOn();
    EXPECT_THAT(player.Story(), testing::HasSubstr("RewardPanel 'For you!'"));
    EXPECT_THAT(player.Story(), testing::Not(testing::HasSubstr("LeaderboardRewardPanel")));
    EXPECT_GT(Owned("ss_001"), gems);
}

TEST_F(LeaderboardEventTest, MalformedEventDataIsRefused) {
    EXPECT_EQ(LeaderBoardInstance::FormatMileStone(" 500, ss_000 ,10 | 1200,ss_001,3").size(), 2u);
    EXPECT_TRUE(LeaderBoardInstance::FormatRewards("  ").empty());
    for (const char* text : {"ss_000", "ss_000,x", "ss_000,1,2", "|"})
        EXPECT_ANY_THROW((void)LeaderBoardInstance::FormatRewards(text)) << text;
    StartGameAt({.level = 7});
    EventData event{.id = "a", .scoreType = "2|ss_000,1", .triggerPoint = "level9", .endTime = 1, .eventName = "../Energy"};
    EXPECT_ANY_THROW(LeaderBoardInstance{event});
    event.eventName = "Energy";
    event.milestones = "many";
    EXPECT_ANY_THROW(LeaderBoardInstance{event});
    EXPECT_FALSE(DataWrapperEvent::GetEventState("level9"));
}

TEST_F(LeaderboardEventTest, BackendReceivesFinalScore) {
    JoinEnergyCup();
    const std::int64_t end = LeaderboardController::GetLeaderBoardInstance("level17")->EndTime();
    const auto sent = [this] {
        return backend.Requests("/backend/api/sdk/ranking/leaderboard/energy-cup").back()["query"]["score"].AsText();
    };
    Away(std::chrono::seconds(end - TimeManager::UnixTimeNow() - 50));
    PassIntroduction();
    State()->score = 700;  // the last points were lost on the way to the backend
    PlayUntil([end] { return TimeManager::UnixTimeNow() > end - 28; });
    AwaitAnswers();
    EXPECT_EQ(sent(), "700");
    DataWrapperItem::SetItem("ss_000", 900);
    const auto requests = [this] { return backend.Requests("/backend/api/sdk/ranking/leaderboard/energy-cup").size(); };
    const std::size_t before = requests();
    for (const int energy : {5, 6}) DataWrapperItem::RemoveItem("ss_000", energy);
    Play(500ms);
    AwaitAnswers();
    EXPECT_EQ(sent(), "711");
    EXPECT_EQ(requests(), before + 1) << "only one request at a time, because two could arrive in the wrong order";
}

TEST_F(LeaderboardEventTest, EventWithoutIconStaysInactive) {
    StartGameAt({.level = 8});
    LogIn();
    PassIntroduction();
    backend.Operate(
        "reply", "/backend/api/sdk/ranking/events", "200",
        R"({"id": "odd", "triggerPoint": "garden9_1", "eventName": "Odd", "scoreType": "2|ss_000,1", "endTime": 700000000000000000})");
    LeaderboardController::CheckActivateEvent("garden9_1");
    PlayUntil([] { return DataWrapperEvent::GetEventState("garden9_1") != nullptr; });
    EXPECT_FALSE(LeaderboardController::GetLeaderBoardInstance("garden9_1"));
    DataWrapperItem::RemoveItem("ss_000", 5);
    EXPECT_EQ(DataWrapperEvent::GetEventState("garden9_1")->score, 0);
}

TEST_F(LeaderboardEventTest, BackendProvidesRivalsForRace) {
    StartGameAt({.level = 8});
    LogIn();
    std::vector<BotData> rivals;
    ServerAdapter::GetBots("liveops_ranking_exp", 3, [&](const std::vector<BotData>& bots) { rivals = bots; }, {});
    ServerAdapter::EndBoard("liveops_ranking_exp", 3, 900, 600);
    AwaitAnswers();
    ASSERT_EQ(rivals.size(), 9u);
    EXPECT_GT(rivals.front().finalPoint, 0);
    EXPECT_FALSE(rivals.front().name.empty());
    EXPECT_EQ(backend.Requests("/backend/api/expranking/end")[0]["body"]["finalPoint"].AsInt(), 900);
}
