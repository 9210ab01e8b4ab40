/*
 * Runs the catalogue lookups on small JSON texts and compares the answers. A test sets up packaged
 * texts with Text and remote ones with Remote or Held, calls Load to read them, and then queries
 * the static ConfigWrapper functions. Those functions share the loaded catalogue, so the texts
 * must be in place before Load; the switch to a themed event comes later, as a message. The cases
 * centre on awkward data: unknown ids, duplicates, numbers out of range and overrides that are
 * incomplete.
 */
#include "tests/data/catalog/CatalogueTest.h"

#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/catalog/events/ConfigWrapperLiveops.h"
#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/catalog/events/ConfigWrapperMinigame.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/catalog/quests/ConfigWrapperDialog.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
TEST_F(CatalogueTest, ItemsHavePriceUnlockLevelSourceAndIsland) {
    Text("Map_1/Configs/ConfigMaterials", R"([{"id": "m_21", "gemPerOne": 0.5, "unlockLevel": 2, "mapId": 1}])");
    Text("Map_2/Configs/ConfigTools", R"([{"id": "t_04", "gemPerOne": 2.5, "unlockLevel": 6, "mapId": 2}])");
    Text("Map_1/Configs/ConfigSpecials", R"([{"id": "s_01", "gemPerOne": 9, "unlockLevel": 3, "mapId": 1, "canBuy": false}])");
    // bs_60 has no mapId and bsx has neither mapId nor unlockLevel, so the rows below expect 0 for
    // these.
    Text("Config/ConfigBoosterTime", R"([{"id": "bs_60", "gemPerOne": 1, "unlockLevel": 4, "time": 60}, {"id": "bsx", "gemPerOne": 8}])");
    Text(
        "Map_1/Configs/ConfigBuildings",
        R"([{"id": "b_04", "level": 1}, {"id": "b_04", "level": 2, "canCraft": ["t_04"]}, {"id": "b_07", "level": 1, "canCraft": ["t_04", "bs_60"]}])");
    Load();

    struct Row {
        const char* id;
        float cost;
        int unlockLevel;
        bool canBuy;
        const char* source;
        int mapId;
    };
    // The last four ids are in no text. They must give cost 0, level 0, no source and island 0,
    // and still count as buyable. "m" and "" also cover ids too short to hold a prefix such as
    // "m_".
    for (const Row& row : {Row{"m_21", 0.5f, 2, true, "", 1}, Row{"t_04", 2.5f, 6, true, "b_04", 2}, Row{"s_01", 9, 3, false, "", 1},
                           Row{"bs_60", 1, 4, true, "b_07", 0}, Row{"bsx", 8, 0, true, "", 0}, Row{"m_99", 0, 0, true, "", 0},
                           Row{"s_99", 0, 0, true, "", 0}, Row{"m", 0, 0, true, "", 0}, Row{"", 0, 0, true, "", 0}}) {
        SCOPED_TRACE(row.id);
        EXPECT_EQ(ConfigWrapperItem::GetItemCost(row.id), row.cost);
        EXPECT_EQ(ConfigWrapperItem::GetItemUnlockLevel(row.id), row.unlockLevel);
        EXPECT_EQ(ConfigWrapperItem::IsItemCanBuy(row.id), row.canBuy);
        // t_04 can be crafted in b_04 from level 2 and in b_07 from level 1. The source is b_04,
        // the building listed first, not the one that offers it at the lowest level.
        EXPECT_EQ(ConfigWrapperItem::GetCraftSource(row.id), row.source);
        EXPECT_EQ(ConfigWrapperItem::GetMapSpecific(row.id), row.mapId);
    }
    EXPECT_EQ(ConfigWrapperItem::GetCraftableItem("bs_60")->id, "bs_60");
}

