// All values that the remote configuration can change. A remote text is used if it is not empty and this run's fetch has been activated;
// otherwise the packaged text or a default is used. Nothing is cached.
#pragma once

#include "game/core/JsonHelper.h"
#include "runtime/base/Text.h"

struct AdsRewardValue {
    std::string adsName;
    std::string stringValue;
    int intValue = 1;
    FIELDS(AdsRewardValue, adsName, stringValue, intValue)
};

struct RateConfig {
    bool shouldShowGoodRate = false;
    std::vector<std::string> quest_id;
    FIELDS(RateConfig, shouldShowGoodRate, quest_id)
};

class RemoteSettings {
public:
    // Read a catalogue: one record (nothing if there is no text), a list, or the list of one island. If the remote text is unreadable, the
    // packaged one is used: "Config/<key>" or "Map_<island>/Configs/<key>".
    template<class T> static std::optional<T> GetConfig(const std::string& key) { return GetRecord<T>(key, "Config/" + key); }
    template<class T> static std::vector<T> GetConfigArray(const std::string& key) { return GetRecords<T>(key, "Config/" + key); }
    template<class T> static std::vector<T> GetConfigDataByMap(const std::string& key, int islandId) {
        const std::string island = "Map_" + std::to_string(islandId);
        return GetRecords<T>(island + "_" + key, island + "/Configs/" + key);
    }
    // The same for any other packaged text, or without one.
    template<class T> static std::optional<T> GetRecord(const std::string& key, const std::string& packagedPath = "") {
        return Read<std::optional<T>>(key, RemoteText(key), packagedPath,
                                      [](std::string_view text) { return std::optional(JsonHelper::RecordFromJson<T>(text)); });
    }
    template<class T> static std::vector<T> GetRecords(const std::string& key, const std::string& packagedPath = "") {
        return Read<std::vector<T>>(key, RemoteText(key), packagedPath, JsonHelper::ArrayFromJson<T>);
    }
    // Like GetConfigArray, but before the activation, uses the remote text from an earlier run.
    template<class T> static std::vector<T> GetRawConfigArray(const std::string& key) {
        return Read<std::vector<T>>(key, RawRemoteText(key), "Config/" + key, JsonHelper::ArrayFromJson<T>);
    }

    // Switches.
    static bool ShouldShowRateInApp();
    static bool ShouldEnableEvent();
    static bool ShouldShowNotice();  // unused so far
    static bool ShouldShowSaw();
    static bool ShouldShowCutScene();
    static bool IsAdsInHouseActive();
    static bool IsLogAdsEnable();
    static bool ShouldEnergyAdsAlwaysShow();
    static bool ShouldUseVyrTime();  // unused so far: the game always uses the backend's time

    // Single values.
    static std::string GetPiggyBankLogicAB();
    static std::string GetABTestGroup();
    static std::string GetSickleUnlockQuest();
    static std::string QuestSuggestLogin();         // empty: never
    static std::string GetDailyQuestUnlockQuest();  // unused so far
    static std::string GetCardCollectionName();     // unused so far

    // Texts that the caller parses. Unused so far: the catalogues read them as records.
    static std::string GetRemoteQuestData();
    static std::string GetRemoteMapConfig(int islandId);

    // Records of a type that the caller chooses. Those of the merge minigames are unused so far.
    template<class T> static T GetPiggyBankData() { return GetRecord<T>("piggy_bank", "piggy_bank").value_or(T()); }
    template<class T> static T GetSaleConversionConfig() {
        return GetRecord<T>("ConfigSaleConversion", "ConfigSaleConversion").value_or(T());
    }
    template<class T> static T GetIAPConfigData() { return GetRecord<T>("iap_packs", "iap_packs").value_or(T()); }
    template<class T> static T GetPlayerClassifyData() {
        return GetRecord<T>("player_classify_data", "player_classify_data").value_or(T());
    }
    template<class T> static std::vector<T> GetAdRewardSettings() { return GetRecords<T>("ad_reward_settings", "ad_reward_settings"); }
    template<class T> static std::vector<T> GetAdFullSettings() { return GetRecords<T>("ad_full_settings", "ad_full_settings"); }
    template<class T> static std::vector<T> GetLevelBundleDatas() { return GetRecords<T>("level_bundle_data", "level_bundle_data"); }
    template<class T> static std::optional<T> GetSideQuestData(int islandId, const std::string& event = "") {
        const std::string name = event + "side_quest_" + std::to_string(islandId);
        return GetRecord<T>(ReplaceAll(name, "/", "_"), "SideQuest/" + name);
    }
    static RateConfig GetRateConfig();
    template<class T> static T GetDailyRewardConfig() { return GetRecord<T>("daily_reward", "Config/ConfigDailyReward").value_or(T()); }
    template<class T> static T GetDeepSeaConfig() { return GetRecord<T>("ConfigSaleDeepSea", "ConfigSaleDeepSea").value_or(T()); }
    template<class T> static std::vector<T> GetConfigEventSettings() {
        return GetRecords<T>("config_event_setting", "Config/ConfigEventSetting");
    }
    template<class T> static T GetMergeBeachEventConfig() {
        return GetRecord<T>("config_merge_beach_event", "Config/ConfigMergeBeachEvent").value_or(T());
    }
    template<class T> static T GetMergeFarmEventConfig() {
        return GetRecord<T>("config_merge_farm_event", "Config/ConfigMergeFarmEvent").value_or(T());
    }
    template<class T> static T GetMergeEventConfig() {
        return GetRecord<T>("config_merge_valentine_event", "Config/ConfigMergeEvent").value_or(T());
    }
    template<class T> static T GetEggMinerEventConfig() {
        return GetRecord<T>("config_egg_miner_event", "Config/ConfigEggMinerEvent").value_or(T());
    }
    template<class T> static T GetSmashEventConfig() {
        return GetRecord<T>("config_smash_easter_event", "Config/ConfigSmashEvent").value_or(T());
    }
    template<class T> static T GetBrickEventConfig() {
        return GetRecord<T>("config_brick_break_event", "Config/ConfigBrickEvent").value_or(T());
    }
    static AdsRewardValue GetAdsReward(std::string_view adsName);
    static std::optional<std::string> GetGeneralValue(const std::string& member);
    static std::optional<std::int64_t> GetGeneralNumber(const std::string& member);  // nothing if it is not an integer
    static std::vector<int> GetActiveGardenEvent();
    static std::vector<std::string> ConvertRateConfig();
    static bool ShouldShowGoodRate();  // unused so far

