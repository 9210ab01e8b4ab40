#include <regex>

#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/ArrowFind.h"
#include "tests/support/Abroad.h"

namespace {
const std::string homeQuests = "texts/Map_1/Configs/ConfigQuests.json";

struct MainQuestTest : GameTest {
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    void Cut(const std::string& fern) {
        Look(fern);
        Await(fern);
        Tap(fern);
        Await("HarvestBubble/Bubble");
        Play(500ms);
        Tap("HarvestBubble/Bubble");
        AwaitGone(fern);
    }
    static void Harvested(std::string_view id, int times) {
        for (int i = 0; i < times; ++i) MessageManager::SendMessage({QenMessageType::OnMiningResource, id});
    }
    std::string ProgressOf(const std::string& quest) const {
        static const std::regex tag("<[^>]*>");
        return std::regex_replace(TextOf(quest + "/Card/Progress"), tag, "");
    }
    bool IsUnfolded(const std::string& quest) const { return FindByName(quest + "/Detail")->LocalScale().x > 0.99f; }
    static bool IsDone(std::string_view quest) { return DataWrapperQuest::IsQuestCompleted(quest); }
    static int TimesDone(std::string_view quest) { return int(std::ranges::count(DataWrapperQuest::GetAllCompleteQuest(), quest)); }
};

TEST_F(MainQuestTest, ProgressSurvivesRestartAndCompletionUnlocksNextQuest) {
    StartGameAt({});
    Cut("r_20 at -4,-27");
    Cut("r_20 at -3,-28");
    Restart();
    Await("Rows/q1_01");
    EXPECT_EQ(ProgressOf("q1_01"), "2/3");

    Cut("r_20 at -4,-28");
    EXPECT_EQ(TimesDone("q1_01"), 1);
    EXPECT_FALSE(Exists("Rows/q1_02")) << "the next quest appears after the completed one has left";
    Await("Rows/q1_02");
    EXPECT_FALSE(Exists("Rows/q1_01"));
    Play(1s);
    EXPECT_TRUE(IsUnfolded("q1_02"));
    Play(2s);
    EXPECT_FALSE(IsUnfolded("q1_02"));
}

TEST_F(MainQuestTest, QuestPaysOnceWhenRestartInterruptsLevelUp) {
    ChangeContent(homeQuests, R"("exp": 6, "rewards": [{"id": "ss_000", "count": "5"}])",
                  R"("exp": 60, "rewards": [{"id": "m_12", "count": "5"}])");
    StartGameAt({});
    Harvested("r_21", 3);
    EXPECT_FALSE(IsDone("q1_01"));
    Harvested("r_20", 5);
    EXPECT_GT(DataWrapperInfo::Level(), 1);
    EXPECT_FALSE(QuestListener::Find("q1_01"));
    Play(500ms);
    Restart();
    Play(3s);
    EXPECT_EQ(Owned("m_12"), 5);
    EXPECT_EQ(TimesDone("q1_01"), 1);
    EXPECT_TRUE(Exists("Rows/q1_02"));
}

TEST_F(MainQuestTest, EachQuestTypeCountsItsOwnMessage) {
    struct Case {
        int type;
        std::string target;
        Message message;
        int afterTwo;
    };
    using enum QenMessageType;
    const std::vector<Case> cases = {
        {1, "m_21", {OnReceiveItem, "m_21", 4}, 8},   {2, "b_01", {OnBuildHouse, "b_01", 4}, 4},
        {3, "t_01", {OnStartCrafting, "t_01", 2}, 4}, {4, "m_21", {OnConsumeItem, "m_21", 3}, 6},
        {6, "d_01", {OnPlaceDecoration, "d_01"}, 2},  {7, "q_2_1", {OnCompleteQuest, "q_2_1"}, 1},
        {4, "m_21", {OnReceiveItem, "m_21", 3}, 0},   {9, "m_21", {OnDataChange}, 0},
    };
    std::string quests = "[";
    for (std::size_t i = 0; i < cases.size(); ++i)
        quests += Format(R"({"id": "case{0}", "mapId": 1, "unlockLevel": 1, "type": {1}, "requirement": {"id": "{2}", "count": "99"}},)",
                         {std::to_string(i), std::to_string(cases[i].type), cases[i].target});
    ChangeContent(homeQuests, "[", quests);
    StartGameAt({});
    for (std::size_t i = 0; i < cases.size(); ++i) {
        const auto state = DataWrapperQuest::GetQuestState("case" + std::to_string(i));
        state->progress = 0;
        MessageManager::SendMessage(cases[i].message);
        MessageManager::SendMessage(cases[i].message);
        EXPECT_EQ(state->progress, cases[i].afterTwo) << i;
    }
}

TEST_F(MainQuestTest, QuestCompletesWithItsDialogAndSecondDialogWaitsForTap) {
    ChangeContent(homeQuests, "[", R"([
        {"id": "first", "mapId": 1, "unlockLevel": 1, "type": 0, "requirement": {"id": "r_21", "count": "0"}, "dialogId": "d_farm"},
        {"id": "second", "mapId": 1, "unlockLevel": 1, "type": 0, "requirement": {"id": "r_21", "count": "0"}, "dialogId": "d_cave"},)");
    StartNewGame();
    Await("Box/Skip");
    EXPECT_TRUE(IsDone("first"));
    Play(1s);
    Tap("Box/Skip");
    Play(4s);
    EXPECT_FALSE(IsDone("second"));
    EXPECT_TRUE(Exists("second/Hint"));

    Tap("Rows/second");
    EXPECT_TRUE(IsDone("second"));
    EXPECT_TRUE(DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::questRow));
    Await("Speech/Line", Strings::Get("d_cave_1"));
}

