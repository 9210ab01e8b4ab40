// Animals: buying, feeding, collecting, wandering.
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/OnTheFarm.h"

class AnimalTest : public OnTheFarm<GameTest> {
protected:
    static Animal& Hen() { return *First<Animal>("a_02"); }
    // Restarts as a player who has not played the animal tutorial.
    void RestartUntaught() {
        std::erase(DataController::Data().tutorials, "tt5_1");
        PlayerPrefController::SkipTutorial = false;
        DataController::SaveData(true);
        Restart();
    }
};

TEST_F(AnimalTest, FirstEggIsInstantAndSecondTakesTimeAcrossRestart) {
    StartGameAt({.level = 5, .items = {{"m_10", 4}}});
    PlaceFromMenu("Animals", "a_02");
    EXPECT_TRUE(Exists("Top/Hungry"));
    for (int tap = 0; tap < 4; ++tap) TapThing(Hen());
    EXPECT_EQ(Owned("m_30"), 1);
    EXPECT_EQ(Owned("m_10"), 0);
    EXPECT_EQ(TextOf("Top/Growth"), "Hen");
    Restart();
    EXPECT_FALSE(Hen().CanHarvest());
    Away(20min);
    Await("Buttons/Build");
    Play(1.1s);
    TapThing(Hen());
    EXPECT_EQ(Owned("m_30"), 2);
    EXPECT_TRUE(Exists("Top/Hungry"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(AnimalTest, SecondHenCostsGemsOnPlacementAndThirdIsNotSold) {
    StartGameAt({.level = 5});
    Preferences::Delete("complete_daily_reward");
    DataWrapperItem::SetGem(20);
    PlaceFromMenu("Animals", "a_02");
    TakeFromMenu("Animals", "a_02");
    Answer("No");
    EXPECT_EQ(Owned("ss_001"), 20);
    PlaceFromMenu("Animals", "a_02");
    EXPECT_EQ(Owned("ss_001"), 5);
    EXPECT_EQ(DataController::Data().totalSpendGem, 15);
    Press("Buttons/Build");
    Press("Tabs/Animals");
    EXPECT_FALSE(Exists("Cards/a_02"));
    EXPECT_FALSE(Exists("Cards/a_04"));
}

TEST_F(AnimalTest, AnimalIsNotPlacedWhenGemsWereSpentMeanwhile) {
    StartGameAt({.level = 5});
    DataWrapperItem::SetGem(20);
    PlaceFromMenu("Animals", "a_02");
    TakeFromMenu("Animals", "a_02");
    DataWrapperItem::SetGem(14);
    Answer("Yes");
    EXPECT_EQ(Owned("ss_001"), 14);
    EXPECT_EQ(MapManager::Instance()->Registry().GetAllById<Animal>("a_02").size(), 1u);
    EXPECT_FALSE(Exists("MoveObjectUI"));
}

TEST_F(AnimalTest, GiftedDogIsPlacedForFree) {
    StartGameAt({.level = 3, .items = {{"a_04", 1}}});
    DataWrapperItem::SetGem(100);
    PlaceFromMenu("Animals", "a_04");
    EXPECT_TRUE(First<Animal>("a_04"));
    EXPECT_EQ(Owned("ss_001"), 100);
}

TEST_F(AnimalTest, GemsBuyFeedAndSkipWaitAndFullInventoryKeepsEgg) {
    StartGameAt({.level = 5, .quests = {"q2_09"}});
    DataWrapperItem::SetGem(20);
    PlaceFromMenu("Animals", "a_02");
    TapThing(Hen());
    Press("ResourceMissingMultiple/Panel/Buy");
    AwaitGone("ResourceMissingMultiple");
    EXPECT_FALSE(Hen().CanHarvest());
    const int gems = Owned("ss_001");
    TapThing(Hen());
    Press("Growth/Clock/Finish");
    EXPECT_EQ(Owned("ss_001"), gems - 4);
    DataWrapperItem::AddItem("m_21", DataWrapperInfo::MaxInventory());
    TapThing(Hen());
    EXPECT_EQ(TextOf("Notify"), Strings::Get("Max storage"));
    EXPECT_TRUE(Hen().CanHarvest());
}

TEST_F(AnimalTest, DogFindsGemWhileInventoryIsFull) {
    StartGameAt({.level = 5, .items = {{"a_04", 1}, {"t_10", 1}}});
    PlaceFromMenu("Animals", "a_04");
    Animal& dog = *First<Animal>("a_04");
    TapThing(dog);
    dog.ForceComplete();
    DataWrapperItem::AddItem("m_21", DataWrapperInfo::MaxInventory());
    const int gems = Owned("ss_001");
    Play(1.1s);
    TapThing(dog);
    EXPECT_EQ(Owned("ss_001"), gems + 1);
    EXPECT_EQ(DataController::Data().totalEarnGem, 1);
}

TEST_F(AnimalTest, AnimalWandersOnlyWithinItsPen) {
    StartGameAt({.level = 5});
    PlaceFromMenu("Animals", "a_02");
    std::unordered_set<Vector2Int> visited;
    for (int i = 0; i < 50; ++i) {
        Play(0.5s);
        visited.insert(GridBuildSystem::WorldToCell(FindByName("a_02/Middle/Avatar/Figure")->Position().XY()));
    }
    EXPECT_GT(visited.size(), 1u);
    EXPECT_THAT(visited, testing::IsSubsetOf(Hen().Area().AllPositionsWithin()));
}

TEST_F(AnimalTest, HenQuestStartsTutorialThatPlacesHen) {
    StartGameAt({.level = 5, .quests = {"q4_03"}});
    RestartUntaught();
    for (const std::string step : {"Menu", "Kind", "Hen"}) {
        Await(step + "/Content/Spot");
        Play(300ms);
        Tap(step + "/Content/Spot");
    }
    Answer("Yes");
    Restart();
    EXPECT_TRUE(First<Animal>("a_02"));
    EXPECT_THAT(DataController::Data().tutorials, testing::Contains("tt5_1"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(AnimalTest, PlacingAnimalWithoutTutorialCompletesTutorial) {
    StartGameAt({.level = 5});
    std::erase(DataController::Data().tutorials, "tt5_1");
    TakeFromMenu("Animals", "a_02");
    Answer("No");
    EXPECT_THAT(DataController::Data().tutorials, testing::Not(testing::Contains("tt5_1")));
    PlaceFromMenu("Animals", "a_02");
    EXPECT_THAT(DataController::Data().tutorials, testing::Contains("tt5_1"));
}
