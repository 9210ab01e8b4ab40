// Analytics events about the application itself: sessions, launches, pauses, logins.
#include "backend/DomainHelper.h"
#include "backend/DurationTrackers.h"
#include "backend/VyrAnalytics.h"
#include "backend/VyrClient.h"
#include "backend/VyrUtils.h"
#include "runtime/base/Device.h"

static PerRun<bool> hasLoggedAppLaunch;
static PerRun<bool> isFirstLaunch;  // since the installation

void VyrAnalytics::SessionTimeLog(bool isNewUser) {
    const int seconds = VyrSessionTime::TakeDuration();
    VyrClient* client = VyrClient::GetInstance();
    if (seconds < 1 || !client) return;
    // Call IsFirstSessionTime in any case, because the first call marks the installation as seen.
    const bool isFirst = (VyrSessionTime::IsFirstSessionTime() || *isFirstLaunch) && isNewUser;
    const std::string query = "?duration=" + std::to_string(seconds) + "&isFirstSessionTime=" + (isFirst ? "True" : "False");
    client->SendRequest<std::string>({.uri = DomainHelper::SessionTimeUrl("/api/analytic/log/sessiontime" + query)}, nullptr, nullptr,
                                     true);
    LogEvent("session_playtime", {{"duration", seconds}, {"isFirst", isFirst ? "true" : "false"}});
}

void VyrAnalytics::TimePlayRealTimeLog(float playTime) {
    const int seconds = int(playTime);
    if (seconds < 1) return;
    LogInfo("TimePlayRealTimeLog: " + std::to_string(seconds));
    LogEvent("time_play_realtime_log", {{"duration", seconds}});
}

void VyrAnalytics::NotificationLocalClickLog(const std::string& channelId, const std::string& notificationId, const std::string& data,
                                             const std::string& title, std::optional<UtcTime> deliveryTime) {
    LogEvent("notification_local_click", {{"channelId", channelId},
                                          {"notificationId", notificationId},
                                          {"data", data},
                                          {"title", title},
                                          {"pushTime", deliveryTime ? std::to_string(TicksOf(*deliveryTime)) : ""},
                                          {"clickTime", TicksOf(Clock::UtcNow())}});
}

// --- Launch, pause, resume, quit ---

using Parameters = std::vector<Parameter>;

// Logs a life-cycle event. Without a client, it has only the custom parameters.
static void LogLifecycle(const std::string& eventName, Parameters own, const Parameters& custom) {
    Parameters parameters;
    if (VyrClient::GetInstance()) {
        parameters = {{"sessionId", VyrSession::GetCurrentSessionId()}};
        parameters.insert(parameters.end(), own.begin(), own.end());
    }
    parameters.insert(parameters.end(), custom.begin(), custom.end());
    VyrAnalytics::LogEvent(eventName, parameters);
}

static Parameter SessionDuration() { return {"sessionDuration", std::int64_t(VyrServerTime::SecondsSinceStart())}; }
static Parameter TotalTimePlay() { return {"totalTimePlay", VyrClient::GetTotalTimePlay()}; }

void VyrAnalytics::AppLaunchLog(const Parameters& customParameters) {
    if (std::exchange(*hasLoggedAppLaunch, true)) return;
    *isFirstLaunch = VyrSessionTime::IsFirstSessionTime();
    LogLifecycle("on_app_launch", {TotalTimePlay(), {"isFirstLaunch", *isFirstLaunch}}, customParameters);
}

void VyrAnalytics::ResetAppLaunchFlag() { *hasLoggedAppLaunch = false; }

void VyrAnalytics::AppPauseLog(const Parameters& customParameters) {
    LogLifecycle("on_app_pause", {SessionDuration(), TotalTimePlay()}, customParameters);
}

void VyrAnalytics::AppResumeLog(int backgroundSeconds, const Parameters& customParameters) {
    LogLifecycle("on_app_resume", {{"backgroundDuration", backgroundSeconds}, TotalTimePlay()}, customParameters);
}

void VyrAnalytics::AppQuitLog(const Parameters& customParameters) {
    LogLifecycle("on_app_quit", {SessionDuration(), TotalTimePlay(), {"exitType", "clean"}}, customParameters);
}

void VyrAnalytics::AppKilledLog(const std::string& killedSessionId, const std::string& lastState, int sessionSeconds,
                                std::int64_t lastActiveTicks) {
    if (killedSessionId.empty()) return;
    LogEvent("on_app_killed", {{"sessionId", killedSessionId},
                               {"killedSessionId", killedSessionId},
                               {"reportingSessionId", VyrSession::GetCurrentSessionId()},
                               {"lastState", lastState},
                               {"sessionDuration", sessionSeconds},
                               {"lastActiveUtcTime", lastActiveTicks > 0 ? std::to_string(lastActiveTicks) : ""},
                               {"killedReason", lastState == "background" ? "swipe_or_oom_killed" : "crash_or_force_killed"}});
}

// --- Login ---

static Parameters DeviceParameters() {
    const Device::Screen& screen = Device::CurrentScreen();
    Parameters parameters{{"deviceName", Device::Name()},
                          {"deviceModel", Device::Model()},
                          {"deviceType", Device::Type()},
                          {"operatingSystem", Device::OperatingSystem()},
                          {"operatingSystemFamily", Device::OperatingSystemFamily()},
                          {"processorType", Device::Processor()},
                          {"processorCount", Device::ProcessorCount()},
                          {"systemMemorySize", Device::MemoryMegabytes()},
                          {"graphicsDeviceName", screen.graphicsName},
                          {"graphicsMemorySize", screen.graphicsMegabytes},
                          {"graphicsDeviceType", screen.graphicsType},
                          {"screenResolution", std::to_string(screen.width) + "x" + std::to_string(screen.height)},
                          {"screenDpi", int(screen.dotsPerInch)}};
    if (const auto level = Device::BatteryLevel()) parameters.emplace_back("batteryLevel", int(*level * 100));
    return parameters;
}

void VyrAnalytics::LoginLog(const LoginInfo* login, const std::string& eventName, const Parameters& customParameters) {
    if (VyrClient* client = VyrClient::GetInstance(); !login && client) login = &client->GetLoginInfo();
    Parameters parameters{{"packageName", login && !login->pkName.empty() ? login->pkName : VyrUtils::GetPackageName()},
                          {"appVersion", login && !login->version.empty() ? login->version : VyrUtils::GetAppVersion()}};
    if (login && !login->countryCode.empty()) parameters.emplace_back("countryCode", login->countryCode);
    if (login && !login->userClassify.empty()) parameters.emplace_back("userClassify", login->userClassify);
    for (const Parameters& more : {DeviceParameters(), customParameters}) parameters.insert(parameters.end(), more.begin(), more.end());
    LogEvent(eventName, parameters);
}
