// The video offer for energy: it appears when energy runs low, and disappears after 30 seconds.
#include "game/core/RemoteSettings.h"
#include "game/save/TimeManager.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

class EnergyAdTest : public WithAds<GameTest> {
protected:
    void StartAtLevel(int level) {
        StartGameAt({.level = level});
        StartAds();
    }
};

TEST_F(EnergyAdTest, OfferAppearsAtTwentyEnergyAndPaysAfterItsTimeEnds) {
    StartAtLevel(3);
    RemoteSettings::Activate();  // without remote settings the offer would appear at any energy
    DataWrapperItem::SetEnergy(21);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
    DataWrapperItem::SetEnergy(20);
    Step(29);
    WatchAd("EnergyAd/Watch");
    EXPECT_EQ(Owned("ss_000"), 30);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
}

TEST_F(EnergyAdTest, IgnoredOfferDisappearsForCooldown) {
    StartAtLevel(3);
    DataWrapperItem::SetEnergy(50);
    Step(29);
    EXPECT_TRUE(Exists("EnergyAd/Watch"));
    Step(2);
    DataWrapperItem::SetEnergy(4);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
    *TimeManager::alterTime += AdsController::Instance()->GetAdsCooldownSecond("energy");
    DataWrapperItem::SetEnergy(3);
    EXPECT_TRUE(Exists("EnergyAd/Watch"));
}

TEST_F(EnergyAdTest, BeginnersGetNoOffer) {
    StartAtLevel(2);
    DataWrapperItem::SetEnergy(5);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
}

TEST_F(EnergyAdTest, OfferThatAppearsUnderTheFingerSpendsNoTicket) {
    StartGameAt({.level = 3, .items = {{"ss_005", 1}}});
    StartAds();
    DataWrapperItem::SetEnergy(4);
    Play(100ms);
    TapAt(PlaceToTap("EnergyAd/Watch"));
    EXPECT_EQ(Owned("ss_005"), 1);
    Tap("EnergyAd/Watch");
    EXPECT_EQ(Owned("ss_005"), 0);
}
