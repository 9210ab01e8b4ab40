/*
 * Checks how a player is sorted into classes and which advertising settings follow from the class.
 * The fixture installs a pack catalogue with made-up prices and an empty classification text, then
 * initializes the controller. Tests edit the shared player data directly and query the static
 * functions, which read it anew at each call. Settings written later take effect only after they
 * are loaded again or an override message is sent.
 */
#include "game/save/island/DataWrapperMap.h"
#include "game/save/offers/PlayerClassifyController.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/offers/ConfigWrapperRelax.h"
#include "game/save/BaseDataWrapper.h"
#include "game/save/offers/PackCatalog.h"
#include "tests/data/DataTest.h"

namespace {
// The name of each pack is its price.
struct Packs : PackCatalog::Absent {
    // Pack names in these tests have to be numbers, because std::stof throws for any other text.
    float GetPackPriceByName(std::string_view packName) override { return std::stof(std::string(packName)); }
};

class PlayerClassifyTest : public DataTest {
protected:
    PlayerClassifyTest() {
        Service<PackCatalog>::Use(std::make_shared<Packs>());
        // An empty object leaves the default thresholds in force: levels 5 and 10, and 5, 20 and
        // 50 for money.
        Text("player_classify_data", "{}");
        PlayerClassifyController().Initialize();
    }
    void Text(const std::string& path, std::string_view text) {
        Files::Write(folder / "content/texts" / (path + ".json"), text);
        Content::SetFolders({folder / "content"});
    }
    // Resets the player to level 1 without purchases, play time, watched ads and quests.
    GameData& Player() {
        // This is the live game data, not a copy. Calling Player() again in a test wipes what was
        // set before, so a second value is set through DataController::Data().
        GameData& player = DataController::Data();
        player.level = 1;
        player.iapPackBought.clear();
        player.totalPlayTime = player.totalAdsRewardWatched = 0;
        CompleteQuests({});
        return player;
    }
    static void CompleteQuests(std::vector<std::string> quests) {
        DataController::Data().questsCompleted = std::move(quests);
        // The wrappers are initialized again so that they take up the replaced quest list.
        DataWrappers::Initialize(DataController::Data());
    }
};

TEST_F(PlayerClassifyTest, ClassDependsOnLevelAndMoneySpent) {
    // A threshold belongs to the class below it: level 5 is still class 0 and level 6 is class 1.
    for (const auto& [level, expected] : {std::pair(5, 0), {6, 1}, {10, 1}, {11, 2}}) {
        Player().level = level;
        EXPECT_EQ(PlayerClassifyController::GetPlayerClassifyLevel(), expected) << "level " << level;
    }
    // Paying players start at class 3 and rise by one for each money threshold exceeded. 20.5 is
    // above 5 and 20, which gives 3 + 2 = 5; exactly 50 does not yet count as exceeded.
    for (const auto& [price, expected] : {std::pair("5", 3), {"5.01", 4}, {"20.5", 5}, {"50", 5}, {"50.01", 6}}) {
        Player().iapPackBought = {price};
        EXPECT_EQ(PlayerClassifyController::GetPlayerClassifyLevel(), expected) << "paid " << price;
    }
}

TEST_F(PlayerClassifyTest, DetailedClassDependsOnQuestsAdsPlayTimeAndPurchases) {
    const auto key = PlayerClassifyController::GetNewPlayerClassifyLevel;
    Player();
    EXPECT_EQ(key(), "t0_0");
    CompleteQuests({"q1_01", "q5_11", "q6_11"});
    EXPECT_EQ(key(), "t0_3");
    // Player() has cleared the quests again, so the new key results from the ads and the play
    // time.
    Player().totalAdsRewardWatched = 10;
    DataController::Data().totalPlayTime = 100;
    EXPECT_EQ(key(), "t1_3");
    Player().iapPackBought = {"10"};
    EXPECT_EQ(key(), "t0_0");
    // Player() would remove the purchase here. With the same purchase the key was t0_0 without
    // play time and is t2_4 with 400.
    DataController::Data().totalPlayTime = 400;
    EXPECT_EQ(key(), "t2_4");
}

TEST_F(PlayerClassifyTest, ClassWithoutOwnSettingsUsesLastOnes) {
    Text("ad_full_settings", R"({"Items": [{"level": 1}, {"level": 2}]})");
    Text("Config/ConfigAdsRelax", R"([{"level": 4}, {"level": 5}, {"level": 6}])");
    // The constructor initialized the controller before these texts existed, so both owners of
    // settings load once more.
    PlayerClassifyController().Initialize();
    ConfigWrapperRelax::Instance().LoadConfig();
    // 99 is above the highest threshold and gives class 6, beyond the ends of both lists, so their
    // last entries with levels 2 and 6 are expected.
    Player().iapPackBought = {"99"};
    EXPECT_EQ(PlayerClassifyController::GetAdsFullCondition().level, 2);
    EXPECT_EQ(PlayerClassifyController::OfPlayer(ConfigWrapperRelax::GetRelaxConfigs()).level, 6);
    EXPECT_TRUE(PlayerClassifyController::GetAdsSettings().adsSettings.empty());
}

TEST_F(PlayerClassifyTest, ThemedEventCanReplaceRelaxSettings) {
    Text("Config/Card/ConfigAdsRelax", R"([{"level": 9}])");
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Card/"});
    EXPECT_EQ(PlayerClassifyController::OfPlayer(ConfigWrapperRelax::GetRelaxConfigs()).level, 9);
    MessageManager::SendMessage({QenMessageType::OnOverrideConfig, "Garden/"});  // this event has no settings
    // A folder without this text changes nothing, so the settings of the previous event stay in
    // use.
    EXPECT_EQ(PlayerClassifyController::OfPlayer(ConfigWrapperRelax::GetRelaxConfigs()).level, 9);
}

TEST_F(PlayerClassifyTest, IslandIsCompleteAfterFinalQuest) {
    EXPECT_EQ(DataWrapperMap::GetNumberMapComplete(), 2);  // two of the three islands have no final quest
    // The id is taken from the catalogue, so the test holds when the final quest of island 2 is
    // renamed.
    CompleteQuests({ConfigWrapperMap::GetMapDataById(2)->finalQuest});
    EXPECT_EQ(DataWrapperMap::GetNumberMapComplete(), 3);
}
}
