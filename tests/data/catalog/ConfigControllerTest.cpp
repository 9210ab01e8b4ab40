#include "tests/data/catalog/CatalogueTest.h"

#include "game/catalog/events/ConfigWrapperMinigame.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
TEST_F(CatalogueTest, ShippedTextsLoadWithoutErrors) {
    Content::SetFolders({"content"});
    Load();
    EXPECT_THAT(errors, IsEmpty());
    EXPECT_GE(ConfigWrapperMap::GetAllMapDatas().size(), 2u);
    EXPECT_TRUE(ConfigWrapperItem::GetToolData("t_01"));
}

TEST_F(CatalogueTest, RemoteTextReplacesOnlyTextWithItsKey) {
    Text("Map_1/Configs/ConfigTools", R"([{"id": "t_01", "craftTime": 5}])");
    Text("Map_1/Configs/ConfigResources", R"([{"id": "r_21", "exp": 1}])");
    Remote("Map_1_ConfigTools", R"([{"id": "t_01", "craftTime": 7}])");
    Load();
    EXPECT_EQ(ConfigWrapperItem::GetToolData("t_01")->craftTime, 7);
    EXPECT_EQ(ConfigWrapperResource::GetResourceData("r_21")->exp, 1);
}

TEST_F(CatalogueTest, UnreadableRemoteTextsFallBackToPackagedOnes) {
    Text("Map_1/Configs/ConfigTools", R"([{"id": "t_01", "craftTime": 5}])");
    Text("Map_1/Configs/ConfigQuests", R"([{"id": "q1_01", "mapId": 1}])");
    Text("SideQuest/side_quest_3", R"({"mapId": 3, "lifeTime": 72})");
    Text("Config/ConfigDailyQuests", R"({"quests": [{"id": "dq_01"}]})");
    Text("Config/ConfigEventSetting", R"([{"eventName": "Smash"}])");
    for (const std::string& text : {std::string(), std::string("{"), std::string("[{]"), std::string("null"), std::string("5"),
                                    std::string("[1, 2]"), std::string("\xff\xfe\x00", 3), std::string(10'000'000, '[')}) {
        SCOPED_TRACE(text.substr(0, 10));
        StartAnew();
        for (const char* key :
             {"Map_1_ConfigTools", "remote_quest_data", "side_quest_3", "ConfigDailyQuests", "config_event_setting", "map_config_1"})
            Remote(key, text);
        Load();
        EXPECT_EQ(ConfigWrapperItem::GetToolData("t_01")->craftTime, 5);
        EXPECT_TRUE(ConfigWrapperQuest::GetQuestData("q1_01"));
        EXPECT_EQ(ConfigWrapperQuest::GetSideQuestData(3)->lifeTime, 72);
        EXPECT_TRUE(ConfigWrapperQuest::GetDailyQuestData("dq_01"));
        EXPECT_TRUE(ConfigWrapperMinigame::GetMinigameConfig("Smash"));
        EXPECT_THAT(errors, IsEmpty());
    }
}

TEST_F(CatalogueTest, RemoteListWithoutValidRecordFallsBackToPackagedOne) {
    Text("Map_1/Configs/ConfigResources", R"([{"id": "r_21", "exp": 1}])");
    for (const char* text : {"[]", "[{}]", R"({"Items": [{"colour": "red"}]})"}) {
        StartAnew();
        Remote("Map_1_ConfigResources", text);
        Load();
        EXPECT_TRUE(ConfigWrapperResource::GetResourceData("r_21")) << text;
    }
}

TEST_F(CatalogueTest, OutOfRangeNumbersAreClamped) {
    Remote("Map_1_ConfigResources", R"([{"id": "r_21", "cost": {"id": "ss_000", "count": -500}}])");
    Remote("ConfigLevels", R"([{"level": 2147483647, "expNeed": 5}])");
    Remote("Map_1_ConfigMaterials", R"([{"id": "m_21", "gemPerOne": -3}])");
    Load();
    EXPECT_EQ(ConfigWrapperResource::GetResourceData("r_21")->cost.count, 0);
    EXPECT_EQ(ConfigWrapperItem::GetItemCost("m_21"), 0);
    EXPECT_EQ(ConfigWrapperLevel::GetMaxLevel(), LevelData::highest);
}

TEST_F(CatalogueTest, IslandOverrideReplacesRecordsAndLaterIslandWins) {
    Text("Map_1/Configs/ConfigTools", R"([{"id": "t_01", "craftTime": 5}, {"id": "t_05", "reward": {"id": "ss_000", "count": "10"}}])");
    Text("Map_1/Configs/ConfigResources", R"([{"id": "r_21", "exp": 1}])");
    Text("Map_1/Configs/ConfigBuildings", R"([{"id": "b_02", "level": 1}, {"id": "b_02", "level": 2, "storage": 10}])");
    Text("Map_1/Configs/ConfigBridges", R"([{"id": "br_1_1"}])");
    Remote("map_config_1",
           R"({"tools": [{"id": "t_01", "craftTime": 50}, {"id": "t_05"}, {"id": "t_99"}], "resources": [{"id": "r_21", "exp": 10}],
                               "buildings": [{"id": "b_02", "level": 7, "storage": 70}], "bridges": [{"id": "br_1_1", "unlockLevel": 4}]})");
    Remote("map_config_2", R"({"resources": [{"id": "r_21", "exp": 20}]})");
    Remote("map_config_3", "{}");
    Remote("remote_quest_data", "[]\n");
    Load();
    for (const char* none : {"map_config_3", "remote_quest_data"})
        EXPECT_TRUE(RemoteSettings::IsNewMistake(none)) << "warned about " << none << ", which is empty on purpose";
    EXPECT_EQ(ConfigWrapperItem::GetToolData("t_01")->craftTime, 50);
    EXPECT_TRUE(ConfigWrapperItem::GetToolData("t_99"));
    EXPECT_THAT(Ids(ConfigWrapperItem::GetAllToolData()), ElementsAre("t_01", "t_05"));
    EXPECT_TRUE(ConfigWrapperItem::IsFood("t_05"));  // food stays food
    EXPECT_EQ(ConfigWrapperResource::GetResourceData("r_21")->exp, 20);
    EXPECT_EQ(ConfigWrapperBridge::GetBridgeData("br_1_1")->unlockLevel, 4);

    // An override for a level that the building does not have applies to its highest level.
    EXPECT_EQ(ConfigWrapperBuilding::GetBuildingData("b_02", 2)->storage, 70);
    EXPECT_EQ(ConfigWrapperBuilding::GetAllBuildings()[1]->storage, 70);
    EXPECT_EQ(ConfigWrapperBuilding::GetBuildingMaxLevel("b_02"), 2);
}
}
