#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/files/SaveCodec.h"
#include "tests/game/ads/AdsTest.h"

namespace {
class PlacementsTest : public AdsTest {
protected:
    std::filesystem::path File() const { return Files::DataFolder() / "ads_data.dat"; }
    void Store(std::string_view bytes) const {
        std::filesystem::create_directories(Files::DataFolder());
        Files::Write(File(), bytes);
    }
};
}

TEST_F(PlacementsTest, QuotaAndCooldownSurviveRestartAndResetAtMidnight) {
    StartGameAt({});
    EXPECT_EQ(Ads().GetAdsCooldownSecond("pirate_wheel"), 0);
    EXPECT_EQ(Ads().GetAdsCooldown("pirate_wheel"), 1);
    Ads().OnWatchAdsCompleted("pirate_wheel");  // three videos a day, ten minutes apart
    EXPECT_EQ(Ads().GetAdsCooldown("pirate_wheel"), 10);

    Restart();
    EXPECT_FALSE(Ads().CanShowAds("pirate_wheel"));
    EXPECT_FALSE(Ads().CanShowAdsOrHaveTicket("pirate_wheel"));
    EXPECT_NEAR(Ads().GetAdsCooldownSecond("pirate_wheel"), 600, 10);
    Step(600);
    EXPECT_TRUE(Ads().CanShowAds("pirate_wheel"));
    Ads().OnWatchAdsCompleted("pirate_wheel");
    Ads().OnWatchAdsCompleted("pirate_wheel");

    Restart();
    Step(600);
    EXPECT_FALSE(Ads().HasQuota("pirate_wheel"));
    EXPECT_FALSE(Ads().CanShowAds("pirate_wheel"));
    DataWrapperItem::SetItem("ss_005", 1);
    EXPECT_TRUE(Ads().CanShowAdsOrHaveTicket("pirate_wheel"));
    EXPECT_EQ(Preferences::GetInt("ads_watched_today"), 3);

    Clock::Sleep(14 * 3600);
    Play(2s);
    EXPECT_EQ(Ads().GetAdsCount("pirate_wheel"), 0);
    Restart();
    EXPECT_EQ(Ads().GetAdsCount("pirate_wheel"), 0);
}

TEST_F(PlacementsTest, VideoCountsOnlyAfterRewardIsSaved) {
    StartGameAt({});
    Ads().OnWatchAdsCompleted("energy");
    Kill();
    StartGame();
    EXPECT_EQ(Ads().GetAdsCount("energy"), 0);
    Ads().OnWatchAdsCompleted("energy");
    DataController::CheckSaveData(true);
    Kill();
    StartGame();
    EXPECT_EQ(Ads().GetAdsCount("energy"), 1);
}

TEST_F(PlacementsTest, UnknownPlacementHasDefaultLimit) {
    StartGameAt({});
    Ads().OnWatchAdsCompleted("brand_new");
    Restart();
    Step(3600);
    EXPECT_FALSE(Ads().CanShowAds("brand_new"));
}

TEST_F(PlacementsTest, PlainTextFileWithTrailingBytesIsRead) {
    const std::string text =
        R"({"adsCollection":[{"adsName":"energy","adsCount":4,"adsTimeStamp":)" + std::to_string(Clock::UnixNow()) + "}]}";
    const std::string bytes = SaveCodec::Encode(text, {"\0", 1});
    ASSERT_THAT(bytes, testing::HasSubstr(text));
    Store(bytes + "left over");
    StartGameAt({});
    EXPECT_EQ(Ads().GetAdsCount("energy"), 4);
}

TEST_F(PlacementsTest, DamagedFileIsReplaced) {
    Store("no such thing");
    StartGameAt({});
    EXPECT_TRUE(Ads().CanShowAds("energy"));
    errors.clear();
    Restart();
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PlacementsTest, VideoPostponesInterstitialThatIsDueSoon) {
    StartGameAt({});  // cooldown: 10 minutes after an interstitial, 2 after a video
    const std::int64_t now = TimeManager::UnixTimeNow();
    for (const auto& [last, afterwards] : {std::pair{now - 100, now - 100}, {now - 590, now - 480}}) {
        Preferences::SetInt("adsFullTimestamp", last);
        Ads().OnWatchAdsCompleted("energy");
        EXPECT_EQ(AdsController::GetLastAdsFullWatchedTimestamp(), afterwards);
    }
}
