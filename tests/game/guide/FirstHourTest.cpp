// A simulated new player gets from the first dialog to the second island, guided only by what the game shows.
#include "game/core/Constants.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/SceneRoles.h"
#include "runtime/base/Worker.h"
#include "tests/game/guide/NewcomerTest.h"
#include "tests/support/Placed.h"

namespace {
class FirstHourTest : public NewcomerTest {
protected:
    static bool IsOnSecondIsland() { return SceneController::Instance().ActiveSceneName() == "MAP_2"; }
    static int Spent(std::string_view id) {
        return DataWrapperQuest::GetAchievement(Constants::HOME_ISLAND, AchievementType::ReceiveItem, id)->count -
               DataWrapperItem::GetItem(id);
    }

    void PlayBrokenOffAtEveryStep(const std::function<void()>& breakOff) {
        StartGame();
        std::set<std::string> brokenAt{""};
        while (true) {
            PlayOn([&] { return IsOnSecondIsland() || brokenAt.insert(TutorialStepShown()).second; }, 20min);
            if (IsOnSecondIsland()) break;
            breakOff();
        }
        EXPECT_THAT(brokenAt, testing::IsSupersetOf({"Choose", "Confirm", "Rest", "Unfold", "Search", "Beyond", "Mend", "Site"}));
    }

    void ExpectAllPaidOnce() {
        const GameData& player = DataController::Data();
        EXPECT_THAT(player.tutorials, testing::IsSupersetOf({"tt1_0", "tt1_1_2", "tt2_9", "tt2_11"}));
        EXPECT_EQ(std::set(player.questsCompleted.begin(), player.questsCompleted.end()).size(), player.questsCompleted.size());
        EXPECT_EQ(Spent("m_20"), 4 + 5) << "4 for the house and 5 for the bridge";
        EXPECT_EQ(Spent("m_23"), 2 + 2) << "2 each for the grill and the kiln";
        EXPECT_EQ(Owned("ss_001"), 2 * (player.level - 1) + 2) << "2 gems for each level, and 2 for the supplies";
        EXPECT_THAT(errors, testing::IsEmpty());
    }
};
}

TEST_F(FirstHourTest, NewPlayerReachesSecondIslandWithoutWaitingForEnergy) {
    StartGame();
    PlayOn(IsOnSecondIsland, 20min);
    ExpectAllPaidOnce();
    EXPECT_FALSE(DataWrapperTutorialDialog::HasDialogPlayed("d_energy"));
}

TEST_F(FirstHourTest, DoubleTapsInSpanishStillReachSecondIsland) {
    Strings::Select("es");
    tapsTwice = true;
    StartGame();
    PlayOn(IsOnSecondIsland, 20min);
    ExpectAllPaidOnce();
    EXPECT_EQ(Strings::CurrentLanguage(), "es");
}

TEST_F(FirstHourTest, RestartAtEveryTutorialStepStillReachesSecondIsland) {
    PlayBrokenOffAtEveryStep([this] { Restart(); });
    ExpectAllPaidOnce();
}

TEST_F(FirstHourTest, PauseAtEveryTutorialStepStillReachesSecondIsland) {
    PlayBrokenOffAtEveryStep([this] { Away(6h); });
    ExpectAllPaidOnce();
}

TEST_F(FirstHourTest, KillAtEveryTutorialStepStillReachesSecondIsland) {
    PlayBrokenOffAtEveryStep([this] {
        Worker::Finish();
        Kill();
        Strings::Select("en");
        StartGame();
    });
    ExpectAllPaidOnce();
}

TEST_F(FirstHourTest, EmptyInventoryAtEveryQuestStillReachesSecondIsland) {
    StartGame();
    for (std::size_t done = 0;; done = DataController::Data().questsCompleted.size()) {
        PlayOn([&] { return IsOnSecondIsland() || DataController::Data().questsCompleted.size() > done; }, 10min);
        if (IsOnSecondIsland()) break;
        for (const std::string_view id : {"ss_000", "m_20", "m_21", "m_22", "m_23"}) DataWrapperItem::RemoveItem(id, Owned(id));
    }
    EXPECT_THAT(DataController::Data().tutorials, testing::IsSupersetOf({"tt2_9", "tt2_11", "tt_energy"}));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(FirstHourTest, BuildingAheadOfQuestsDoesNotBlockStory) {
    StartGameAt({.level = 2, .quests = {"q2_03"}, .buildings = {{"b_04", 1}}, .bridges = {"br_1_1"}});
    DataController::Data().tutorials = {"tt1_0", "tt1_1_2"};
    PlayerPrefController::SkipTutorial = false;
    PlayOn([] { return DataWrapperQuest::IsQuestCompleted("q2_14"); }, 10min);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(FirstHourTest, SaveFromBeforeTutorialsContinues) {
    StartGameAt({.level = 2, .quests = {"q2_04"}});
    DataController::Data().tutorials = {"tt1_1_2"};
    DataController::SaveData(true);
    PlayerPrefController::SkipTutorial = false;
    Restart();
    PlayOn([] { return DataWrapperQuest::IsQuestCompleted("q2_09"); }, 8min);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed("tt2_9"));
    EXPECT_FALSE(DataWrapperTutorialDialog::HasTutorialPlayed("tt1_0"));
}

TEST_F(FirstHourTest, EnergyTutorialPaysOnceWhenEnergyRunsOut) {
    tapsTwice = true;
    StartGameAt({.level = 2, .quests = {"q1_04"}, .items = {{"ss_000", 0}}});
    std::erase(DataController::Data().tutorials, "tt_energy");
    PlayerPrefController::SkipTutorial = false;
    PlayOn([] { return DataWrapperTutorialDialog::HasTutorialPlayed("tt_energy"); }, 1min);
    EXPECT_FALSE(RunningTutorial::Any());
    EXPECT_EQ(Owned("ss_000"), 15);
    Play(3s);
    EXPECT_FALSE(IsBuildMenuShowing()) << "the build menu closes after the tutorial";
    OpenEnergyOffers();
    Await("FlashSale/Panel/Buy");
}

TEST_F(FirstHourTest, LaterTutorialsStartOneAfterAnother) {
    tapsTwice = true;
    StartGameAt(WithPlaced("b_17", {.level = 10, .quests = {"q10_03"}}));
    for (const char* lesson : {"tt_sickle", "tt_salvage"}) std::erase(DataController::Data().tutorials, lesson);
    PlayerPrefController::SkipTutorial = false;
    Restart();
    PlayOn([] { return DataWrapperQuest::IsQuestCompleted("q10_04") && DataWrapperTutorialDialog::HasTutorialPlayed("tt_sickle"); }, 1min);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed("tt_salvage"));
    EXPECT_EQ(Owned("m_24"), 1);
    EXPECT_THAT(errors, testing::IsEmpty());
}
