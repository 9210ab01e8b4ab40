#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/ui/CanvasGroup.h"
#include "tests/support/OnTheFarm.h"

namespace {
using enum QenMessageType;
using Ids = std::vector<std::string>;
const Ids firstSet = {"dq_02", "dq_03", "dq_04", "dq_05", "dq_06"};

struct DailyQuestTest : OnTheFarm<GameTest> {
    void TearDown() override { EXPECT_THAT(errors, testing::IsEmpty()); }

    void StartUnlocked(int level = 5) { StartGameAt({.level = level, .quests = {"q5_07"}}); }
    void OpenPanel() {
        Await("LowerStrip/DailyQuests");
        Tap("LowerStrip/DailyQuests");
        Play(600ms);
    }
    void PassMidnight() {
        const std::int64_t now = TimeManager::UnixTimeNow();
        *TimeManager::alterTime += Utils::GetNextDayUnixTime(now) - now;
        Play(1100ms);
    }
    static Ids Set() {
        Ids ids;
        for (const auto& quest : DataWrapperQuest::GetActiveDailyQuests()) ids.push_back(quest->id);
        return ids;
    }
    static int ProgressOf(std::string_view id) { return DailyQuestController::GetDailyQuestProgress(id)->progress; }
    static int TargetOf(std::string_view id) { return DailyQuestController::Get().GetDailyQuestKind(id)->GetRequirementCount(); }
    static void FulfilFirstSet() {
        for (int i = 0; i < 15; ++i) MessageManager::SendMessage({OnMiningResource, "r_20", Vector2Int{7, 7}});
        MessageManager::SendMessage({OnReceiveItem, "m_21", 20});
        MessageManager::SendMessage({OnStartCrafting, "t_10", 3});
        MessageManager::SendMessage({OnConsumeItem, "ss_000", 60});
    }
};

TEST_F(DailyQuestTest, QuestUnlocksDailyQuestsAndPanelOpensItselfOnce) {
    StartGameAt({.level = 5, .quests = {"q5_02"}});
    EXPECT_FALSE(Exists("LowerStrip/DailyQuests"));
    EXPECT_EQ(Set(), Ids{});
    QuestPanel::Instance()->ForceCompleteQuest("q5_07");
    EXPECT_TRUE(Exists("LowerStrip/DailyQuests"));
    EXPECT_EQ(Set(), firstSet);

    MessageManager::SendMessage({OnReceiveItem, "m_21", 20});
    Await("dq_03/Claim");
    Play(500ms);
    Tap("Today/Box");
    Await("DailyQuestPanel/Panel/GiftInfo");
    Tap("DailyQuestPanel/Panel/Close");  // the gift info does not cover the close button
    MessageManager::SendMessage({OnConsumeItem, "ss_000", 60});
    Play(2s);
    EXPECT_FALSE(Exists("DailyQuestPanel"));
    EXPECT_EQ(TextOf("DailyQuests/Badge"), "2");
}

TEST_F(DailyQuestTest, FiveClaimsPayOnceEachAndOpenOneBox) {
    StartUnlocked();
    DailyQuestPanel::hasBeenShown = true;
    DataWrapperItem::SetItem("ss_000", 500);  // above the maximum, where none regenerates
    FulfilFirstSet();
    EXPECT_EQ(ProgressOf("dq_02"), 15);
    OpenPanel();
    for (const std::string& id : firstSet) {
        Tap(id + "/Claim");
        FindByName("Content/" + id)->Get<DailyQuestElement>()->OnClickClaim();
        Play(100ms);
    }
    EXPECT_EQ(Owned("ss_000"), 500 + 6 + 6 + 8 + 10 + 5);
    EXPECT_TRUE(Exists("PopupGift"));

    Restart();
    OpenPanel();
    EXPECT_EQ(Owned("t_02"), 2);
    EXPECT_EQ(TextOf("Today/Progress"), "5/5");
    EXPECT_TRUE(Exists("Box/Opened"));
    EXPECT_FALSE(Exists("PopupGift"));
    EXPECT_EQ(Set(), firstSet);
}

TEST_F(DailyQuestTest, MidnightReplacesSetOnceInOpenPanel) {
    StartUnlocked();
    OpenPanel();
    DailyQuestPanel::Instance()->Test();
    FulfilFirstSet();
    Preferences::SetInt("ads_watched_today", 3);
    PassMidnight();
    EXPECT_EQ(Preferences::GetInt("ads_watched_yesterday"), 3) << "a second reset would have set it to 0";
    EXPECT_EQ(Set().size(), 5u);
    EXPECT_EQ(FindByName("DailyQuestPanel")->GetAllInChildren<DailyQuestElement>().size(), 5u) << "no rows of yesterday are left";
    EXPECT_FALSE(Exists("DailyQuests/Badge"));
    EXPECT_THAT(TextOf("Today/Time"), testing::AnyOf(testing::StartsWith("23:59:5"), "24:00:00"));
}

TEST_F(DailyQuestTest, OutdatedOrInvalidSetIsReplacedAtStart) {
    StartUnlocked();
    for (const auto spoil : {+[](DailyQuestState& state) { state.timeStampInit -= 24 * 3600; },
                             +[](DailyQuestState& state) { state.activeQuests.back()->id = "dq_gone"; }}) {
        DataWrapperQuest::GetActiveDailyQuests().front()->progress = 1;
        spoil(DataWrapperQuest::GetDailyQuestState());
        DataController::SaveData(true);
        Restart();
        ASSERT_EQ(Set().size(), 5u);
        EXPECT_EQ(ProgressOf(Set().front()), 0);
    }
}

TEST_F(DailyQuestTest, GoClosesPanelAndVideoQuestOpensVideoLadder) {
    ChangeContent("texts/Config/ConfigDailyQuests.json", R"(["dq_02", "dq_03",)", R"(["dq_02", "dq_10",)");
    StartUnlocked(12);
    OpenPanel();
    Tap("dq_02/Go");
    Play(500ms);
    EXPECT_FALSE(Exists("DailyQuestPanel"));
    OpenPanel();
    Tap("dq_10/Go");
    EXPECT_TRUE(Exists("AdsRelaxPanel"));
}

// Only the newest pointing hand is visible. The hint at the first plot appears later, but must not hide this one.
TEST_F(DailyQuestTest, GoPointsAtQuestListDespiteHintAtPlot) {
    ChangeContent("texts/Config/ConfigDailyQuests.json", R"(["dq_02",)", R"(["dq_09",)");
    StartUnlocked();
    PutUpPlots(1);
    OpenPanel();
    Tap("dq_09/Go");
    Play(1s);
    ASSERT_TRUE(Exists("b_01/Middle/Hint"));
    EXPECT_GT(QuestPanel::Instance()->FirstElement()->Object().Find("Pointer/Hand")->Get<CanvasGroup>()->Alpha(), 0.5f);
}

TEST_F(DailyQuestTest, OtherGroupsFillInForEmptyOnes) {
    ChangeContent("texts/DailyQuestKinds.json", R"("id": "dq_02",)", R"("id": "dq_02", "unlockLevel": 30,)");
    StartUnlocked(3);
    for (int day = 0; day < 10; ++day) {
        PassMidnight();
        EXPECT_EQ(Set().size(), 5u);
        EXPECT_THAT(Set(), testing::Each(testing::Not(testing::AnyOf("dq_01", "dq_02", "dq_08", "dq_10", "dq_15"))));
    }
}

TEST_F(DailyQuestTest, TargetsUseLevelAtDayStartAndDoubleForEarlierBuyers) {
    StartUnlocked(10);
    DataController::Data().level = 20;
    EXPECT_EQ(TargetOf("dq_07"), 1120);
    DataWrapperIAP::BuyIAP("gems_1");
    PlayerPrefController::FirstIAPTimestamp = TimeManager::UnixTimeNow();
    EXPECT_EQ(TargetOf("dq_05"), 60);
    PassMidnight();
    EXPECT_EQ(TargetOf("dq_07"), 1427);
    EXPECT_EQ(TargetOf("dq_05"), 120);
    EXPECT_EQ(TargetOf("dq_02"), 15);
}
}