    // Texts that exist only on the server. Nothing before the activation. Unused so far.
    static std::optional<std::string> GetMergeFarmEntityConfig();
    static std::optional<std::string> GetMergeBeachEntityConfig();
    static std::optional<std::string> GetSmashPositionConfig();
    static std::optional<std::string> GetPearlPositionConfig();

    // Texts that an event, such as "Summer2024/", may override. Minigames use GetEventText; the others are unused so far.
    static std::optional<std::string> GetEventText(const std::string& event, const std::string& name, const std::string& generalKey);
    static std::optional<std::string> GetMergeBeachRewardConfig(const std::string& event);
    static std::optional<std::string> GetMergeFarmRewardConfig(const std::string& event);
    static std::optional<std::string> GetEggMinerRewardConfig(const std::string& event);
    static std::optional<std::string> GetSmashRewardConfig(const std::string& event);
    static std::optional<std::string> GetPearlRewardConfig(const std::string& event);
    static std::optional<std::string> GetBrickRewardConfig(const std::string& event);
    static std::optional<std::string> GetMergeRewardConfig(const std::string& event);
    static std::optional<std::string> GetMergeEntityConfig(const std::string& event);

    // Returns the service's text, even before the activation; empty for an unknown key.
    static std::string RawRemoteText(const std::string& key);
    // Returns true only once for each text of a key. Many values are read every second, but a mistake is logged only once.
    static bool IsNewMistake(const std::string& key);
    // Returns whether fetched values have been activated in this run.
    static bool AreActive() { return Revision() > 0; }
    // Increases whenever newly fetched values are activated. Code that keeps a value compares it to know when to read again.
    static int Revision();
    static void Activate();

protected:
    // Returns the remote text; empty before the activation.
    static std::string RemoteText(const std::string& key);
    static std::string PackagedText(const std::string& path);

private:
    // Returns false for a text without any data: a record without a known member, or a list of empty records only. That is a mistake in the
    // configuration, and not meant to empty a catalogue.
    template<class T> static bool HasContent(std::string_view text, const std::optional<T>&) {
        bool namesMember = !Described<T>;
        if constexpr (Described<T>)
            T::VisitMembers([&, json = Json::Parse(text)](std::string_view name, auto) { namesMember |= json.Find(name) != nullptr; });
        return namesMember;
    }
    template<class T> static bool HasContent(std::string_view, const std::vector<T>& list) {
        if constexpr (Described<T>) return std::ranges::any_of(list, [](const T& record) { return ToJson(record) != ToJson(T()); });
        else return true;
    }
    // Returns whether the text is "{}" or "[]", which is valid if there is no packaged text.
    static bool IsNone(std::string_view text) {
        const Json json = Json::Parse(text);
        return json.Members().empty() && json.Items().empty();
    }
    template<class Result> static Result Read(const std::string& key, const std::string& remote, const std::string& packagedPath,
                                              Result (*read)(std::string_view)) {
        try {
            if (!remote.empty()) {
                Result result = read(remote);
                if (HasContent(remote, result) || (packagedPath.empty() && IsNone(remote))) return result;
                throw WrongValueError("it has no known member");
            }
        } catch (const std::exception& error) {
            WarnAbout(key, error);
        }
        const std::string packaged = PackagedText(packagedPath);
        try {
            return packaged.empty() ? Result() : read(packaged);
        } catch (const JsonError& error) {
            throw ContentError("texts/" + packagedPath + ".json", error.line, error.what());
        }
    }
    static void WarnAbout(const std::string& key, const std::exception& error);
};
