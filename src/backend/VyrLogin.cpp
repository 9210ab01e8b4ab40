#include "backend/VyrLogin.h"

#include "backend/Constants.h"
#include "backend/DomainHelper.h"
#include "backend/EventQueue.h"
#include "backend/SaveLoginService.h"
#include "backend/VyrAnalytics.h"
#include "backend/VyrClient.h"
#include "backend/VyrUser.h"
#include "backend/VyrUtils.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"

static constexpr int attempts = 10;
static constexpr double secondsBetweenAttempts = 10;
static constexpr double secondsThatProveAToken = 5;

static constexpr const char* countryKey = "CountryCode";
static constexpr const char* channelKey = "vyr_install_channel";
static constexpr const char* campaignKey = "vyr_ua_campaign";

static PerRun<std::string> countryAddress;

std::string& VyrLogin::CountryAddress() { return *countryAddress; }

// --- The record ---

const LoginInfo& VyrLogin::Renew(std::string_view deviceId) {
    info = LoginInfo::OfThisDevice(client.Settings().appId);
    if (!deviceId.empty()) info->deviceId = deviceId;
    return *info;
}

LoginInfo& VyrLogin::GetLoginInfo() {
    if (!info) Renew("");
    info->userClassify = userClassify;
    info->sessionId = VyrSession::GetCurrentSessionId();
    return *info;
}

void VyrLogin::SetUserClassify(std::string_view group) {
    if (userClassify.empty()) userClassify = group;
    else LogError("UserClassify is set only once");
}

void VyrLogin::SetInstallChannel(const std::string& channel) {
    if (channel.empty()) return;
    Preferences::SetText(channelKey, channel);
    if (IsLoggedIn()) VyrUser::UpdateInstallChannel(channel, userClassify);
}

void VyrLogin::SetUATracking(const std::string& channel, const std::string& campaign) {
    if (!channel.empty()) Preferences::SetText(channelKey, channel);
    if (!campaign.empty()) Preferences::SetText(campaignKey, campaign);
    if (IsLoggedIn()) VyrUser::UpdateUATracking(channel, campaign, userClassify);
}

std::string VyrLogin::GetInstallChannel() { return Preferences::GetText(channelKey); }
std::string VyrLogin::GetUACampaign() { return Preferences::GetText(campaignKey); }

// --- Logging in ---

void VyrLogin::Init(std::string_view deviceId) {
    Renew("");
    info->deviceId = deviceId;
    Init();
}

void VyrLogin::Init() {
    LogInfo(std::string("Vyr Environment: ") + (client.GetEnvironment() == Environment::Development ? "Development" : "Production"));
    client.EnsureAppLaunched();
    GetLoginInfo().installChannel = GetInstallChannel();
    DomainHelper::SetDomain(client.GetEnvironment());
    token.clear();
    firstAttempt = true;
    attemptsLeft = attempts;
    Login();
    if (!keeper) keeper = client.StartRoutine(KeepLoggedIn());
}

void VyrLogin::Login() {
    if (!info || !info->IsValid() || attemptsLeft < 1) return;
    --attemptsLeft;
    info->sessionId = VyrSession::GetCurrentSessionId();
    info->countryCode = Preferences::GetText(countryKey);
    if (std::exchange(firstAttempt, false)) VyrAnalytics::LoginLog(&*info);
    if (info->countryCode.empty()) LookUpCountry([this] { Send(false); });
    else Send(true);
}

void VyrLogin::LookUpCountry(std::function<void()> then) {
    if (CountryAddress().empty()) return then();
    const HttpRequest request{.url = CountryAddress(), .timeoutSeconds = double(client.Settings().requestTimeOut)};
    Http::Send(request, [this, self = Handle(&client), then = std::move(then)](const HttpAnswer& answer) {
        if (!self) return;
        if (!answer.IsSuccess()) LogError("GetCountryCode Error: " + (answer.error.empty() ? std::to_string(answer.status) : answer.error));
        const auto place = answer.IsSuccess() ? Json::TryParse(answer.body) : std::nullopt;
        info->countryCode = place ? (*place)["country"].AsText() : "";
        Preferences::SetText(countryKey, info->countryCode);
        Preferences::Save();
        then();
    });
}

