// Main, side, daily and decor quests.
#include "game/save/quests/DataWrapperQuest.h"

#include "game/core/RemoteSettings.h"
#include "game/save/player/DataWrapperStorage.h"
#include "tests/data/DataTest.h"

namespace {
struct QuestTest : DataTest {
    static std::string Active() {
        std::string ids;
        for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) ids += quest->id + " ";
        return ids;
    }
};

TEST_F(QuestTest, FirstQuestsUnlockExactlyNextOnes) {
    EXPECT_EQ(Active(), "q1_01 ");
    DataWrapperQuest::CompleteQuest("q1_01");
    EXPECT_EQ(Active(), "q1_02 ");
    EXPECT_EQ(DataWrapperItem::Gem(), 5);
    DataWrapperQuest::CompleteQuest("q1_02");  // its experience reaches level 2
    EXPECT_EQ(Active(), "q1_03 ");
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_01")->count, 1);
    DataController::SaveData(true);
    Restart();
    EXPECT_EQ(Active(), "q1_03 ");
    EXPECT_EQ(DataWrapperQuest::GetAllCompleteQuest(), (std::vector<std::string>{"q1_01", "q1_02"}));
}

TEST_F(QuestTest, QuestIsRewardedOnceEvenIfRewardCompletesItAgain) {
    struct Eager : Referable, IMessageHandle {
        void HandleMessage(const Message&) override { DataWrapperQuest::CompleteQuest("q1_01"); }
    } eager;
    MessageManager::AddSubscriber(QenMessageType::OnReceiveItem, &eager);
    DataWrapperQuest::CompleteQuest("q1_01");
    DataWrapperQuest::CompleteQuest("q1_01");
    EXPECT_EQ(DataWrapperItem::Gem(), 5);
    EXPECT_EQ(DataWrapperInfo::Exp(), 4);
    EXPECT_THROW(DataWrapperQuest::CompleteQuest("q9_99"), GameError);
}

TEST_F(QuestTest, AutoQuestsFillInWhenNoOtherQuestIsLeft) {
    for (const char* id : {"q1_01", "q1_02", "q1_03"}) DataWrapperQuest::CompleteQuest(id);
    EXPECT_EQ(Active(), "q1_05 qa_01 ") << "the other quest only becomes available tomorrow";
    DataWrapperQuest::CompleteQuest("qa_01");
    EXPECT_EQ(Active(), "q1_05 qa_01 ") << "an auto quest is offered again";
    EXPECT_FALSE(DataWrapperQuest::IsQuestCompleted("qa_01"));
    DataWrapperQuest::CompleteQuest("q1_05");
    EXPECT_EQ(Active(), "qa_01 ") << "the quest for tomorrow does not add a second auto quest";
    DataController::Data().level = 3;
    DataWrapperQuest::CompleteQuest("qa_01");
    EXPECT_EQ(Active(), "") << "no auto quest exists for this level";
}

TEST_F(QuestTest, AutoQuestDoesNotRepeatWhileOthersExist) {
    DataController::Data().level = 4;
    for (const char* id : {"q1_01", "q1_02", "q1_03", "q1_05"}) DataWrapperQuest::CompleteQuest(id);
    for (int i = 0; i < 20; ++i) {
        const std::string errand = DataWrapperQuest::GetAllActiveQuests().at(0)->id;
        DataWrapperQuest::CompleteQuest(errand);
        EXPECT_EQ(Active(), errand == "qa_02" ? "qa_03 " : "qa_02 ");
    }
}

TEST_F(QuestTest, BuildingCounterStartsAtMinusOneAndCountersAreSaved) {
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, "b_10")->count, -1);
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, "b_01")->count, 0);
    ++DataWrapperQuest::GetAchievement(AchievementType::CompleteDailyQuest, "dq_33")->count;
    DataController::SaveData(true);
    Restart();
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::CompleteDailyQuest, "dq_33")->count, 1);
    EXPECT_EQ(DataWrapperInfo::CurrentMap().achievementDict.size(), 101u);
}

TEST_F(QuestTest, SideQuestsStartOnFirstLoadOfIslandAndAreKept) {
    EXPECT_FALSE(DataWrapperQuest::GetSideQuestByMap(3));
    DataController::LoadMapData(3);
    DataWrapperQuest::GetSideQuestElementState("sq3_02")->progress = 4;
    DataWrappers::Initialize(DataController::Data());
    EXPECT_EQ(DataWrapperQuest::GetSideQuestElementState("sq3_02")->progress, 4);
    DataWrapperQuest::InitSideQuest(3);
    DataWrapperQuest::LoadSideQuestsDict();
    EXPECT_EQ(DataWrapperQuest::GetSideQuestElementState("sq3_02")->progress, 0);
    EXPECT_EQ(DataController::Data().sideQuestStates.size(), 1u);
}

TEST_F(QuestTest, DailyQuestCompletionsAddUp) {
    for (int i = 0; i < 3; ++i) DataWrapperQuest::CompleteDailyQuest("dq_33");
    EXPECT_EQ(DataWrapperQuest::GetDailyQuestCompleteCount("dq_33"), 3);
    EXPECT_EQ(DataController::Data().dailyQuestCompleted.size(), 1u);
}

TEST_F(QuestTest, DecorQuestAdvancesThroughStepsToNextQuest) {
    DataWrapperQuest::InitDecorQuest();
    EXPECT_EQ(DataWrapperQuest::GetAllDecorQuest().size(), 1u);
    EXPECT_TRUE(DataWrapperQuest::IsBuildingUnlockByDecorQuest("b_131", 1, ""));
    EXPECT_FALSE(DataWrapperQuest::IsBuildingUnlockByDecorQuest("b_132", 1, ""));
    EXPECT_FALSE(DataWrapperQuest::IsBuildingUnlockByDecorQuest("b_132_blue", 1, "b_132"));
    EXPECT_TRUE(DataWrapperQuest::IsBuildingUnlockByDecorQuest("b_132", 2, ""));

    const auto quest = DataWrapperQuest::GetDecorQuestState("dc_1");
    DataWrapperQuest::CompleteDecorQuest("dc_1");
    EXPECT_EQ(quest->CurrentStepData().exp, 2);
    EXPECT_TRUE(DataWrapperQuest::SpawnNewQuest().empty());
    DataWrapperQuest::CompleteDecorQuest("dc_1");
    EXPECT_EQ(DataWrapperQuest::SpawnNewQuest().at(0)->id, "dc_2");
    EXPECT_TRUE(DataWrapperQuest::SpawnNewQuest().empty());
    for (int i = 0; i < 2; ++i) DataWrapperQuest::CompleteDecorQuest("dc_1");
    EXPECT_EQ(quest->currentStep, 4);
    EXPECT_TRUE(quest->IsCompleted());
    EXPECT_EQ(quest->CurrentStepData().exp, 3);
}
}
