#include "debug/playthrough/Reader.h"

#include "game/rewards/RewardPanel.h"
#include "game/story/DialogController.h"
#include "tests/support/GameTest.h"

using ReaderTest = GameTest;

TEST_F(ReaderTest, ReadsDialogsAndPopupsToEndAndReportsThemInOrder) {
    StartGameAt({.level = 14});
    Reader player;
    AwaitThat(&Reader::IsIslandFree, "the island to be free of popups");
    EXPECT_FALSE(player.ReadOn());

    DialogController::Instance()->Show("d_bell");
    for (const std::string material : {"m_21", "m_22"}) RewardPanel::Show({{{material, 1}}, "test"}, [] {});
    for (int frame = 0; frame < 60 * 60 && !(frame > 60 && Reader::IsIslandFree()); ++frame) {
        Step();
        if (frame % 60 == 59) player.ReadOn();
        else player.Watch();
    }
    EXPECT_EQ(player.Story(), "d_bell 2, RewardPanel 'For you!' 1, RewardPanel 'For you!' 1");
    EXPECT_EQ(player.Taps(), 4);
    EXPECT_TRUE(Reader::IsIslandFree());
}