TEST_F(CatalogueTest, BuildingDataIsFoundByLevel) {
    Text("Map_1/Configs/ConfigBuildings",
         R"([{"id": "b_02", "level": 1}, {"id": "b_02", "level": 2, "unlockLevel": 5}, {"id": "b_02", "level": 3, "baseEnergy": 20}])");
    // Level 4 of b_02 stands in the text of the other island, so the levels of one building have
    // to be gathered across texts. The ids b_02 and b_2 differ only by a zero and must not be
    // mixed up.
    Text("Map_2/Configs/ConfigBuildings", R"([{"id": "b_2", "level": 1, "unlockLevel": 5, "storage": 50}, {"id": "b_02", "level": 4}])");
    Load();
    // Levels outside the list are clamped to its ends: -1 and 0 give level 1, and 9 gives level 4,
    // the highest one.
    for (const auto& [asked, level] : {std::pair(-1, 1), {0, 1}, {2, 2}, {4, 4}, {9, 4}})
        EXPECT_EQ(ConfigWrapperBuilding::GetBuildingData("b_02", asked)->level, level) << asked;
    EXPECT_FALSE(ConfigWrapperBuilding::GetBuildingData("b_99", 1));
    EXPECT_FALSE(ConfigWrapperBuilding::GetMaxBuildingData("b_99"));
    EXPECT_EQ(ConfigWrapperBuilding::GetAllDataOfBuilding("b_02").size(), 4u);
    // The id appears once although three levels of b_02 are listed for this island.
    EXPECT_THAT(ConfigWrapperBuilding::GetBuildingsByMapId(1), ElementsAre("b_02"));
    EXPECT_EQ(ConfigWrapperBuilding::GetBuildingMapId("b_2"), 2);
    // An unknown building is assigned to island 1 instead of causing an error.
    EXPECT_EQ(ConfigWrapperBuilding::GetBuildingMapId("b_99"), 1);
    // Only level 3 of b_02 has baseEnergy; a single level with it is enough for the building to be
    // listed.
    EXPECT_THAT(ConfigWrapperBuilding::GetEnergyBuilding(), ElementsAre("b_02"));
    EXPECT_THAT(ConfigWrapperBuilding::GetStorageBuilding(), ElementsAre("b_2"));
    // The entries join id and building level with an "x": level 2 of b_02 and level 1 of b_2 both
    // have unlockLevel 5.
    EXPECT_THAT(ConfigWrapperBuilding::GetUnlockByLevelUp(5), ElementsAre("b_02x2", "b_2x1"));
}

TEST_F(CatalogueTest, RemoteConfigChangesQuestsButNotTheirIsland) {
    Text("Map_1/Configs/ConfigQuests",
         R"([{"id": "q1_01", "mapId": 1}, {"id": "q1_02", "mapId": 1, "exp": 5}, {"id": "q1_01", "mapId": 1, "exp": 99}])");
    Text("Map_2/Configs/ConfigQuests", R"([{"id": "q_2_01", "mapId": 2}])");
    Text("Config/ConfigAutoQuests", R"([{"id": "qa_01", "mapId": 1}])");
    Text("SideQuest/side_quest_2", R"({"mapId": 2})");
    // The remote text tries three things: a new exp, which is accepted, a move of q1_02 to island
    // 2, which is not, and an additional quest, which is ignored.
    Remote("remote_quest_data", R"([{"id": "q1_02", "mapId": 2, "exp": 50}, {"id": "q_new"}])");
    Load();
    // The automatic quest qa_01 is missing from this list, yet GetQuestData finds it by id further
    // down.
    EXPECT_THAT(Ids(ConfigWrapperQuest::GetAllQuest()), ElementsAre("q1_01", "q1_02", "q_2_01"));
    EXPECT_THAT(Ids(ConfigWrapperQuest::GetAllQuestByMap(1)), ElementsAre("q1_01", "q1_02"));
    EXPECT_EQ(ConfigWrapperQuest::GetQuestData("q1_02")->exp, 50);
    EXPECT_EQ(ConfigWrapperQuest::GetQuestData("q1_02")->mapId, 1);
    // The first record of q1_01 has no exp and wins over the later one with 99, hence 0.
    EXPECT_EQ(ConfigWrapperQuest::GetQuestData("q1_01")->exp, 0);
    EXPECT_TRUE(ConfigWrapperQuest::GetQuestData("qa_01"));
    EXPECT_FALSE(ConfigWrapperQuest::GetQuestData("q_new"));
    EXPECT_EQ(ConfigWrapperQuest::CountQuestByMap(9), 0);
    EXPECT_FALSE(ConfigWrapperQuest::GetSideQuestData(2));  // only later islands have side quests
    // The number tells where the duplicate stands in the list: q1_01 and q1_02 come before it.
    EXPECT_THAT(errors, ElementsAre("[Catalogue] QuestData \"q1_01\" is listed twice; the one after 2 others is ignored"));
}

