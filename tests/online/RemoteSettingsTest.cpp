#include "game/catalog/offers/DailyRewardConfig.h"
#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/catalog/quests/SideQuestMapData.h"
#include "tests/online/OnlineTest.h"

class RemoteSettingsTest : public OnlineTest {
protected:
    void Activate(const std::map<std::string, std::string>& values) {
        for (const auto& [key, text] : values) service.Operate("set", key, text);
        Start();
        Play(3s);
        ASSERT_TRUE(RemoteSettings::AreActive());
    }
};

TEST_F(RemoteSettingsTest, DefaultsApplyBeforeActivation) {
    using S = RemoteSettings;
    EXPECT_TRUE(S::ShouldShowSaw() && S::ShouldShowCutScene() && S::ShouldEnableEvent() && S::IsAdsInHouseActive() && S::IsLogAdsEnable() &&
                S::ShouldEnergyAdsAlwaysShow());
    EXPECT_FALSE(S::ShouldShowRateInApp() || S::ShouldShowNotice());
    EXPECT_EQ(S::GetABTestGroup(), "A");
    EXPECT_EQ(S::QuestSuggestLogin(), "q12_03");
    EXPECT_EQ(S::GetRemoteQuestData(), "[]");
    EXPECT_EQ(S::GetMergeFarmEntityConfig(), std::nullopt);
}

TEST_F(RemoteSettingsTest, EachSwitchParsesItsOwnSpellingOfTrue) {
    Activate({{"in_app_rating", "True"},
              {"should_show_saw", "true"},
              {"log_ads_enable", "TRUE"},
              {"should_suggest_login", "0"},
              {"should_energy_ads_always_show", "Yes"}});
    EXPECT_FALSE(RemoteSettings::ShouldShowRateInApp());
    EXPECT_FALSE(RemoteSettings::ShouldShowSaw());
    EXPECT_TRUE(RemoteSettings::IsLogAdsEnable());
    EXPECT_EQ(RemoteSettings::QuestSuggestLogin(), "");
    EXPECT_TRUE(RemoteSettings::ShouldEnergyAdsAlwaysShow());
    EXPECT_EQ(RemoteSettings::GetMergeFarmEntityConfig(), "");
}

TEST_F(RemoteSettingsTest, EventSpecificValueOverridesGeneralOne) {
    Activate({{"Summer_ConfigSmashReward", "summer"}, {"ConfigSmashReward", "general"}, {"Halloween_side_quest_3", R"({"mapId":3})"}});
    EXPECT_EQ(RemoteSettings::GetSmashRewardConfig("Summer/"), "summer");
    EXPECT_EQ(RemoteSettings::GetSmashRewardConfig("Winter/"), "general");
    EXPECT_EQ(RemoteSettings::GetSideQuestData<Json>(3, "Halloween/")->ToText(), R"({"mapId":3})");
}

TEST_F(RemoteSettingsTest, UnreadableRemoteListFallsBackToPackagedOne) {
    const auto packaged = RemoteSettings::GetConfigArray<Json>("ConfigLevels");
    Activate({{"ConfigLevels", "[broken"}, {"Map_2_ConfigTools", R"([{"id":"remote"}])"}});
    EXPECT_FALSE(packaged.empty());
    EXPECT_EQ(RemoteSettings::GetConfigArray<Json>("ConfigLevels").size(), packaged.size());
    EXPECT_EQ(RemoteSettings::GetConfigDataByMap<Json>("ConfigTools", 2).at(0)["id"].AsText(), "remote");
}

TEST_F(RemoteSettingsTest, UnreadableRemoteRecordsFallBackToPackagedOnes) {
    using S = RemoteSettings;
    const auto all = [] {
        return ToJson(S::GetLevelBundleDatas<Json>()) + ToJson(S::GetPiggyBankData<Json>()) + ToJson(S::GetSideQuestData<Json>(3)) +
               ToJson(S::GetRateConfig()) + ToJson(S::GetAdsReward("reduce_time")) + ToJson(S::GetGeneralValue("cooldown_sidequest")) +
               ToJson(S::GetActiveGardenEvent());
    };
    const std::string packaged = all();
    Activate({{"level_bundle_data", "{"},
              {"piggy_bank", "[1]"},
              {"side_quest_3", "3"},
              {"rate_configs", "yes"},
              {"ads_reward", "[]"},
              {"general_value", "[]"},
              {"active_garden_event", "7"}});
    EXPECT_EQ(all(), packaged);
}

TEST_F(RemoteSettingsTest, EmptyRemoteRecordFallsBackButEmptyListInRecordApplies) {
    const int activeTime = RemoteSettings::GetDailyRewardConfig<DailyRewardConfig>().activeTime;
    ASSERT_GT(activeTime, 0);
    ASSERT_FALSE(RemoteSettings::ConvertRateConfig().empty());
    Activate({{"daily_reward", "{}"}, {"rate_configs", R"({"quest_id": []})"}});
    EXPECT_EQ(RemoteSettings::GetDailyRewardConfig<DailyRewardConfig>().activeTime, activeTime);
    EXPECT_THAT(RemoteSettings::ConvertRateConfig(), testing::IsEmpty());
}

TEST_F(RemoteSettingsTest, UnusableRemoteRecordsFallBackToPackagedOnes) {
    const auto all = [] {
        return ToJson(RemoteSettings::GetDailyRewardConfig<DailyRewardConfig>()) +
               ToJson(RemoteSettings::GetDeepSeaConfig<SaleDeepSeaConfig>()) +
               ToJson(RemoteSettings::GetSideQuestData<SideQuestMapData>(3));
    };
    const std::string packaged = all();
    Activate({{"daily_reward", R"({"activeTime":0,"config":[{},{},{},{},{},{},{}]})"},
              {"ConfigSaleDeepSea", R"({"questId":"q3_04","lifeTime":60})"},
              {"side_quest_3", R"({"mapId":3,"lifeTime":0})"}});
    EXPECT_EQ(all(), packaged);
    service.Operate("set", "daily_reward", R"({"activeTime":90})");
    RestartGame();
    Play(3s);
    EXPECT_EQ(all(), packaged);
}

TEST_F(RemoteSettingsTest, InvalidValueIsLoggedOnce) {
    Activate({{"should_energy_ads_always_show", "perhaps"}});
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(RemoteSettings::ShouldEnergyAdsAlwaysShow());
    EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("neither yes nor no")));
}

TEST_F(RemoteSettingsTest, ValuesOfEarlierRunAreNotUsedWithoutFetch) {
    Activate({{"ab_test_group", "C"}});
    service.Stop();
    RestartGame();
    Play(10s);
    EXPECT_EQ(RemoteSettings::GetABTestGroup(), "A");
}
