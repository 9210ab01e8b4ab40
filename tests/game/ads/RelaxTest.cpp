#include "game/ads/relax/AdsRelaxController.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "tests/game/ads/AdsTest.h"

namespace {
class RelaxTest : public AdsTest {
protected:
    void OpenLadder() {
        Await("RightColumn/Relax");
        Tap("RightColumn/Relax");
        Await("AdsRelaxPanel/Panel/Close");
    }
    bool CanWatch() const { return FindByName("AdsRelaxPanel/Panel/Watch")->Get<Button>()->IsInteractable(); }
};
}

TEST_F(RelaxTest, LadderAppearsAtRequiredLevel) {
    StartGameAt({.level = 3});
    EXPECT_FALSE(Exists("RightColumn/Relax"));
    DataController::Data().level = 4;
    MessageManager::SendMessage({QenMessageType::OnLevelUp, 4});
    EXPECT_TRUE(Exists("RightColumn/Relax/Badge"));
}

TEST_F(RelaxTest, EachVideoPaysNextStepEvenIfKilledBeforeCollecting) {
    StartGameAt({.level = 4});
    const int energy = Owned("ss_000"), wood = Owned("m_21");
    OpenLadder();
    EXPECT_FALSE(CanWatch());
    StartAds();
    WatchAd("AdsRelaxPanel/Panel/Watch");
    CollectRewards();
    EXPECT_EQ(Owned("ss_000"), energy + 5);
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "1/20");

    WatchAd("Step2/Card");
    Preferences::Save();
    Kill();
    StartGame();
    OpenLadder();
    EXPECT_EQ(Owned("m_21"), wood + 5);
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "2/20");
}

TEST_F(RelaxTest, LadderEndsAfterTwentiethVideoAndResetsNextDay) {
    Preferences::SetInt("ads_relax", Clock::UnixNow());
    AdsRelaxController::watchedCount = 19;
    StartGameAt({.level = 4});
    const int gems = Owned("ss_001");
    StartAds();
    OpenLadder();
    WatchAd("AdsRelaxPanel/Panel/Watch");
    CollectRewards();
    AwaitVideo();
    EXPECT_EQ(Owned("ss_001"), gems + 10);
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "20/20");
    EXPECT_FALSE(CanWatch());

    EXPECT_FALSE(Exists("RightColumn/Relax/Badge"));
    Clock::Sleep(24 * 3600);
    Play(2s);
    EXPECT_TRUE(Exists("RightColumn/Relax/Badge")) << "also while the game keeps running";
    Restart();
    EXPECT_TRUE(Exists("RightColumn/Relax/Badge"));
    AdsRelaxController::Instance()->OnClickBtnAdsRelax();
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "0/20");
}

TEST_F(RelaxTest, VideoWatchedAfterMidnightCountsForNewDay) {
    Clock::Sleep(11 * 3600);  // now it is 21:00
    Preferences::SetInt("ads_relax", Clock::UnixNow());
    AdsRelaxController::watchedCount = 7;
    StartGameAt({.level = 4});
    OpenLadder();
    Clock::Sleep(4 * 3600);
    StartAds();
    WatchAd("AdsRelaxPanel/Panel/Watch");
    CollectRewards();
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "1/20");
    Tap("AdsRelaxPanel/Panel/Close");
    AwaitGone("AdsRelaxPanel");
    OpenLadder();
    EXPECT_EQ(TextOf("AdsRelaxPanel/Panel/Count"), "1/20");
}