void VyrLogin::Send(bool countryWasKnown) {
    Send([this, countryWasKnown](std::int64_t status, const std::string& message) { OnFailed(status, message, countryWasKnown); });
}

void VyrLogin::Send(std::function<void(std::int64_t, const std::string&)> onError) {
    RequestInfo request{.uri = DomainHelper::GetLoginUrl(client.GetRequestContentType()), .method = "POST"};
    VyrSerializer::Write(request, *info, client.GetRequestContentType());
    client.SendRequest<LoginResponse>(
        std::move(request),
        [this](const LoginResponse& answer) {
            ++answers;
            ProcessLoginInfo(answer);
        },
        [this, onError = std::move(onError)](std::int64_t status, const std::string& message) {
            ++answers;
            if (onError) onError(status, message);
        });
}

void VyrLogin::OnFailed(std::int64_t status, const std::string& message, bool countryWasKnown) {
    SaveLoginService::WriteFileSync(*info);
    if (countryWasKnown && status == 500) attemptsLeft = 0;
    if (client.AllowLogRuntime()) LogError("Fail to login: " + std::to_string(status) + " " + message);
    TryLater();
}

bool VyrLogin::Drop(std::string_view refused) {
    if (refused.empty() || token != refused) return false;
    if (Clock::RealSeconds() - tokenSince >= secondsThatProveAToken) attemptsLeft = attempts;
    token.clear();
    return true;
}

void VyrLogin::TryLater() {
    client.StopRoutine(retry);
    retry = client.DelayInvoke([this] { Login(); }, secondsBetweenAttempts);
}

void VyrLogin::ProcessLoginInfo(const LoginResponse& answer) {
    if (answer.accessToken.empty()) return TryLater();
    client.StopRoutine(retry);
    token = ReplaceAll(answer.accessToken, " ", "");
    tokenSince = Clock::RealSeconds();
    client.ServerTime().Sync(answer.utcTime);
    EventQueue::AdjustPendingEventQueue(client.ServerTime());
    userId = answer.userId;
    shouldRelogin = false;
    allowTracking = answer.allowTracking;
    isNewUser = answer.isNew;
    if (answer.createdAt > 0) createdAt = answer.createdAt;
    auto& constants = vyr::Constants::Current();
    if (answer.logBatchSize > 0) constants.logBatchSize = answer.logBatchSize;
    if (answer.delayTimeSendScore > 0) constants.delayTimeSendScore = answer.delayTimeSendScore;
    if (answer.delaySendTimePlay > 0) constants.delaySendTimePlay = answer.delaySendTimePlay;
    Announce();
}

void VyrLogin::Announce() {
    VyrClient::onLoginSuccess->Invoke();
    client.SendSdkInfo("vyrSdk", VyrUtils::GetVyrSDKVersion());
    client.SendSdkInfo("runtimeVersion", VyrUtils::GetAppVersion());
    if (client.AllowLogRuntime()) LogInfo("[VyrLogin] logged in");
    VyrUser::SendFcmTokenFromCache();
}

Routine VyrLogin::KeepLoggedIn() {
    while (true) {
        co_await Until([this] { return shouldRelogin; });
        VyrAnalytics::LoginLog(&GetLoginInfo());
        while (shouldRelogin) {
            const int before = answers;
            Send(nullptr);
            co_await Until([this, before] { return answers != before; });
            if (shouldRelogin) co_await RealSeconds(secondsBetweenAttempts);
        }
    }
}

Routine VyrLogin::WaitForLogin(std::function<void()> then, double limit, std::function<void()> onTimeOut) {
    const double end = Clock::GameSeconds() + limit;
    while (!IsLoggedIn() && Clock::GameSeconds() < end) co_await NextFrame();
    const auto& action = IsLoggedIn() ? then : onTimeOut;
    if (action) action();
}
