/*
 * Logs in and keeps the client logged in. Init prepares the login data and starts one routine,
 * which sends a login and then waits until the token is gone or a new login is requested. Other
 * code therefore just discards the token or asks for a login, and the routine does the rest,
 * including the delays between failures. A successful answer updates token, server time and limits
 * before anyone is told about it.
 */
#include "backend/VyrLogin.h"

#include "backend/Constants.h"
#include "backend/DomainHelper.h"
#include "backend/EventQueue.h"
#include "backend/SaveLoginService.h"
#include "backend/VyrAnalytics.h"
#include "backend/VyrClient.h"
#include "backend/VyrUser.h"
#include "backend/VyrUtils.h"
#include "runtime/base/Awaited.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Text.h"

static constexpr int quickAttempts = 10;
static constexpr double secondsAfterFailure = 10, secondsAfterManyFailures = 60;
static constexpr double minimumTokenLifetime = 5;

static constexpr const char* countryKey = "CountryCode";
static constexpr const char* channelKey = "vyr_install_channel";
static constexpr const char* campaignKey = "vyr_ua_campaign";

static PerRun<std::string> countryAddress;

std::string& VyrLogin::CountryAddress() { return *countryAddress; }

// --- Login data ---

const LoginInfo& VyrLogin::Renew(std::string_view deviceId) {
    // Starts from fresh data, which picks up a changed app id and drops fields filled in earlier,
    // such as the country code.
    info = LoginInfo::OfThisDevice(client.Settings().appId);
    if (!deviceId.empty()) info->deviceId = deviceId;
    return *info;
}

LoginInfo& VyrLogin::GetLoginInfo() {
    if (!info) Renew("");
    // Refreshed on each call, because the group and the session can change after the data was
    // created.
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
    // Stored first, so that a later Init can put it into the login data. A user who is already
    // logged in is updated directly.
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
    // Assigns an empty id as well, which Renew would ignore.
    info->deviceId = deviceId;
    Init();
}

void VyrLogin::Init() {
    LogInfo(std::string("Vyr Environment: ") + (client.GetEnvironment() == Environment::Development ? "Development" : "Production"));
    // The login may start before the first frame, and the launch has to be logged ahead of it.
    client.EnsureAppLaunched();
    GetLoginInfo().installChannel = GetInstallChannel();
    DomainHelper::SetDomain(client.GetEnvironment());
    token.clear();
    // Ends the routine of an earlier Init, so that two of them do not log in side by side.
    client.StopRoutine(keeper);
    keeper = client.StartRoutine(KeepLoggedIn());
}

Routine VyrLogin::KeepLoggedIn() {
    // Invalid login data ends the routine, and it stays ended until the next Init.
    for (int failures = 0; info->IsValid();) {
        info->countryCode = Preferences::GetText(countryKey);
        // Skipped on retries, so a series of failures logs one login attempt.
        if (failures == 0) VyrAnalytics::LoginLog(&GetLoginInfo());
        // A failed lookup stores an empty code, so the next round tries again.
        if (info->countryCode.empty() && !CountryAddress().empty()) co_await LookUpCountry();
        co_await TryOnce();
        const double answered = Clock::SteadySeconds();
        // Passes at once if the attempt brought no token.
        co_await Until([this] { return !IsLoggedIn() || shouldRelogin; });
        // A login that is needed again this soon has failed: no answer, no token in it, or a token that the backend refuses.
        const bool hasFailed = Clock::SteadySeconds() - answered < minimumTokenLifetime;
        // A token that lasted an hour resets the count, and the next login follows without a
        // delay.
        failures = hasFailed ? failures + 1 : 0;
        // Failures 1 to 9 are followed by 10 seconds each, later ones by 60.
        if (hasFailed) co_await RealSeconds(failures < quickAttempts ? secondsAfterFailure : secondsAfterManyFailures);
    }
}

