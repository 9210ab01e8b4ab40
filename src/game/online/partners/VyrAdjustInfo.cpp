/*
 * Starts the Adjust service when the backend's configuration arrives, and turns logins, level
 * starts and ad impressions into its events. The constructor subscribes to configuration and
 * login; OnGetConfig adds the level and ad handlers after its attempt to start the service.
 * Handlers build an event name, and the table loaded from a text asset gives the token to send; a
 * name without a token is dropped. Preferences remember what was sent, so the limits per player,
 * count and day outlast a run.
 */
#include "game/online/partners/VyrAdjustInfo.h"

#include "backend/VyrCore.h"
#include "backend/VyrPartners.h"
#include "backend/VyrUtils.h"
#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"
#include "runtime/base/Ticks.h"
#include "services/Service.h"

namespace {
// Holds the tokens already sent, joined by commas. eventOnlyOne is the same list in memory.
constexpr std::string_view sentOnceKey = "vyr_adjust_send";

PerRun<VyrAdjustInfo> adjustInfo;

// Days are whole UTC days by the server's clock, so a wrong clock on the device does not shift
// them.
std::chrono::sys_days ServerDay() { return std::chrono::floor<std::chrono::days>(VyrCore::Instance().GetServerUtcTime()); }
std::chrono::sys_days DayOfTicks(std::int64_t ticks) { return std::chrono::floor<std::chrono::days>(TimeOfTicks(ticks)); }
}

// Accessing the instance is enough, as its constructor does the subscribing.
void VyrAdjustInfo::Initialize() { static_cast<void>(*adjustInfo); }

VyrAdjustInfo::VyrAdjustInfo() {
    VyrClient::onGetConfig->Add(this, &VyrAdjustInfo::OnGetConfig);
    VyrClient::onLoginSuccess->Add(this, &VyrAdjustInfo::OnLoginSuccess);
    LoadTable();
    eventOnlyOne = Split(Preferences::GetText(sentOnceKey), ',');
    // Splitting may yield empty entries, for example when nothing has been stored yet. Only real
    // tokens should remain in the list.
    std::erase(eventOnlyOne, "");
}

void VyrAdjustInfo::LoadTable() {
    const std::string text = TextAssetHolder::GetTextAssetContent("p-tracking");
    // Without the table every lookup fails, so no event is sent to the attribution service in this
    // run.
    if (text.empty()) return LogError("Cannot load tracking data: file not found.");
    const auto rows = JsonHelper::ArrayFromJson<PTrackingItem>(text);
    for (const PTrackingItem& row : rows) dictPtracking[row.eventName] = row;
    // Rows named a, b, a give two entries for three rows, which reveals the duplicate. The
    // exchange below then empties the table, so a single repeated name stops all of its events for
    // this run, not just its own.
    if (dictPtracking.size() == rows.size()) return LogInfo("✅ No duplicate eventName found.");
    for (const auto& [name, row] : std::exchange(dictPtracking, {}))
        if (const auto count = std::ranges::count(rows, name, &PTrackingItem::eventName); count > 1)
            LogError("Duplicate eventName: " + name + " appears " + std::to_string(count) + " times");
}

// --- Starting the service. The configuration may arrive twice; the service is started only once ---

void VyrAdjustInfo::OnGetConfig(ConfigResponse config) {
    // Any other environment leaves adjustEnvironment as it was.
    if (config.environment == Environment::Development) adjustEnvironment = AttributionEnvironment::Sandbox;
    if (config.environment == Environment::Production) adjustEnvironment = AttributionEnvironment::Production;
    Attribution* attribution = Service<Attribution>::Find();
    const std::string text = TextAssetHolder::GetTextAssetContent("AdjustSettings");
    // Returns before hasStarted is set, so a second configuration can still start the service.
    if (!attribution || text.empty()) return LogError("[VyrAdjustInfo] there is no attribution service, or it has no settings");

    const LoginInfo& login = VyrCore::Instance().GetLoginInfo();
    // Set before the service starts, so that its first events carry them. A second configuration
    // sets them again, because the test of hasStarted comes only afterwards.
    attribution->AddGlobalCallbackParameter("appId", login.appId);
    attribution->AddGlobalCallbackParameter("deviceId", login.deviceId);
    attribution->AddGlobalCallbackParameter("appVersion", login.version);
    attribution->AddGlobalCallbackParameter("os", std::to_string(login.os));
    if (std::exchange(hasStarted, true)) return;

    // Settings that cannot be parsed are logged, and the handlers below are still added. As
    // hasStarted is already true, a later configuration does not try again.
    try {
        const auto settings = FromJson<AdjustSettings>(text);
        SendSdkInfo(*attribution, settings);
        StartSdk(*attribution, settings);
    } catch (const std::exception& error) {
        LogError(std::string("SetAdjustInfo error: ") + error.what());
    }
    // Added behind the test of hasStarted, so a second configuration cannot subscribe twice and
    // have each impression counted double.
    VyrAnalytics::onMainLevelLog->Add(this, &VyrAdjustInfo::OnMainLevelLog);
    VyrAnalytics::onAdimpressionLog->Add(this, &VyrAdjustInfo::OnAdimpressionLog);
}

