#include "game/core/RemoteSettings.h"

#include "game/core/TextAssetHolder.h"
#include "game/core/Utils.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"
#include "services/RemoteConfig.h"
#include "services/Service.h"

static PerRun<int> revision;
static PerRun<std::set<std::pair<std::string, std::string>>> mistakes;  // reported keys and their texts

int RemoteSettings::Revision() { return *revision; }
void RemoteSettings::Activate() { ++*revision; }

std::string RemoteSettings::RawRemoteText(const std::string& key) {
    const RemoteConfig* service = Service<RemoteConfig>::Find();
    return service ? service->Text(key) : "";
}

std::string RemoteSettings::RemoteText(const std::string& key) { return AreActive() ? RawRemoteText(key) : ""; }
std::string RemoteSettings::PackagedText(const std::string& path) { return TextAssetHolder::GetTextAssetContent(path); }

bool RemoteSettings::IsNewMistake(const std::string& key) { return mistakes->emplace(key, RawRemoteText(key)).second; }

void RemoteSettings::WarnAbout(const std::string& key, const std::exception& error) {
    if (!IsNewMistake(key)) return;
    LogWarning("[RemoteSettings] " + key + " is invalid, so the packaged text is used: " + error.what());
}

// --- Switches ---

// Reads a switch, which accepts several words for yes and no. Any other text is logged as a mistake and counts as `otherwise`.
static bool IsYes(const std::string& key, bool otherwise) {
    static const std::set<std::string> yes{"1", "true", "t", "yes", "y", "on"}, no{"0", "false", "f", "no", "n", "off", ""};
    const std::string text = ToLower(RemoteSettings::RawRemoteText(key));
    if (yes.contains(text)) return true;
    if (no.contains(text)) return false;
    if (RemoteSettings::IsNewMistake(key)) LogError("[RemoteSettings] " + key + " is neither yes nor no: " + text);
    return otherwise;
}

static bool Is(const std::string& remote, std::string_view yes, bool otherwise) { return remote.empty() ? otherwise : remote == yes; }

bool RemoteSettings::ShouldShowRateInApp() { return Is(RemoteText("in_app_rating"), "true", false); }
bool RemoteSettings::ShouldEnableEvent() { return Is(RemoteText("should_enable_event"), "1", true); }
bool RemoteSettings::ShouldShowNotice() { return Is(RemoteText("should_show_notice"), "1", false); }
bool RemoteSettings::ShouldShowSaw() { return Is(RemoteText("should_show_saw"), "1", true); }
bool RemoteSettings::ShouldShowCutScene() { return Is(RemoteText("should_show_cut_scene"), "1", true); }
bool RemoteSettings::IsAdsInHouseActive() { return Is(RemoteText("ads_in_house"), "true", true); }
bool RemoteSettings::IsLogAdsEnable() {
    const std::string remote = ToLower(RemoteText("log_ads_enable"));
    return remote.empty() || remote == "true" || remote == "1";
}
bool RemoteSettings::ShouldEnergyAdsAlwaysShow() { return !AreActive() || IsYes("should_energy_ads_always_show", true); }
bool RemoteSettings::ShouldUseVyrTime() { return IsYes("use_vyr_time", false); }

// --- Single values ---

static std::string Or(std::string remote, std::string_view otherwise) { return remote.empty() ? std::string(otherwise) : remote; }

std::string RemoteSettings::GetPiggyBankLogicAB() { return Or(RemoteText("piggy_bank_logic"), "B"); }
std::string RemoteSettings::GetABTestGroup() { return Or(RemoteText("ab_test_group"), "A"); }
std::string RemoteSettings::GetSickleUnlockQuest() { return Or(RemoteText("sickle_unlock_quest"), "q10_02"); }
std::string RemoteSettings::QuestSuggestLogin() {
    const std::string quest = Or(RemoteText("should_suggest_login"), "q12_03");
    return quest == "0" ? "" : quest;
}
std::string RemoteSettings::GetDailyQuestUnlockQuest() { return RemoteText("daily_quest_unlock_quest"); }
std::string RemoteSettings::GetCardCollectionName() { return Or(RemoteText("card_collection"), "album"); }

// --- Texts ---