TEST_F(CatalogueTest, ThemedEventReplacesRewardsUntilItEnds) {
    Text("Config/ConfigOrderSources", R"([{"id": "os_1", "orders": [{"id": "o1"}], "orderRewards": [{"id": "os_1_0", "point": 5}]}])");
    Text("Config/Card/ConfigOrderSources", R"([{"id": "os_1", "orderRewards": [{"id": "os_1_0", "point": 7}]}])");
    Text("Config/ConfigDailyQuestRewards", R"([{"id": "ss_001", "count": "1"}])");
    Text("Config/Card/ConfigDailyQuestRewards", R"([{"id": "card_pack_1", "count": "1"}])");
    Load();
    // The reward is looked up anew at each call, so the same lambda shows the state before and
    // after a message.
    const auto reward = [] { return ConfigWrapperOrder::GetOrderRewardData("os_1", ConfigWrapperOrder::GetOrderRewardId("os_1", 0)); };

    // The payload is the folder inserted after "Config/", including its slash, so
    // Config/Card/ConfigOrderSources comes into effect.
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Card/"});
    EXPECT_EQ(reward()->point, 7);
    // The replacement is visible through GetOrderRewardData only; the order source itself keeps
    // its 5 points.
    EXPECT_EQ(ConfigWrapperOrder::GetOrderSourceData("os_1")->orderRewards[0].point, 5);
    // The themed text has no orders for os_1, and the packaged order o1 must remain available.
    EXPECT_TRUE(ConfigWrapperOrder::GetOrderData("os_1", "o1"));
    EXPECT_EQ(ConfigWrapperQuest::GetDailyQuestRewards()[0].id, "card_pack_1");

    // Without a folder the message ends the event, and the packaged rewards apply again.
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig});
    EXPECT_EQ(reward()->point, 5);
    EXPECT_EQ(ConfigWrapperQuest::GetDailyQuestRewards()[0].id, "ss_001");
}

TEST_F(CatalogueTest, LevelsAreClampedAndEventLoopWrapsAround) {
    Text("Config/ConfigLevels", R"([{"level": 1, "expNeed": 20}, {"level": 2, "expNeed": 45}])");
    Text("Config/ConfigMiniEventLoop", R"([{"id": "a"}, {"id": "b"}, {"id": "c"}])");
    Text("Config/ConfigEventSetting", R"([{"eventName": "Smash_Easter"}, {"eventName": "Album_Easter"}, {"eventName": "Pearl"}])");
    Text("Config/ConfigLoopLiveops", R"([{"lineId": 4, "events": [{"id": "liveops_exp", "delay": 60}]}])");
    Load();
    EXPECT_EQ(ConfigWrapperLevel::GetLevelData(-5)->expNeed, 20);
    EXPECT_EQ(ConfigWrapperLevel::GetLevelData(12)->expNeed, 45);
    // The index wraps in both directions over three entries: 3 leads back to "a" and -1 to "c". A
    // plain % would leave -1 negative in C++.
    EXPECT_EQ(ConfigWrapperMiniEvent::GetMiniEventLoop(-1)->id, "c");
    EXPECT_EQ(ConfigWrapperMiniEvent::GetMiniEventLoop(3)->id, "a");
    // Album_Easter is in the settings but is not accepted as a minigame, while "Smash" finds
    // Smash_Easter by the part before the underscore.
    EXPECT_FALSE(ConfigWrapperMinigame::GetMinigameConfig("Album_Easter"));
    EXPECT_EQ(ConfigWrapperMinigame::GetMinigameConfigByLine("Smash").size(), 1u);
    EXPECT_EQ(LiveopsConfigManager::GetLineOrder(4)[0].delay, 60);
    // An unknown line gives an empty list, so callers can loop over it without checking first.
    EXPECT_THAT(LiveopsConfigManager::GetLineOrder(5), IsEmpty());
}

