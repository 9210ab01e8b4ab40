#include "game/save/island/DataWrapperResource.h"
#include "tests/support/GameTest.h"

namespace {
// Rocks cost two ferns and a piece of wood.
class SeveralCostsTest : public GameTest {
protected:
    SeveralCostsTest() {
        ChangeContent("texts/Map_1/Configs/ConfigResources.json", R"("id": "r_23",)",
                      R"("id": "r_23", "costs": [{"id": "m_20", "count": "2"}, {"id": "m_21", "count": "1"}],)");
        StartNewGame();
        PlayUntil([this] { return !Exists("Curtain"); });
        Tap(rockName);
        Play(500ms);
    }
    static constexpr std::string_view rockName = "r_23 at -5,-21";
};
}

TEST_F(SeveralCostsTest, CostsCanBePaidOneByOne) {
    ASSERT_TRUE(Exists("MultipleCostMineralUI"));
    EXPECT_TRUE(Exists("Row1/Buy"));
    EXPECT_FALSE(Exists("Row3"));
    Tap("Row1/Buy");
    EXPECT_FALSE(Exists("Row1/Paid")) << "the player has no gems to pay";
    Play(500ms);
    Tap("ShopPanel/Panel/Close");

    DataWrapperItem::AddItem("m_20", 3);
    DataWrapperItem::AddItem("m_21", 1);
    Play(1s);
    Tap(rockName);
    Play(500ms);
    Tap("Row1/Use");
    EXPECT_EQ(Owned("m_20"), 1);
    EXPECT_TRUE(Exists("Row1/Paid"));
    Tap("MultipleCostMineralUI/Panel/Close");
    Play(1s);

    Tap(rockName);  // the paid row stays paid
    Play(500ms);
    EXPECT_FALSE(Exists("Row1/Use"));
    Tap("Row2/Use");
    Play(15s);
    EXPECT_FALSE(Exists("MultipleCostMineralUI"));
    EXPECT_EQ(Owned("m_22"), 2);
    EXPECT_TRUE(DataWrapperResource::GetResourceState({-5, -21})->upgradeCompleted.empty());
}

using ManyCostsTest = GameTest;

TEST_F(ManyCostsTest, FifthCostMustBePaid) {
    const std::string fern = R"({"id": "m_20", "count": "1"}, )";
    ChangeContent("texts/Map_1/Configs/ConfigResources.json", R"("id": "r_23",)",
                  R"("id": "r_23", "costs": [)" + fern + fern + fern + fern + R"({"id": "m_21", "count": "1"}],)");
    StartGameAt({.items = {{"m_20", 4}, {"m_21", 1}}});
    Tap("r_23 at -5,-21");
    for (const char* button : {"Row1/Use", "Row2/Use", "Row3/Use", "Row4/Use"}) {
        Await(button);
        Tap(button);
    }
    Play(15s);
    EXPECT_TRUE(Exists("MultipleCostMineralUI"));
    EXPECT_EQ(Owned("m_22"), 0);
    Tap("Row5/Use");
    Play(15s);
    EXPECT_EQ(Owned("m_21"), 0);
    EXPECT_EQ(Owned("m_22"), 2);
}
