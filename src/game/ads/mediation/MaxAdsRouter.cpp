/*
 * Collects ad unit IDs and configuration, then runs rewarded and interstitial ads through one
 * controller. OnCreated registers the listeners and fills units and maxConfig; the backend's
 * configuration also triggers the request for its unit IDs. WaitAndLoadAds waits for the SDK and,
 * for a limited time, for both backend answers. Only then are the collected values handed to the
 * controller and loading started, so a source has to write to units or maxConfig before that point
 * to have an effect.
 */
#include "game/ads/mediation/MaxAdsRouter.h"

#include "game/ads/mediation/MaxAdsRouterTracking.h"
#include "game/ads/mediation/MultipleAdUnitIdMaxAdsController.h"
#include "game/ads/mediation/OneAdUnitIdMaxAdsController.h"
#include "game/ads/requests/AdsEvents.h"
#include "game/online/partners/MAXImpressionTracking.h"
#include "game/online/partners/VyrMaxInfo.h"
#include "game/online/partners/VyrMaxInitialization.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"

namespace {
constexpr std::string_view PREF_KEY_MAX_CONFIG = "Prefs_Max_Config";

void LogRouter(const std::string& text, LogLevel level = LogLevel::Info) { Log(level, "MaxAdsRouter - " + text); }
}

void MaxAdsRouter::OnCreated() {
    for (const AdFormat format : fullScreenFormats) ListenToMediation(format);
    GetAdUnitIdFromVyrSettings();
    LoadCachedMaxConfig();
    // OnConfig may run inside this call if the backend has already answered, so the older sources
    // are read first.
    LoadVyrConfig();
}

void MaxAdsRouter::OnFirstFrame() {
    // Gives early calls a controller to reach, though it has no unit IDs yet. It stays in use
    // unless CreateController replaces it.
    controller = std::make_unique<OneAdUnitIdMaxAdsController>();
    StartRoutine(WaitAndLoadAds());
}

// --- Implementation of IAdsInterface ---

bool MaxAdsRouter::HasController() const {
    if (!controller) MaxAdsRouterTracking::ControllerNull();
    return bool(controller);
}

void MaxAdsRouter::LoadRewardedVideo() {
    if (HasController()) controller->Load(AdFormat::Rewarded);
}

void MaxAdsRouter::LoadInterstitial() {
    if (HasController()) controller->Load(AdFormat::Interstitial);
}

void MaxAdsRouter::ShowVideoAds(AdAction onUserEarnedReward, AdAction onAdClosed, AdAction onShowFail) {
    if (HasController()) controller->Show(AdFormat::Rewarded, onUserEarnedReward, onAdClosed, onShowFail);
    else CallIfGiven(onShowFail);
}

void MaxAdsRouter::ShowInterstitial(AdAction onAdClosed, AdAction onShowFail) {
    if (HasController()) controller->Show(AdFormat::Interstitial, {}, onAdClosed, onShowFail);
    else CallIfGiven(onShowFail);
}

// --- Events of the mediation ---

void MaxAdsRouter::ListenToMediation(AdFormat format) {
    using Unit = const std::string&;
    Mediation::Events& on = Mediation::On(format);
    const auto markClick = [&](Mediation::Events::Step& step, bool clicked) {
        // This inner lambda is stored and outlives the call, so it copies format and clicked. The
        // outer one captures by reference, which is enough because it runs only within this
        // method.
        step.Add(this, [=, this](Unit, const AdInfo&) { isClicked[format] = clicked; });
    };
    const auto passOn = [&](Mediation::Events::Step& step, void (MaxUnitsController::*handler)(AdFormat, Unit)) {
        step.Add(this, [=, this](Unit unit, const AdInfo&) {
            // The controller is looked up when the event arrives, so the listeners keep working
            // after CreateController has replaced it.
            if (controller) (*controller.*handler)(format, unit);
        });
    };
    // A click stays marked while the ad is hidden. The next load result or display of the same
    // format clears it, as does ReleaseMarkAdClick.
    markClick(on.onLoaded, false);
    markClick(on.onLoadFailed, false);
    markClick(on.onDisplayed, false);
    markClick(on.onClicked, true);
    passOn(on.onLoaded, &MaxUnitsController::OnLoaded);
    passOn(on.onLoadFailed, &MaxUnitsController::OnLoadFailed);
    passOn(on.onDisplayFailed, &MaxUnitsController::OnFailedToDisplay);
    passOn(on.onHidden, &MaxUnitsController::OnHidden);
    on.onDisplayed.Add(this, [format](Unit unit, const AdInfo&) {
        MaxFormat::Of(format).Log("ShowSuccess(" + unit + ")");
        AdsEvents::RaiseAdShown("MaxAdsRouter", format == AdFormat::Rewarded ? VideoKind() : InterstitialKind());
    });
    on.onClicked.Add(this, [format](Unit unit, const AdInfo&) { MaxFormat::Of(format).Log("Click(" + unit + ")"); });
    on.onRevenuePaid.Add(this, &MaxAdsRouter::LogImpression);
    on.onRevenuePaid.Add(this, [=, this](Unit unit, const AdInfo& info) {
        if (controller) controller->OnRevenuePaid(format, unit, info.revenue);
    });
    on.onRewardReceived.Add(this, [this](Unit unit, const AdInfo&) {
        if (controller) controller->OnRewardReceived(unit);
    });
}