TEST_F(CatalogueTest, EventLinesUseRemoteTextFromEarlierRunBeforeActivation) {
    Text("Config/ConfigLoopLiveops", R"([{"lineId": 1, "events": [{"id": "liveops_exp"}]}])");
    Held("ConfigLoopLiveops", R"([{"lineId": 2, "events": [{"id": "liveops_craft"}]}])");
    Load();
    // Both texts hold one line, so a size of 1 shows that they are not merged. The assertion stops
    // the test before the next statement indexes into a line that may not be there.
    ASSERT_EQ(LiveopsConfigManager::GetAllLines().size(), 1u);
    EXPECT_EQ(LiveopsConfigManager::GetLineOrder(2)[0].id, "liveops_craft");
}

TEST_F(CatalogueTest, GardenMissingOrIncompleteInRemoteConfigIsKept) {
    // These are the members an event needs besides id and duration; they are spliced into the JSON
    // of complete events.
    const std::string whole = R"("garden": [{"id": "g_1"}], "mileStones": [{"point": 5}])";
    Text("Config/EventGarden", R"([{"id": 1, "duration": 7, )" + whole + R"(}, {"id": 2, "duration": 7, )" + whole + "}]");
    // Each case pairs a remote text with the durations expected for events 1 and 2. A complete
    // remote event replaces its own record only, giving 7 and 9; events without garden and
    // milestones, or an empty list, leave both at 7.
    const std::pair<std::string, std::vector<int>> remotes[] = {{R"([{"id": 2, "duration": 9, )" + whole + "}]", {7, 9}},
                                                                {R"([{"id": 1, "duration": 9}, {"id": 2, "duration": 9}])", {7, 7}},
                                                                {"[]", {7, 7}}};
    for (const auto& [remote, durations] : remotes) {
        StartAnew();
        Remote("EventGarden", remote);
        Load();
        // Event ids start at 1 and the expected durations at index 0, hence the subtraction.
        for (int id : {1, 2}) EXPECT_EQ(ConfigWrapperEventGarden::GetEventConfig(id)->duration, durations[std::size_t(id) - 1]) << remote;
    }
}

TEST_F(CatalogueTest, DialogsAreReadFromAllTextsInFolder) {
    Text("Dialogs/island_1", R"([{"id": "d_1", "dialogs": [{"characterId": 2, "dialogTranslationKey": "d_1_1"}]}])");
    Text("Dialogs/island_2", R"([{"id": "d_2", "dialogs": []}])");
    // This path merely begins like the folder name; the text does not lie inside Dialogs/.
    Text("DialogsOfOthers", R"([{"id": "d_3"}])");
    Load();
    EXPECT_EQ(ConfigWrapperDialog::GetDialogById("d_1")[0].characterId, 2);
    EXPECT_THAT(ConfigWrapperDialog::GetDialogById("d_2"), IsEmpty());
    // For d_3 there is a first entry with an empty key, whereas the explicitly empty list of d_2
    // stays empty.
    EXPECT_EQ(ConfigWrapperDialog::GetDialogById("d_3")[0].dialogTranslationKey, "");
}
}