TEST_F(MainQuestTest, ChainedQuestsCompleteTogetherAndMissingDialogIsSkipped) {
    ChangeContent(homeQuests, "[", R"([
        {"id": "a", "mapId": 1, "unlockLevel": 1, "type": 0, "requirement": {"id": "r_21", "count": "9"}, "autoComplete": "q1_01"},
        {"id": "b", "mapId": 1, "unlockLevel": 1, "type": 0, "requirement": {"id": "r_21", "count": "9"}, "autoComplete": "a"},
        {"id": "mute", "mapId": 1, "unlockLevel": 1, "type": 0, "requirement": {"id": "r_20", "count": "1"}, "dialogId": "d_none"},)");
    StartNewGame();
    Await("Rows/q1_01");
    Harvested("r_20", 3);
    EXPECT_EQ(TimesDone("a") + TimesDone("b"), 2);
    EXPECT_EQ(ProgressOf("b"), "9/9");
    EXPECT_FALSE(IsDone("mute"));
    PlayUntil([] { return IsDone("mute"); });
}

TEST_F(MainQuestTest, FindShowsWayToZoneAndReachingItCompletesQuest) {
    StartGameAt({.level = 2, .quests = {"q2_09"}, .bridges = {"br_1_1"}});
    Tap("Rows/q2_10");
    Play(500ms);
    EXPECT_TRUE(IsUnfolded("q2_10"));
    Tap("q2_10/Detail/Find");
    EXPECT_EQ(ArrowFind::Instance()->SearchId(), "cell_(-7, -13)");
    EXPECT_TRUE(Exists("q2_10/Marker"));
    Play(1s);
    EXPECT_FALSE(IsUnfolded("q2_10"));
    EXPECT_FALSE(IsDone("q2_10"));

    CharacterController::Instance()->GetCharacter(CharacterName::Peter)->Object().SetPosition(GridBuildSystem::CellToWorld({-7, -13}));
    Play(100ms);
    EXPECT_TRUE(IsDone("q2_10"));
    EXPECT_FALSE(Exists("q2_10/Marker"));
}

TEST_F(MainQuestTest, ForestFlagIsReachedByTapsAfterRepairingBridge) {
    StartGameAt({.level = 9, .quests = {"q2_04"}, .items = {{"m_21", 9}, {"m_22", 6}, {"m_20", 5}}});
    Look("br_1_1");
    Tap("br_1_1");
    for (const char* row : {"Row1/Use", "Row2/Use", "Row3/Use"}) {
        Await(row);
        Tap(row);
    }
    Await("Speech/Line", Strings::Get("d_forest_1"));
    EXPECT_TRUE(IsDone("q2_09"));
    Await("Box/Skip");
    Tap("Box/Skip");
    Play(4s);
    Tap("at -7,-13");
    PlayUntil([] { return IsDone("q2_10"); });
}

TEST_F(MainQuestTest, EarlierUpgradeCountsAtSecondTap) {
    StartGameAt({.quests = {"q1_03"}, .buildings = {{"b_02", 2}}});
    EXPECT_EQ(ProgressOf("q1_04"), "0/1");
    Tap("Rows/q1_04");
    Play(500ms);
    Tap("Rows/q1_04");
    EXPECT_TRUE(IsDone("q1_04"));
}