void MaxAdsRouter::LogImpression(const std::string& unit, const AdInfo& info) {
    MAXImpressionTracking::LogImpression(info, unit, {GetTargetLevel(), GetGroup(), GetSubGroup(), GetUserType()});
}

// --- Loading units and configuration. Later sources replace earlier ones ---

void MaxAdsRouter::GetAdUnitIdFromVyrSettings() {
    const std::optional<VyrSettings> settings = VyrSettings::LoadSettings();
    if (!settings) {
        MaxAdsRouterTracking::VyrSettingsNull();
        // The default IDs stay empty here, but the backend's lists can still fill them.
        return LogRouter("VyrSettings not found", LogLevel::Error);
    }
    LogRouter("GetAdUnitIdFromVyrSettings");
    for (const AdFormat format : fullScreenFormats)
        if (const AdUnit* unit = settings->GetMAXAdUnit(MaxFormat::Of(format).defaultUnit)) units[format].defaultId = unit->adUnitId;
    LogRouter("VyrSettings: Reward=" + units.rewarded.defaultId + ", Inter=" + units.interstitial.defaultId);
}

void MaxAdsRouter::LoadCachedMaxConfig() {
    const std::string cached = Preferences::GetText(PREF_KEY_MAX_CONFIG);
    if (cached.empty()) return;
    try {
        // The text is parsed before anything is assigned, so a cached value that cannot be parsed
        // leaves the current settings unchanged.
        ApplyConfig(FromJson<MaxConfig>(cached));
        LogRouter("Loaded cached MaxConfig");
    } catch (const std::exception& error) {
        LogRouter(std::string("Failed to parse cached MaxConfig: ") + error.what(), LogLevel::Warning);
    }
}

void MaxAdsRouter::LoadVyrConfig() {
    const VyrClient* client = VyrClient::GetInstance();
    // Usually the backend has answered already, and the event will not be raised again.
    if (client && client->GetCurrentConfig()) OnConfig(*client->GetCurrentConfig());
    else VyrClient::onGetConfig->Add(this, &MaxAdsRouter::OnConfig);
}

void MaxAdsRouter::OnConfig(ConfigResponse config) {
    LoadConfig(config.data);
    InitAdUnitIdFromVyrServer();
}

void MaxAdsRouter::LoadConfig(const std::string& configData) {
    // Set before the text is examined, so that an empty or malformed configuration also ends the
    // wait in WaitAndLoadAds.
    loadConfigFromServerFinish = true;
    if (configData.empty()) return;
    try {
        const Json member = Json::Parse(configData)["maxConfig"];
        if (member.IsNull()) return;
        // The member may be an object or a text that contains JSON; both forms end up as the same
        // kind of text for the cache.
        const std::string text = member.IsText() ? member.AsText() : member.ToText();
        // Checked before saving, because the next run reads the saved text back as its
        // configuration.
        if (!Json::Parse(text).IsObject()) throw WrongValueError("maxConfig is not a JSON object");
        Preferences::SetText(PREF_KEY_MAX_CONFIG, text);
        Preferences::Save();
        ApplyConfig(FromJson<MaxConfig>(text));
    } catch (const std::exception&) {
        MaxAdsRouterTracking::ConfigParseException();
        LogException("MaxAdsRouter");
    }
}

void MaxAdsRouter::ApplyConfig(MaxConfig config) {
    maxConfig = std::move(config);
    // A configuration without a value keeps the earlier one. If the cached one switched autoLoad
    // off and the backend's says nothing, it stays off.
    for (const AdFormat format : fullScreenFormats)
        units[format].autoLoad = (maxConfig.*MaxFormat::Of(format).isAutoLoad).value_or(units[format].autoLoad);
    // Zero or a negative number keeps the previous timeout: after a cached 3, a 0 from the backend
    // leaves 3.
    if (maxConfig.delayTimeoutSecond > 0) delayTimeoutSecond = maxConfig.delayTimeoutSecond;
    LogRouter(FormatValues("Config applied: AutoReward={0}, AutoInter={1}, DelayTimeout={2}", units.rewarded.autoLoad,
                           units.interstitial.autoLoad, ToText(delayTimeoutSecond)));
}

void MaxAdsRouter::InitAdUnitIdFromVyrServer() {
    // Only the success callback uses the router, so only that one is wrapped in IfAlive.
    VyrApp::GetMaxAdUnitIds(IfAlive(this, [this](const VyrApp::AdUnitIds& ids) { TakeAdUnitIds(ids); }),
                            [](std::int64_t status, const std::string& message) {
                                MaxAdsRouterTracking::ServerGetAdUnitIdError(status);
                                LogRouter("GetMaxAdUnitIds error: " + message, LogLevel::Error);
                            });
}

