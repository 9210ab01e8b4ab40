#include "game/save/island/DataWrapperTool.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/game/crafting/WorkshopTest.h"
#include "tests/support/Abroad.h"

using DiningTest = WorkshopTest;

TEST_F(DiningTest, ThreeDishesGiveEnergyBeyondMaximum) {
    StartGameAt({.level = 4, .items = {{"t_10", 2}, {"t_11", 1}}});
    const int energy = Owned("ss_000");
    EXPECT_TRUE(Exists("Dishes/Table/Dish3"));
    Visit("b_10");
    for (int i = 0; i < 3; ++i) DragCard("t_10");
    Tap("Cards/t_11");
    Tap("Cards/t_11");
    EXPECT_EQ(TextOf("Total/Amount"), "50");
    Tap("Queue/Eat");
    Tap("Queue/Eat");
    AwaitGone("EatingUI");
    EXPECT_FALSE(Exists("Dishes/Table/Dish"));
    Restart();
    EXPECT_EQ(Owned("ss_000"), energy + 50);
    EXPECT_GT(Owned("ss_000"), DataWrapperInfo::MaxEnergy());
    EXPECT_EQ(DataWrapperItem::FoodCount(), 0);
}

TEST_F(DiningTest, CardCountsDishesNotOnPlateAndClosingConsumesNone) {
    StartGameAt({.level = 2, .items = {{"t_10", 3}}});
    Visit("b_10");
    EXPECT_FALSE(Exists("Cards/t_11"));
    DragCard("t_10");
    DragCard("t_10");
    DataWrapperItem::AddItem("ss_001", 1);
    EXPECT_EQ(TextOf("Cards/t_10/Face/Picture/Count"), "x1");
    Tap("Slots/t_10[2]/Cancel");
    EXPECT_EQ(TextOf("Cards/t_10/Face/Picture/Count"), "x2");
    EXPECT_EQ(TextOf("Total/Amount"), "15");
    Leave("EatingUI");
    Visit("b_10");
    EXPECT_EQ(TextOf("Total/Amount"), "0");
    EXPECT_EQ(Owned("t_10"), 3);
}

TEST_F(DiningTest, DishAbovePlayerLevelCanBeEaten) {
    StartGameAt({.level = 4, .items = {{"t_12", 3}}});
    Visit("b_10");
    Tap("Cards/t_12");
    EXPECT_TRUE(Exists("Details/Energy"));
    EXPECT_FALSE(Exists("Details/Find")) << "the grill cannot cook this dish yet";
    DragCard("t_12");
    Tap("Queue/Eat");
    AwaitGone("EatingUI");
    EXPECT_EQ(DataWrapperItem::FoodCount(), 2);
}

TEST_F(DiningTest, BeginnerWithoutDishesSeesHintAboutGrill) {
    StartGameAt({.level = 1});
    Visit("b_10");
    EXPECT_EQ(TextOf("EatingUI/Panel/NothingYet"), Strings::Get("eat_nothing_yet"));
    EXPECT_FALSE(Exists("EatingUI/Panel/HowTo"));
}

using DiningAbroadTest = Abroad<DiningTest>;
TEST_F(DiningAbroadTest, DishOfLaterIslandIsCollectedDespiteFullTable) {
    StartOnIsland(4, {.level = 12, .items = {{"t_10", 99}, {"m_402", 4}, {"m_10", 2}}, .buildings = {{"b_401", 1}}});
    DataWrapperTool::ForceCompleteCraft(DataWrapperTool::CraftTool("t_402"));
    Crafts::AnnounceChange();
    Look("b_401");
    Press("b_401/Bubbles/Row/Bubble/Ready");
    EXPECT_EQ(Owned("t_402"), 1);
}