Routine VyrLogin::TryOnce() {
    RequestInfo request{.uri = DomainHelper::GetLoginUrl(client.GetRequestContentType()), .method = "POST"};
    VyrSerializer::Write(request, GetLoginInfo(), client.GetRequestContentType());
    // Shared, because Init may stop this routine while the request is under way, and the callbacks
    // still write to the flag. They may also run before SendRequest returns; the wait below then
    // ends immediately.
    const auto isAnswered = std::make_shared<bool>();
    client.SendRequest<LoginResponse>(
        std::move(request),
        [this, isAnswered](const LoginResponse& answer) {
            *isAnswered = true;
            // An answer without a token changes nothing here, and KeepLoggedIn counts it as a
            // failure.
            if (!answer.accessToken.empty()) ProcessLoginInfo(answer);
        },
        [this, isAnswered](std::int64_t status, const std::string& message) {
            *isAnswered = true;
            SaveLoginService::WriteFileSync(*info);
            if (client.AllowLogRuntime()) LogError("Fail to login: " + std::to_string(status) + " " + message);
        });
    co_await Until([isAnswered] { return *isAnswered; });
}

Routine VyrLogin::LookUpCountry() {
    const Awaited<HttpAnswer> answer;
    Http::Send({.url = CountryAddress(), .timeoutSeconds = double(client.Settings().requestTimeOut)}, answer.Callback());
    co_await answer.Arrival();
    if (!answer->IsSuccess()) LogError("GetCountryCode Error: " + (answer->error.empty() ? std::to_string(answer->status) : answer->error));
    const auto place = answer->IsSuccess() ? Json::TryParse(answer->body) : std::nullopt;
    // The login goes ahead without a country if the lookup fails.
    info->countryCode = place ? (*place)["country"].AsText() : "";
    Preferences::SetText(countryKey, info->countryCode);
    Preferences::Save();
}

void VyrLogin::DiscardToken(std::string_view refused) {
    // Several requests may be refused for the same token. If the first refusal has already led to
    // a new token, the later ones do not match and leave it in place.
    if (token == refused) token.clear();
}

void VyrLogin::ProcessLoginInfo(const LoginResponse& answer) {
    token = ReplaceAll(answer.accessToken, " ", "");
    client.ServerTime().Sync(answer.utcTime);
    // Needs the server time that was synchronized just above.
    EventQueue::AdjustPendingEventQueue(client.ServerTime());
    userId = answer.userId;
    shouldRelogin = false;
    allowTracking = answer.allowTracking;
    isNewUser = answer.isNew;
    // Here and below, 0 or less means that the server sent no value, and the present one stays.
    if (answer.createdAt > 0) createdAt = answer.createdAt;
    auto& constants = vyr::Constants::Instance();
    if (answer.logBatchSize > 0) constants.logBatchSize = answer.logBatchSize;
    if (answer.delayTimeSendScore > 0) constants.delayTimeSendScore = answer.delayTimeSendScore;
    if (answer.delaySendTimePlay > 0) constants.delaySendTimePlay = answer.delaySendTimePlay;
    // Last, so that listeners find the new user, time and limits in place.
    Announce();
}

void VyrLogin::Announce() {
    VyrClient::onLoginSuccess->Invoke();
    client.SendSdkInfo("vyrSdk", VyrUtils::GetVyrSDKVersion());
    client.SendSdkInfo("runtimeVersion", VyrUtils::GetAppVersion());
    if (client.AllowLogRuntime()) LogInfo("[VyrLogin] logged in");
    VyrUser::SendFcmTokenFromCache();
}

Routine VyrLogin::WaitForLogin(std::function<void()> then, double limit, std::function<void()> onTimeOut) {
    // Measured in game time: a limit of 180 at second 20 ends at 200.
    const double end = Clock::GameSeconds() + limit;
    while (!IsLoggedIn() && Clock::GameSeconds() < end) co_await NextFrame();
    // Checks the login again, so one that arrives in the last frame still counts as success.
    const auto& action = IsLoggedIn() ? then : onTimeOut;
    if (action) action();
}