// Also called if the request failed, with an empty list.
void MaxAdsRouter::TakeAdUnitIds(const VyrApp::AdUnitIds& ids) {
    // Set for an empty list too, so a failed request does not hold up the start until the timeout.
    getAdUnitIdFromServerFinish = true;
    if (!ids.empty()) LogRouter("GetMaxAdUnitIds Success");
    for (const AdFormat format : fullScreenFormats) {
        const auto listed = ids.find(MaxFormat::Of(format).listed);
        if (listed == ids.end() || listed->second.empty()) continue;
        units[format].listed = listed->second;
        // The last listed ID becomes the default: for the list a, b, c it is c, which replaces the
        // packaged ID.
        units[format].defaultId = listed->second.back();
        LogRouter(FormatValues("Server {0}: {1} (total: {2})", MaxFormat::Of(format).word, units[format].defaultId, listed->second.size()));
    }
}

// --- Starting. Answers that the backend sends later are not used ---

Routine MaxAdsRouter::WaitAndLoadAds() {
    // This wait has no time limit; the timeout below starts only after the SDK is ready.
    co_await Until(VyrMaxInitialization::IsInitSuccess);
    LogRouter("MaxSdk Ready");
    const auto hasAnswers = [this] { return getAdUnitIdFromServerFinish && loadConfigFromServerFinish; };
    // The loop reads delayTimeoutSecond again each frame, so a configuration that arrives
    // meanwhile can move the deadline.
    const double start = Clock::GameSeconds();
    while (!hasAnswers() && Clock::GameSeconds() - start < delayTimeoutSecond) co_await NextFrame();
    if (!hasAnswers()) {
        MaxAdsRouterTracking::WaitAndLoadTimeout();
        LogRouter(
            FormatValues("Timeout/Fail waiting server: UnitId={0}, Config={1}", getAdUnitIdFromServerFinish, loadConfigFromServerFinish),
            LogLevel::Warning);
    }
    // The order matters: a replaced controller starts without configuration or IDs, and loading
    // needs both.
    CreateController();
    ConfigureController();
    for (const AdFormat format : fullScreenFormats) StartLoading(format);
    // An exception from the overridable hook is caught here, so SendMaxInfo still runs.
    try {
        OnMaxSdkInitializedEventSuccess(*VyrMaxInitialization::GetSdkConfiguration());
    } catch (const std::exception&) {
        MaxAdsRouterTracking::InitSdkException();
        LogException("MaxAdsRouter");
    }
    SendMaxInfo();
}

void MaxAdsRouter::CreateController() {
    // One format with several units is enough: three rewarded units and one interstitial unit give
    // both formats the multiple-unit controller.
    if (units.rewarded.listed.size() <= 1 && units.interstitial.listed.size() <= 1) return;
    // The assignment destroys the controller from OnFirstFrame, along with any state it has
    // gathered.
    controller = std::make_unique<MultipleAdUnitIdMaxAdsController>();
    LogRouter("Created MultipleAdUnitIdMaxAdsController");
}

void MaxAdsRouter::ConfigureController() {
    controller->SetMaxConfig(maxConfig);
    for (const AdFormat format : fullScreenFormats) {
        if (!units[format].defaultId.empty()) {
            controller->SetAdUnitId(format, units[format].defaultId);
            continue;
        }
        // A missing ID is only reported, so the other format can still be set up.
        MaxAdsRouterTracking::AdUnitIdEmpty(format);
        LogRouter(MaxFormat::Of(format).fullWord + "AdUnitId is empty!", LogLevel::Error);
    }
    for (const AdFormat format : fullScreenFormats)
        if (!units[format].listed.empty()) controller->SetAdUnitIds(format, units[format].listed);
    LogRouter(FormatValues("Set AdUnitIds: Reward={0}, Inter={1}, RewardList={2}, InterList={3}", units.rewarded.defaultId,
                           units.interstitial.defaultId, units.rewarded.listed.size(), units.interstitial.listed.size()));
}

void MaxAdsRouter::StartLoading(AdFormat format) {
    // Only the automatic start depends on autoLoad. LoadRewardedVideo and LoadInterstitial do not
    // check it.
    if (units[format].autoLoad) return controller->Load(format);
    MaxAdsRouterTracking::AutoLoadDisabledByConfig(format);
    LogRouter("AutoLoad " + MaxFormat::Of(format).fullWord + " is DISABLED by config", LogLevel::Warning);
}

void MaxAdsRouter::SendMaxInfo() const {
    std::vector<AdUnit> inUse = VyrMaxInfo::GetMAXAdUnits();
    for (const AdFormat format : fullScreenFormats) {
        const MaxFormat& kind = MaxFormat::Of(format);
        const int number = int(kind.listed);
        // Removes this format's units before adding those in use; units of other formats stay in
        // the report.
        std::erase_if(inUse, [number](const AdUnit& unit) { return unit.adFormat == number; });
        // Without a list the default ID is sent under its settings name. With the list a, b two
        // entries are sent, each named by its own ID.
        if (units[format].listed.empty()) inUse.push_back({kind.defaultUnit, units[format].defaultId, number});
        for (const std::string& id : units[format].listed) inUse.push_back({id, id, number});
    }
    VyrMaxInfo::SendMaxInfo(inUse);
}
