#include <gmock/gmock.h>

#include "backend/VyrJsonHelper.h"
#include "backend/VyrPluginUtils.h"
#include "backend/VyrUtils.h"

TEST(BackendUtilitiesTest, DurationsAreFormattedAsClockTime) {
    EXPECT_EQ(VyrPluginUtils::FormatTimeSecond(61), "01:01");
    EXPECT_EQ(VyrPluginUtils::FormatTimeSecond(3661), "1:01:01");
    EXPECT_EQ(VyrPluginUtils::FormatTime(59), "59:00");
    EXPECT_EQ(VyrPluginUtils::FormatTime(75), "1:15:00");
}

TEST(BackendUtilitiesTest, JsonListsAreWrappedInItems) {
    EXPECT_EQ(VyrJsonHelper::ArrayToJsonString<int>({1, 2}), R"({"Items":[1,2]})");
    EXPECT_THAT(VyrJsonHelper::ArrayFromJson<int>("[1,2]"), testing::ElementsAre(1, 2));
    EXPECT_THAT(VyrJsonHelper::ArrayFromJson<int>("null"), testing::IsEmpty());
}

TEST(BackendUtilitiesTest, AdTypeIsFoundByPartnerName) {
    EXPECT_EQ(VyrUtils::GetAdType("Rewarded"), 2);
    EXPECT_EQ(VyrUtils::GetAdType("banner300x250"), 10);
    EXPECT_EQ(VyrUtils::GetAdType("billboard"), std::nullopt);
}
