// From Peter's welcome to the second island, by what the game shows and with nothing given.
#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "tests/game/guide/Newcomer.h"

namespace {
class FirstHourTest : public Newcomer {
protected:
    static bool IsOnSecondIsland() { return SceneController::Instance().ActiveSceneName() == "MAP_2"; }
    static int Spent(std::string_view id) {
        return DataWrapperQuest::GetAchievement(Constants::HOME_ISLAND, AchievementType::ReceiveItem, id)->count -
               DataWrapperItem::GetItem(id);
    }

    void ExpectAllPaidOnce() {
        const GameData& player = DataController::Data();
        EXPECT_THAT(player.tutorials, testing::IsSupersetOf({"tt1_0", "tt1_1_2", "tt2_9", "tt2_11"}));
        EXPECT_EQ(std::set(player.questsCompleted.begin(), player.questsCompleted.end()).size(), player.questsCompleted.size());
        EXPECT_EQ(Spent("m_20"), 4 + 5) << "the house and the bridge";
        EXPECT_EQ(Spent("m_23"), 2 + 2) << "the griller and the kiln";
        EXPECT_EQ(Owned("ss_001"), 2 * (player.level - 1)) << "two gems a level";
        EXPECT_THAT(errors, testing::IsEmpty());
    }
};
}

TEST_F(FirstHourTest, ANewcomerReachesTheSecondIslandWithoutWaitingForEnergy) {
    StartGame();
    PlayOn(IsOnSecondIsland, 20min);
    ExpectAllPaidOnce();
    EXPECT_FALSE(DataWrapperTutorialDialog::HasDialogPlayed("d_energy"));
}

TEST_F(FirstHourTest, AlsoWhoTapsEverythingTwice) {
    tapsTwice = true;
    StartGame();
    PlayOn(IsOnSecondIsland, 20min);
    ExpectAllPaidOnce();
}

TEST_F(FirstHourTest, AlsoWhoClosesTheGameAtEveryStepOfEveryTutorial) {
    StartGame();
    std::set<std::string> closedAt{""};
    while (true) {
        PlayOn([&] { return IsOnSecondIsland() || closedAt.insert(TutorialStepShown()).second; }, 20min);
        if (IsOnSecondIsland()) break;
        Restart();
    }
    EXPECT_THAT(closedAt, testing::IsSupersetOf({"Choose", "Confirm", "Rest", "Unfold", "Search", "Beyond", "Mend", "Site"}));
    ExpectAllPaidOnce();
}

TEST_F(FirstHourTest, ASaveFromBeforeTheTutorialsGoesOn) {
    StartGameAt({.level = 2, .quests = {"q2_04"}});
    DataController::Data().tutorials = {"tt1_1_2"};
    DataController::SaveData(true);
    PlayerPrefController::SkipTutorial = false;
    Restart();
    PlayOn([] { return DataWrapperQuest::IsQuestCompleted("q2_09"); }, 8min);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed("tt2_9"));
    EXPECT_FALSE(DataWrapperTutorialDialog::HasTutorialPlayed("tt1_0"));
}

TEST_F(FirstHourTest, WhoHasSpentAllEnergyIsTaughtAndTreatedOnce) {
    tapsTwice = true;
    StartGameAt({.level = 2, .quests = {"q1_04"}, .items = {{"ss_000", 0}}});
    std::erase(DataController::Data().tutorials, "tt_energy");
    PlayerPrefController::SkipTutorial = false;
    PlayOn([] { return DataWrapperTutorialDialog::HasTutorialPlayed("tt_energy"); }, 1min);
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_EQ(Owned("ss_000"), 15);
}