std::string RemoteSettings::GetRemoteQuestData() { return Or(RemoteText("remote_quest_data"), "[]"); }
std::string RemoteSettings::GetRemoteMapConfig(int islandId) { return RemoteText("map_config_" + std::to_string(islandId)); }

// --- Records ---

AdsRewardValue RemoteSettings::GetAdsReward(std::string_view adsName) {
    for (const AdsRewardValue& reward : GetRecords<AdsRewardValue>("ads_reward", "ads_reward"))
        if (reward.adsName == adsName) return reward;
    return {std::string(adsName), "", 1};
}

std::optional<std::string> RemoteSettings::GetGeneralValue(const std::string& member) {
    const Json values = GetRecord<Json>("general_value", "GeneralValueConfig").value_or(Json());
    const Json* value = values.Find(member);
    return value ? std::optional(value->AsText()) : std::nullopt;
}

std::optional<std::int64_t> RemoteSettings::GetGeneralNumber(const std::string& member) {
    return ParseInt(GetGeneralValue(member).value_or(""));
}

std::vector<int> RemoteSettings::GetActiveGardenEvent() { return GetRecords<int>("active_garden_event", "ActiveGardenEvent"); }

RateConfig RemoteSettings::GetRateConfig() { return GetRecord<RateConfig>("rate_configs", "rate_configs").value_or(RateConfig()); }
std::vector<std::string> RemoteSettings::ConvertRateConfig() { return GetRateConfig().quest_id; }
bool RemoteSettings::ShouldShowGoodRate() { return GetRateConfig().shouldShowGoodRate; }

// --- Only from the server ---

static std::optional<std::string> OnlyRemote(const std::string& key) {
    return RemoteSettings::AreActive() ? std::optional(RemoteSettings::RawRemoteText(key)) : std::nullopt;
}

std::optional<std::string> RemoteSettings::GetMergeFarmEntityConfig() { return OnlyRemote("config_merge_farm_entity"); }
std::optional<std::string> RemoteSettings::GetMergeBeachEntityConfig() { return OnlyRemote("config_merge_beach_entity"); }
std::optional<std::string> RemoteSettings::GetSmashPositionConfig() { return OnlyRemote("config_smash_easter_position"); }
std::optional<std::string> RemoteSettings::GetPearlPositionConfig() { return OnlyRemote("config_pearl_position"); }

// --- Texts per event: the event's remote text, else its packaged text, else the general ones ---

static std::optional<std::string> NonEmpty(std::string text) { return text.empty() ? std::nullopt : std::optional(std::move(text)); }

std::optional<std::string> RemoteSettings::GetEventText(const std::string& event, const std::string& name, const std::string& generalKey) {
    const auto remote = [](const std::string& key) {
        return RemoteSettings::AreActive() ? NonEmpty(RemoteSettings::RawRemoteText(key)) : std::nullopt;
    };
    const auto packaged = [](const std::string& path) { return NonEmpty(TextAssetHolder::GetTextAssetContent(path)); };
    if (!event.empty()) {
        if (auto text = remote(ReplaceAll(event + name, "/", "_"))) return text;
        if (auto text = packaged(event + name)) return text;
    }
    if (auto text = remote(generalKey)) return text;
    return generalKey == name ? packaged(name) : std::nullopt;
}

std::optional<std::string> RemoteSettings::GetMergeBeachRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigMergeBeachReward", "ConfigMergeBeachReward");
}
std::optional<std::string> RemoteSettings::GetMergeFarmRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigMergeFarmReward", "ConfigMergeFarmReward");
}
std::optional<std::string> RemoteSettings::GetEggMinerRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigEggMinerReward", "ConfigEggMinerReward");
}
std::optional<std::string> RemoteSettings::GetSmashRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigSmashReward", "ConfigSmashReward");
}
std::optional<std::string> RemoteSettings::GetPearlRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigPearlReward", "ConfigPearlReward");
}
std::optional<std::string> RemoteSettings::GetBrickRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigBrickBreakReward", "ConfigBrickBreakReward");
}
std::optional<std::string> RemoteSettings::GetMergeRewardConfig(const std::string& event) {
    return GetEventText(event, "ConfigMergeValentineReward", "config_merge_valentine_reward");
}
std::optional<std::string> RemoteSettings::GetMergeEntityConfig(const std::string& event) {
    return GetEventText(event, "ConfigMergeValentineEntity", "config_merge_valentine_entity");
}
