/*
 * Checks that lists survive being written and read as JSON inside an object with the member
 * "Items", in compact and indented form.
 */
#include "game/core/JsonHelper.h"

#include <gtest/gtest.h>

#include "game/core/CountObject.h"

TEST(JsonHelper, WrappedListRoundTripsCompactAndPretty) {
    // The line break in the second id has to be escaped and restored.
    const std::vector<CountObject> items{{"m_21", 3}, {"two\nlines", 1}};
    for (const bool prettyPrint : {false, true})
        EXPECT_EQ(JsonHelper::FromJsonString<CountObject>(JsonHelper::ArrayToJsonString(items, prettyPrint)), items);
    EXPECT_EQ(JsonHelper::ArrayToJsonString(std::vector{1, 2}, false), R"({"Items":[1,2]})");
    EXPECT_EQ(JsonHelper::ArrayToJsonString(std::vector{1, 2}, true), "{\n    \"Items\": [\n        1,\n        2\n    ]\n}");
    // A bare array is rejected because the wrapping object is missing.
    EXPECT_THROW(JsonHelper::FromJsonString<int>("[1,2]"), JsonError);
}