void VyrAdjustInfo::SendSdkInfo(Attribution& attribution, const AdjustSettings& settings) const {
    VyrPartners::Instance().SetFunctionGetAdjustId([](VyrPartners::IdAction then) { Service<Attribution>::Find()->GetDeviceId(then); });
    const std::string environment = adjustEnvironment == AttributionEnvironment::Sandbox ? "Sandbox" : "Production";
    // Captures copies, because the settings are a local of OnGetConfig and the version may arrive
    // after that method has returned.
    attribution.GetVersion([=](const std::string& version) { VyrPartners::SetAdjustInfo({settings.appToken, environment, version}); });
}

void VyrAdjustInfo::StartSdk(Attribution& attribution, const AdjustSettings& settings) {
    // The service is started only from here, with the environment from the backend, so settings
    // that do not leave the start to the game are refused.
    if (!settings.startManually) return LogError("Please set Adjust is Start SDK Manually!");
    if (settings.appToken.empty()) return LogError("[VyrAdjustInfo] the app token is empty");
    // The callbacks keep `this`, so the instance must outlive the service's use of them. Verbose
    // output is limited to the sandbox, as are the receipts in LogReceipt.
    attribution.Start({
        .appToken = settings.appToken,
        .environment = adjustEnvironment,
        .verbose = adjustEnvironment == AttributionEnvironment::Sandbox,
        .onAttributionChanged = [this](const AttributionData& data) { OnAttributionChanged(data); },
        .onEventSuccess = [this](const AttributionReceipt& receipt) { LogReceipt(receipt, "OnEventSuccess", "adjust_event_success_log"); },
        .onEventFailure = [this](const AttributionReceipt& receipt) { LogReceipt(receipt, "OnEventFailure", "adjust_event_fail_log"); },
    });
}

// --- Events for the attribution service ---

void VyrAdjustInfo::OnLoginSuccess() {
    VyrCore& client = VyrCore::Instance();
    if (Attribution* attribution = Service<Attribution>::Find()) attribution->AddGlobalCallbackParameter("userId", client.UserId());
    // Hands over a network that OnAttributionChanged received before the login. The exchange
    // empties the field, so it is used only once.
    client.Login().SetInstallChannel(std::exchange(pendingChannel, ""));
    // Counts the change of UTC days, not periods of 24 hours. Installed on 3 March at 23:00 and
    // logged in on 4 March at 01:00 gives Day1_retention; on the day of installation it is
    // Day0_retention. Days without a row in the table send nothing.
    if (const auto installed = client.Login().GetInstallDate())
        SendOnce("Day" + std::to_string((ServerDay() - DayOfTicks(*installed)).count()) + "_retention");
}

void VyrAdjustInfo::OnMainLevelLog(std::string level, LevelTrackingStatus status) {
    // Level "12" gives Start_level_12, sent only the first time that the level starts, and only if
    // the table has that name.
    if (status == LevelTrackingStatus::start) SendOnce("Start_level_" + level);
}

void VyrAdjustInfo::OnAdimpressionLog(std::string, std::string adType) {
    // Text that has no known ad type is treated as type 0.
    const AdType type = AdType(VyrUtils::GetAdType(adType).value_or(0));
    if (type == AdType::videoReward) {
        // A rewarded ad is reported in three ways: each impression, its number in the player's
        // total, and the first one of the day. Interstitials follow the same pattern, while
        // banners have no running number.
        Send("Reward_impression");
        SendCounted("Show_reward_", "vyr_show_ad_reward");
        SendDaily("Reward_Impression_day", "vyr_show_ad_reward_last");
    } else if (type == AdType::interstitial) {
        Send("Inter_impression");
        SendCounted("Show_adfull_", "vyr_show_ad_full");
        SendDaily("Interstitial_Impression_day", "vyr_show_ad_inter_last");
    } else if (type == AdType::banner) {
        Send("Banner_impression");
        SendDaily("Banner_Impression_day", "vyr_show_ad_banner_last");
    }
}

