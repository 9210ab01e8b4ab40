/*
 * Checks the container that holds catalogue records and the defaults that records get from
 * incomplete JSON. Add fills the list and the lookup by id, Override changes them afterwards, and
 * Find returns a wrapper that can be empty. The id member is passed as a pointer to member, so one
 * container serves different record types.
 */
#include "game/catalog/Records.h"

#include "game/catalog/MapRemoteConfig.h"
#include "game/catalog/items/OrderSourceData.h"
#include "game/catalog/offers/PlayerClassifyData.h"
#include "game/catalog/quests/QuestData.h"
#include "tests/support/RunTest.h"

using testing::ElementsAre;

namespace {
class RecordsTest : public RunTest {
protected:
    static std::vector<ToolData> Tools(std::initializer_list<std::pair<const char*, int>> idsAndTimes) {
        std::vector<ToolData> tools;
        for (const auto& [id, craftTime] : idsAndTimes) {
            tools.emplace_back().id = id;
            tools.back().craftTime = craftTime;
        }
        return tools;
    }
    // Lists craft times in the order of All(), which reveals both the order and which of two
    // records with one id was kept.
    std::vector<int> Times() const {
        std::vector<int> times;
        for (const auto& tool : tools.All()) times.push_back(tool->craftTime);
        return times;
    }
    Records<ToolData> tools;
};

TEST_F(RecordsTest, FirstRecordWithDuplicateIdWins) {
    tools.Add(Tools({{"t_01", 1}, {"t_02", 2}, {"t_01", 3}}), &ToolData::id);
    EXPECT_THAT(Times(), ElementsAre(1, 2));
    EXPECT_EQ(tools.Find("t_01")->craftTime, 1);
    // The position counts records in the input, so the third entry comes after 2 others.
    EXPECT_THAT(errors, ElementsAre("[Catalogue] ToolData \"t_01\" is listed twice; the one after 2 others is ignored"));
}

TEST_F(RecordsTest, OverrideReplacesRecordButDoesNotExtendList) {
    tools.Add(Tools({{"t_01", 1}, {"t_02", 2}}), &ToolData::id);
    tools.Override(Tools({{"t_02", 20}, {"t_03", 30}}), &ToolData::id);
    EXPECT_THAT(Times(), ElementsAre(1, 20));
    EXPECT_EQ(tools.Find("t_02")->craftTime, 20);
    // List and lookup differ on purpose here: t_03 can be found by id but does not appear in
    // All(), whose length stays 2.
    EXPECT_EQ(tools.Find("t_03")->craftTime, 30);
}

TEST_F(RecordsTest, UsingMissingRecordThrows) {
    const Found<ToolData> nothing = tools.Find("t_99");
    EXPECT_FALSE(nothing);
    // Access through an empty result throws instead of dereferencing a null pointer. The cast to
    // void marks the value as deliberately unused.
    EXPECT_THROW((void)nothing->craftTime, WrongValueError);
}

// Several defaults are not the zero or false that C++ would give, so texts that omit these members
// depend on them. A changed default would silently alter such records.
TEST_F(RecordsTest, MissingMembersHaveDefaults) {
    const auto tool = FromJson<ToolData>(R"({"id":"t_01"})");
    EXPECT_EQ(tool.harvestQuantity, 1);
    EXPECT_FALSE(tool.reward);
    EXPECT_TRUE(FromJson<MaterialData>("{}").showOnLevelUp);
    EXPECT_TRUE(FromJson<SpecialItemData>("{}").canBuy);
    EXPECT_EQ(FromJson<ResourceData>("{}").respawnRate, 10);
    EXPECT_TRUE(FromJson<ResourceData>("{}").minedBySaw);
    EXPECT_EQ(FromJson<ResourceAdsData>("{}").priceId, "ss_001");
    const auto building = FromJson<BuildingData>("{}");
    EXPECT_TRUE(building.buildable);
    EXPECT_EQ(building.reward, CountObject::Zero());
    EXPECT_EQ(building.craftRate, 100);
    EXPECT_EQ(FromJson<BridgeData>("{}").unlockLevel, 1);
    EXPECT_EQ(FromJson<BridgeData>("{}").unlockQuest, "q1_01");
    EXPECT_EQ(FromJson<AutoQuestData>("{}").maxLevel, 99);
    EXPECT_EQ(FromJson<OrderData>("{}").point, 1);
    // These are the thresholds PlayerClassifyTest relies on when it supplies an empty object.
    EXPECT_THAT(FromJson<PlayerClassifyData>("{}").levelThresholds, ElementsAre(5, 10));
    EXPECT_THAT(FromJson<PlayerClassifyData>("{}").moneyThresholds, ElementsAre(5, 20, 50));
}
}