TEST_F(MainQuestTest, EarlierHarvestsCountOnceNoTreeIsLeft) {
    StartGameAt({.level = 2, .quests = {"q2_03"}});
    DataWrapperQuest::GetAchievement(AchievementType::MiningResource, "r_21")->count = 12;
    const auto tapTwice = [this] {
        Tap("Rows/q2_04");
        Play(500ms);
        Tap("Rows/q2_04");
        Play(2s);
    };
    tapTwice();
    EXPECT_FALSE(IsDone("q2_04")) << "there are still trees left";
    for (const auto& tree : MapManager::Instance()->GetMineralsById("r_21"))
        if (MapManager::Instance()->IsZoneUnlock(tree->CurrentCellPos())) DeactivateMineralsInArea({tree->CurrentCellPos()});
    tapTwice();
    EXPECT_TRUE(IsDone("q2_04"));
}

using MainQuestAbroadTest = Abroad<MainQuestTest>;
TEST_F(MainQuestAbroadTest, ItemsReceivedAbroadCountAtHomeAfterKill) {
    StartOnIsland(2, {.level = 12, .quests = {"q11_10", "q12_01", "q_2_9"}});
    Rewards::Give({{{"t_13", 1}}, "test"});
    DataWrapperQuest::CompleteQuest("q_2_10");  // brings two "t_09"
    DataWrapperItem::AddItem("t_09", 5);        // as if found on this island
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    AwaitThat([] { return IsDone("q12_02"); }, "the quest for \"t_13\"");
    EXPECT_EQ(ProgressOf("qs_daophu103"), "2/3");
}

TEST_F(MainQuestTest, SleepQuestCompletesNextDay) {
    StartGameAt({.level = 3, .quests = {"qs_09", "q6_03"}});
    DataController::SaveData(true);
    Restart();
    Await("Rows/qs_10");
    EXPECT_FALSE(IsDone("qs_10"));
    DataWrapperQuest::GetQuestState("qs_10")->spawnTimestamp -= 24 * 3600;
    Restart();
    PlayUntil([] { return IsDone("qs_10"); });
}

TEST_F(MainQuestTest, EventRewardsAppearOnQuestRows) {
    StartGameAt({});
    EventRewardData& tags = *QuestElement::eventRewardsData;
    tags.Add("garden_1", EventReward("m_21", 0.5f, 10));
    tags.Add("garden_1", EventReward("m_21", 0.5f, 77));
    tags.Add("too_little", EventReward("m_21", 0.1f, 0));
    tags.Add("bands", EventReward({{{0, 3}, {"m_21", 1, 0}}, {{3, 3}, {"m_22", 2.5f, 0}}}));
    EXPECT_EQ(TextOf("q1_01/Detail/Rewards/Reward3"), "10");
    EXPECT_FALSE(Exists("q1_01/Detail/Rewards/Reward4"));
    EXPECT_EQ(TextOf("q1_01/Detail/Rewards/Reward5"), "15") << "above all bands, the last one applies";
    tags.RemoveAllPrefix("garden_");
    EXPECT_EQ(TextOf("q1_01/Detail/Rewards/Reward4"), "15");
}

TEST_F(MainQuestTest, HandPointsAtFirstQuestOfScrolledList) {
    StartGameAt({.level = 12, .quests = {"q1_01"}});
    for (const char* id : {"q10_02", "q12_01", "q12_02", "q12_04", "qs_isle_4_11"}) DataWrapperQuest::ForceUnlockQuest(id);
    QuestPanel& panel = *QuestPanel::Instance();
    panel.SpawnAllQuestIcons(true);
    Play(1s);
    panel.Scroll().ScrollToElement(panel.GetQuestElement("qs_isle_4_11")->Object());
    Play(1s);
    panel.PointAtFirstQuest();
    Play(1s);
    Tap("Rows/q1_02/Pointer");
    Play(500ms);
    EXPECT_TRUE(IsUnfolded("q1_02"));
}

TEST_F(MainQuestTest, IdleBeginnerSeesQuestHintUntilTap) {
    Preferences::SetInt("passive_tut_show_time", 0);
    Preferences::SetInt("passive_tut_show_today", 4);
    StartGameAt({.level = 4, .quests = {"q2_10"}});
    Await("Rows/q2_11");
    PlayUntil([this] { return Exists("q2_11/Hint"); });
    EXPECT_EQ(Preferences::GetInt("passive_tut_show_today", 0), 1);
    Tap("Rows/q2_11");
    EXPECT_FALSE(Exists("q2_11/Hint"));
    Play(12s);
    EXPECT_FALSE(Exists("q2_11/Hint")) << "the hint pauses for five minutes";
}
}
