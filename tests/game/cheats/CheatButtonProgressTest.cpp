#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Contains.h"
#include "game/quests/main/QuestListener.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/Travel.h"
#include "tests/game/cheats/CheatTest.h"

namespace {
class CheatButtonProgressTest : public CheatTest {
protected:
    void Sail(int island) {
        Travel::GoToMap(island);
        PlayUntilScene("MAP_" + std::to_string(island));
        ReadAllDialogs();
    }
    void JumpTo(int level) {
        SetByCheat("Story", "Level", std::to_string(level), "Jump");
        AwaitGone("CheatPanel");
    }
    static void ExpectDoneJustBelow(int level) {
        EXPECT_EQ(DataWrapperInfo::Level(), level);
        for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
            EXPECT_EQ(DataWrapperQuest::IsQuestCompleted(quest->id), quest->unlockLevel < level) << quest->id;
    }
    bool HasFile(const std::string& name) const { return std::filesystem::exists(Files::DataFolder() / name); }
};
}

TEST_F(CheatButtonProgressTest, JumpAheadCompletesEarlierQuestsAndUnlocksHelpers) {
    Begin({.level = 2, .changeSave = [](GameData& data) { data.exp = 5; }});
    const int gems = Owned("ss_001");
    JumpTo(19);
    ExpectDoneJustBelow(19);
    EXPECT_EQ(DataWrapperInfo::Exp(), 0);
    using enum CharacterName;
    for (const CharacterName helper : {Sandra, Grayson, August, Zach, Edwin, Nylah})
        EXPECT_EQ(DataWrapperCharacter::IsCharacterUnlocked(helper), helper != Edwin && helper != Nylah) << int(helper);
    EXPECT_EQ(Owned("ss_001"), gems);
    Restart();
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("q_2_12"));
    EXPECT_EQ(DataWrapperInfo::Level(), 19);
}

TEST_F(CheatButtonProgressTest, JumpBackReopensFirstQuestWithWorkingProgress) {
    Begin({.level = 1, .changeSave = [](GameData& data) { data.dialogs.push_back("of_no_quest"); }});
    const Record<QuestState> before = DataWrapperQuest::GetAllActiveQuests().front();
    JumpTo(1);
    ExpectDoneJustBelow(1);
    EXPECT_THAT(DataController::Data().dialogs, testing::Contains("of_no_quest"));
    EXPECT_TRUE(QuestPanel::Instance()->GetQuestElement(before->id));
    EXPECT_EQ(&*QuestListener::Find(before->id)->Progress(), &*DataWrapperQuest::GetQuestState(before->id));
    ReadAllDialogs();
    JumpTo(6);
    ReadAllDialogs();
    JumpTo(3);
    ExpectDoneJustBelow(3);
}

TEST_F(CheatButtonProgressTest, QuestsCompletedByJumpAreNotListedOnTheirIsland) {
    Begin({.level = 4, .quests = {"q3_03"}});
    Sail(2);
    const std::string waiting = DataWrapperQuest::GetAllActiveQuests().front()->id;
    Sail(1);
    JumpTo(9);
    ReadAllDialogs();
    Sail(2);
    EXPECT_FALSE(QuestPanel::Instance()->GetQuestElement(waiting));
}

TEST_F(CheatButtonProgressTest, ResetIslandStartsOverWithoutOldFiles) {
    Begin({.level = 6, .quests = {"q_2_12"}});
    Sail(2);
    DataWrapperQuest::GetAchievement(AchievementType::MiningResource, "mark")->count = 7;
    DataController::SaveData(true);
    SetByCheat("Story", "Island", "2", "Forget");
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("q_2_12")) << "the island on which the player is cannot be reset";
    CloseCheats();
    Sail(1);
    Files::Write(Files::DataFolder() / "notes on MAP_2.dat", "mine");
    SetByCheat("Story", "Island", "two", "Forget");
    EXPECT_TRUE(HasFile("MAP_2.dat"));
    SetByCheat("Story", "Island", "2", "Forget");
    EXPECT_FALSE(HasFile("MAP_2.dat"));
    EXPECT_TRUE(HasFile("MAP_1.dat") && HasFile("notes on MAP_2.dat"));
    EXPECT_FALSE(DataWrapperQuest::IsQuestCompleted("q_2_12") || DataWrapperQuest::GetSideQuestByMap(2));
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("q3_03"));

    CloseCheats();
    Travel::GoToMap(2);
    PlayUntil([&] { return HasFile("MAP_2.dat"); });
    EXPECT_FALSE(HasFile("MAP_2.dat.old")) << "the old version could replace a damaged file";
    PlayUntilScene("MAP_2");
    EXPECT_EQ(DataWrapperQuest::GetAchievement(AchievementType::MiningResource, "mark")->count, 0);
    EXPECT_THAT(DataWrapperQuest::GetAllActiveQuests(), testing::Not(testing::IsEmpty()));
}

TEST_F(CheatButtonProgressTest, HomeCanBeResetFromAnotherIsland) {
    Begin({.level = 6, .quests = {"q3_03"}, .buildings = {{"b_07", 1}}});
    Sail(2);
    SetByCheat("Story", "Island", "1", "Forget");
    EXPECT_FALSE(HasFile("MAP_1.dat") || DataWrapperQuest::IsQuestCompleted("q3_03"));
    EXPECT_THAT(DataWrapperMap::GetMapById(1)->buildingStates, testing::IsEmpty());
    CloseCheats();
    Sail(1);
    Restart();
    EXPECT_EQ(DataWrapperInfo::Level(), 6);
}
