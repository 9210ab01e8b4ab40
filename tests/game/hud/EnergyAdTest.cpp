// The video for energy comes when the player runs low, and does not stay.
#include "game/core/RemoteSettings.h"
#include "tests/support/GameTest.h"
#include "tests/support/WatchAds.h"

class EnergyAdTest : public WithAds<GameTest> {
protected:
    void StartAtLevel(int level) {
        StartGameAt({.level = level});
        StartAds();
    }
};

TEST_F(EnergyAdTest, ItComesAtTwentyAndPaysAlsoWhenItsTimeEndsDuringTheVideo) {
    StartAtLevel(3);
    RemoteSettings::Activate();  // without the switch that offers it at any energy
    DataWrapperItem::SetEnergy(21);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
    DataWrapperItem::SetEnergy(20);
    Step(29);
    WatchAd("EnergyAd/Watch");
    EXPECT_EQ(Owned("ss_000"), 30);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
}

TEST_F(EnergyAdTest, IgnoredItLeavesAndWaitsForItsCooldown) {
    StartAtLevel(3);
    DataWrapperItem::SetEnergy(50);
    Step(29);
    EXPECT_TRUE(Exists("EnergyAd/Watch"));
    Step(2);
    DataWrapperItem::SetEnergy(4);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
}

TEST_F(EnergyAdTest, BeginnersDoNotSeeIt) {
    StartAtLevel(2);
    DataWrapperItem::SetEnergy(5);
    EXPECT_FALSE(Exists("EnergyAd/Watch"));
}
