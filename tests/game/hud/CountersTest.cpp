// The counters at the top of the HUD: what they show, and when.
#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "tests/support/GameTest.h"

namespace {
class CountersTest : public GameTest {
protected:
    CountersTest() {
        StartNewGame();
        Play(1s);
    }
    static void TellChange() { MessageManager::SendMessage({QenMessageType::OnDataChange}); }
    void FillStoreTo(int load) {
        DataWrapperItem::AddItem("m_22", load - DataWrapperItem::InventoryCount());
        TellChange();
        Play(5s);
    }
};
}

TEST_F(CountersTest, CounterRisesAfterOneSecondAndDropsImmediately) {
    DataWrapperItem::SetGem(10);
    MessageManager::SendMessage({QenMessageType::OnDataChange, true});
    EXPECT_EQ(TextOf("Gems/Text"), "10");

    DataWrapperItem::SetGem(20);
    TellChange();
    Play(900ms);
    EXPECT_EQ(TextOf("Gems/Text"), "10");
    Play(600ms);
    EXPECT_GT(std::stoi(TextOf("Gems/Text")), 10);
    EXPECT_LT(std::stoi(TextOf("Gems/Text")), 20);
    Play(600ms);
    EXPECT_EQ(TextOf("Gems/Text"), "20");

    DataWrapperItem::SetGem(3);
    TellChange();
    EXPECT_EQ(TextOf("Gems/Text"), "3");
}

TEST_F(CountersTest, LevelNumberChangesAfterBarHasFilled) {
    DataWrapperInfo::AddExp(45);
    ASSERT_EQ(DataWrapperInfo::Level(), 2);
    Play(3900ms);
    EXPECT_EQ(TextOf("Level/Icon/Number"), "1");
    Play(200ms);
    EXPECT_EQ(TextOf("Level/Icon/Number"), "2");
    Play(1s);
    EXPECT_EQ(TextOf("Level/Text"), "5/190");
}

TEST_F(CountersTest, InventoryCounterWarnsFromEightyPercent) {
    const int most = DataWrapperInfo::MaxInventory();
    FillStoreTo(most * 4 / 5 - 1);
    EXPECT_EQ(TextOf("Storage/Text"), std::to_string(most * 4 / 5 - 1) + "/" + std::to_string(most));
    EXPECT_FALSE(Exists("Storage/Bar"));
    FillStoreTo(most * 4 / 5);
    EXPECT_THAT(TextOf("Storage/Text"), testing::StartsWith("<color="));
    EXPECT_TRUE(Exists("Storage/Bar"));
}

TEST_F(CountersTest, CounterTakesFourSecondsForFiftyEnergy) {
    DataWrapperItem::AddItem("ss_000", 50);
    const std::string all = std::to_string(Owned("ss_000")) + "/" + std::to_string(DataWrapperInfo::MaxEnergy());
    Play(3800ms);
    EXPECT_NE(TextOf("Top/Energy/Text"), all);
    Play(300ms);
    EXPECT_EQ(TextOf("Top/Energy/Text"), all);
}
