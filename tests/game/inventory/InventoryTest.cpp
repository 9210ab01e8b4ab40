// The inventory: browsing, exchanging materials for experience, opening boxes.
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/GameTest.h"

class InventoryTest : public GameTest {
protected:
    void OpenWith(std::vector<CountObject> items, int level = 6) {
        StartGameAt({.level = level, .items = std::move(items)});
        Open();
    }
    void Open() {
        Tap("Buttons/Storage");
        Play(0.5s);
    }
    void UseBox(const std::string& id) {
        Tap("Tabs/Special");
        Tap("SpecialPage/Content/" + id);
        Tap("Info/Use");
        Play(0.5s);
    }
};

TEST_F(InventoryTest, TapExchangesOneItemAndHoldingExchangesMany) {
    OpenWith({{"m_21", 9}});
    const int each = ConfigWrapperItem::GetMaterialData("m_21")->toExp;
    Tap("MaterialPage/Content/m_21");
    const std::pair<std::chrono::milliseconds, int> holds[] = {{0ms, 8}, {730ms, 7}, {1250ms, 2}, {3000ms, 0}, {0ms, 0}};
    for (const auto& [time, left] : holds) {
        Hold("Info/Exchange", time);
        EXPECT_EQ(Owned("m_21"), left);
        EXPECT_EQ(DataWrapperInfo::Exp(), (9 - left) * each);
        EXPECT_EQ(TextOf("MaterialPage/Content/m_21"), std::to_string(left));
    }
    Restart();
    EXPECT_EQ(DataWrapperInfo::Exp(), 9 * each);
}

TEST_F(InventoryTest, SlidingOffButtonExchangesNothing) {
    OpenWith({{"m_21", 9}});
    Tap("MaterialPage/Content/m_21");
    Drag("Info/Exchange", "Info/Name");
    Play(2s);
    EXPECT_EQ(Owned("m_21"), 9);
    Tap("InventoryUI/Panel/Load");
    EXPECT_FALSE(Exists("Panel/Info"));
}

TEST_F(InventoryTest, ItemsAboveLevelAreLockedOrHiddenAndFoodIsNotListed) {
    OpenWith({{"m_23", 4}}, 1);
    EXPECT_FALSE(Exists("Tabs/Island"));
    Tap("MaterialPage/Content/m_23");
    EXPECT_EQ(TextOf("Info/Lock"), "Opens at level " + std::to_string(ConfigWrapperItem::GetItemUnlockLevel("m_23")));
    Tap("Info/Exchange");
    EXPECT_EQ(Owned("m_23"), 4);
    Tap("Tabs/Tools");
    EXPECT_TRUE(Exists("ToolPage/Content/t_01"));
    EXPECT_FALSE(Exists("ToolPage/Content/t_10"));
    EXPECT_FALSE(Exists("ToolPage/Content/t_69"));
    Tap("Tabs/Special");
    EXPECT_FALSE(Exists("SpecialPage/Content/s_01"));
}

TEST_F(InventoryTest, OtherIslandHasItsOwnPage) {
    StartGameAt({.level = 6});
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    Open();
    Tap("Tabs/Island");
    EXPECT_TRUE(Exists("IslandPage/Content/m_41"));
    EXPECT_FALSE(Exists("IslandPage/Content/m_21"));
}

TEST_F(InventoryTest, PickBoxPaysChoiceOnceAndClosingCostsNothing) {
    OpenWith({{"pb_pick_1", 2}});
    UseBox("pb_pick_1");
    EXPECT_FALSE(Exists("PickBoxOpen/Panel/Pick"));
    Tap("PickBoxOpen/Panel/Close");
    Play(0.5s);
    EXPECT_EQ(Owned("pb_pick_1"), 2);

    UseBox("pb_pick_1");
    TapAt(ScreenPointOf(FindByName("Panel/Choices")->Child(1)));
    Tap("PickBoxOpen/Panel/Pick");
    Tap("PickBoxOpen/Panel/Pick");
    Play(0.5s);
    EXPECT_EQ(TextOf("SpecialPage/Content/pb_pick_1"), "1");
    Restart();
    EXPECT_EQ(Owned("pb_pick_1"), 1);
    EXPECT_EQ(Owned("m_21"), 12);
    EXPECT_EQ(Owned("m_22"), 12);
}

TEST_F(InventoryTest, OpenedRandomBoxIsPaidAfterRestart) {
    OpenWith({{"pb_random_1", 2}});
    const auto wealth = [this] { return Owned("ss_000") + Owned("m_23") + Owned("ss_001"); };
    const int before = wealth();
    UseBox("pb_random_1");
    EXPECT_EQ(Owned("pb_random_1"), 1);
    EXPECT_EQ(wealth(), before);
    Restart();
    Play(0.1s);
    EXPECT_THAT(wealth() - before, testing::AnyOf(25, 8, 5));
}

TEST_F(InventoryTest, NewBoxShowsBadgeUntilItsPageIsSeen) {
    StartGameAt({});
    DataWrapperItem::AddItem("pb_pick_1", 1);
    EXPECT_TRUE(Exists("Buttons/Storage/Badge"));
    Open();
    EXPECT_TRUE(Exists("Tabs/Special/Badge"));
    Tap("Tabs/Special");
    EXPECT_FALSE(Exists("Tabs/Special/Badge"));
    EXPECT_FALSE(Exists("Buttons/Storage/Badge"));
}