void VyrAdjustInfo::Send(const std::string& eventName) const {
    const auto row = dictPtracking.find(eventName);
    Attribution* attribution = Service<Attribution>::Find();
    // Drops the event without a message if the service, the row or the token is missing, so
    // callers may pass names that the table does not contain.
    if (attribution && row != dictPtracking.end() && !row->second.eventToken.empty()) attribution->Event(row->second.eventToken, {});
}

void VyrAdjustInfo::SendOnce(const std::string& eventName) {
    const auto row = dictPtracking.find(eventName);
    if (row == dictPtracking.end()) return;
    const std::string& token = row->second.eventToken;
    // Compares tokens, not names. Two names that share a token are therefore sent once between
    // them.
    if (token.empty() || std::ranges::find(eventOnlyOne, token) != eventOnlyOne.end()) return;
    Send(eventName);
    eventOnlyOne.push_back(token);
    // Extends the stored list as well, or the event would be sent again in the next run. With
    // "abc" stored, the token "def" makes it "abc,def".
    const std::string before = Preferences::GetText(sentOnceKey);
    Preferences::SetText(sentOnceKey, before.empty() ? token : before + "," + token);
}

void VyrAdjustInfo::SendCounted(const std::string& eventPrefix, std::string_view countKey) {
    // The number grows with each ad, whether or not the table has a row for it. A stored 4 gives
    // Show_reward_5; rows for selected numbers thus act as milestones.
    const std::int64_t count = Preferences::GetInt(countKey) + 1;
    SendOnce(eventPrefix + std::to_string(count));
    Preferences::SetInt(countKey, count);
}

void VyrAdjustInfo::SendDaily(const std::string& eventName, std::string_view dayKey) const {
    // The ticks of the day's start are the same for every call on that day. Ads at 23:59 and 00:01
    // UTC have different texts, so both are sent.
    const std::string today = std::to_string(TicksOf(ServerDay()));
    if (Preferences::GetText(dayKey) == today) return;
    Send(eventName);
    Preferences::SetText(dayKey, today);
}

// --- Reports to the backend ---

void VyrAdjustInfo::OnAttributionChanged(const AttributionData& data) {
    VyrCore::Instance().Login().SetInstallChannel(data.network);
    // Before the login, the network is also kept so that OnLoginSuccess can set it again for the
    // user who logs in.
    if (!VyrCore::Instance().IsLoggedIn()) pendingChannel = data.network;
    // Copies the data, since the device ID may arrive after the reference has become invalid. A
    // missing cost is reported as 0.
    Service<Attribution>::Find()->GetDeviceId([data](const std::string& adid) {
        VyrAnalytics::LogEvent("adjust_attribution_log", {{"adid", adid},
                                                          {"network", data.network},
                                                          {"adgroup", data.adgroup},
                                                          {"campaign", data.campaign},
                                                          {"creative", data.creative},
                                                          {"clickLabel", data.clickLabel},
                                                          {"trackerName", data.trackerName},
                                                          {"trackerToken", data.trackerToken},
                                                          {"costType", data.costType},
                                                          {"costAmount", data.costAmount.value_or(0)},
                                                          {"costCurrency", data.costCurrency},
                                                          {"fbInstallReferrer", data.fbInstallReferrer}});
    });
}

void VyrAdjustInfo::LogReceipt(const AttributionReceipt& receipt, const std::string& said, const std::string& eventName) const {
    // Receipts are for testing; outside the sandbox they are neither logged nor sent to the
    // backend.
    if (adjustEnvironment != AttributionEnvironment::Sandbox) return;
    LogInfo("Adjust " + said + ": " + receipt.message);
    VyrAnalytics::LogEvent(eventName, {{"adid", receipt.adid},
                                       {"message", receipt.message},
                                       {"timestamp", receipt.timestamp},
                                       {"eventToken", receipt.eventToken},
                                       {"callbackId", receipt.callbackId}});
}
