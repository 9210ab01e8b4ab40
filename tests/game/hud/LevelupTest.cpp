// Every new level has its own popup and is paid once.
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/hud/levelup/LevelUnlocks.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/base/Worker.h"
#include "runtime/drawing/Sprite.h"
#include "tests/support/GameTest.h"

class LevelupTest : public GameTest {
protected:
    void GainTwoLevels() {
        gems = Owned("ss_001");
        DataWrapperInfo::AddExp(40);
        DataWrapperInfo::AddExp(190);
    }
    void CloseLevel(std::string_view level) {
        Await("LevelupUI/Close");
        EXPECT_EQ(TextOf("LevelupUI/Panel/Head/Banner/Star"), level);
        Tap("LevelupUI/Close");
        Tap("LevelupUI/Close");
        Play(0.3s);
    }
    int GemsGained() const { return Owned("ss_001") - gems; }

    int gems = 0;
};

TEST_F(LevelupTest, TwoQuickLevelsAreShownInOrderAndPaidOnce) {
    StartGameAt({});
    GainTwoLevels();
    Play(0.9s);
    EXPECT_FALSE(Exists("LevelupUI"));  // the popup waits, so that the player sees what gave the experience
    Play(0.3s);
    TapAt({640, 360});  // a tap meant for the island must not close the popup
    EXPECT_EQ(GemsGained(), 0);
    EXPECT_EQ(FindByName("UIPlay")->Get<CanvasGroup>()->Alpha(), 0);
    CloseLevel("2");
    EXPECT_EQ(GemsGained(), 2);
    CloseLevel("3");
    EXPECT_FALSE(Exists("LevelupUI"));
    EXPECT_EQ(FindByName("UIPlay")->Get<CanvasGroup>()->Alpha(), 1);
    Restart();
    Play(1s);
    EXPECT_EQ(GemsGained(), 4);
    EXPECT_EQ(Owned("pb_random_1"), 1);
}

TEST_F(LevelupTest, LevelUpInInventoryReturnsToInventory) {
    StartGameAt({.items = {{"m_21", 1}}});
    DataWrapperInfo::AddExp(39);
    Tap("Buttons/Storage");
    Play(0.5s);
    Tap("MaterialPage/Content/m_21");
    Tap("Info/Exchange");
    Await("LevelupUI/Close");
    CloseLevel("2");
    EXPECT_TRUE(Exists("InventoryUI"));
    EXPECT_EQ(FindByName("UIPlay")->Get<CanvasGroup>()->Alpha(), 0);
    Tap("InventoryUI/Panel/Close");
    Play(0.5s);
    EXPECT_EQ(FindByName("UIPlay")->Get<CanvasGroup>()->Alpha(), 1);
}

TEST_F(LevelupTest, LevelsShownDuringKillArePaidAtNextStart) {
    StartGameAt({});
    GainTwoLevels();
    Play(6s);  // until the next regular save
    for (int start = 0; start < 2; ++start) {
        Worker::Finish();
        Kill();
        StartGame();
        Play(1s);
        EXPECT_EQ(DataWrapperInfo::Level(), 3);
        EXPECT_EQ(GemsGained(), 4);
    }
}

TEST_F(LevelupTest, ClosingAllPopupsPaysLevelAndShowsNextOne) {
    StartGameAt({});
    GainTwoLevels();
    Play(1.5s);
    UIHolder::Instance()->CloseAllPopups();
    Play(0.3s);
    CloseLevel("3");
    EXPECT_EQ(GemsGained(), 4);
}

TEST_F(LevelupTest, EveryLevelListsUniqueUnlocksWithPictures) {
    StartNewGame();
    EXPECT_EQ(FeaturesUnlockedAt(4).front(), (LevelUnlock{"b_01", 0, 2}));
    EXPECT_THAT(FeaturesUnlockedAt(3), testing::Contains(LevelUnlock{"IconMap_2"}));
    EXPECT_THAT(FeaturesUnlockedAt(15), testing::Contains(LevelUnlock{"br_1_5"}));
    EXPECT_THAT(FeaturesUnlockedAt(5), testing::Not(testing::Contains(LevelUnlock{"a_04"}))) << "the dog is a gift";
    for (int level = 2; level <= ConfigWrapperLevel::GetMaxLevel(); ++level) {
        const auto isNew = [](const LevelUnlock& unlock) { return unlock.id != "b_01"; };
        EXPECT_TRUE(std::ranges::any_of(FeaturesUnlockedAt(level), isNew) || !ItemsUnlockedAt(level).empty())
            << "level " << level << " unlocks nothing but plots";
        EXPECT_LE(std::ranges::count_if(ItemsUnlockedAt(level), [](const LevelUnlock& item) { return item.id.starts_with("t_lh"); }), 1);
        std::set<std::string> ids;
        for (const LevelUnlock& unlock : FeaturesUnlockedAt(level)) {
            EXPECT_TRUE(ids.insert(unlock.id).second) << unlock.id;
            const bool hasLevel = unlock.level > 0 || unlock.id == "b_01";
            EXPECT_TRUE(Sprite::Find("Icons/" + unlock.id + (hasLevel ? "x" + std::to_string(unlock.level) : "") + ".png")) << unlock.id;
        }
    }
}
