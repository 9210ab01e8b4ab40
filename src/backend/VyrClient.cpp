/*
 * Connects the client to the frame loop and keeps its run state: launch, time counting,
 * background, quit and configuration. The constructor registers three handlers, and the time
 * trackers, session marks, analytics and event sender are driven from these. A launch runs once,
 * through the first frame or an earlier login, and the sender starts only after it. A
 * configuration request ends in Deliver with either the server's answer or the default, so a
 * caller can build its next step on that callback.
 */
#include "backend/VyrClient.h"

#include "backend/Constants.h"
#include "backend/DomainHelper.h"
#include "backend/DurationTrackers.h"
#include "backend/VyrAnalytics.h"
#include "backend/VyrApp.h"
#include "backend/VyrCore.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Text.h"

using vyr::Constants;

VyrClient::VyrClient(const VyrSettings& settings) : settings(settings) {
    DomainHelper::SetDomain(environment);
    SetBackgroundInterval(settings.backgroundInterval);
    SetBackgroundIntervalMax(settings.backgroundIntervalMax);
    Frame::On(Frame::EachFrame).Add(this, &VyrClient::OnFrame);
    Frame::OnPause().Add(this, &VyrClient::OnPause);
    Frame::OnQuit().Add(this, &VyrClient::OnQuit);
}

VyrClient* VyrClient::GetInstance() { return VyrCore::Existing(); }

// --- Life cycle ---

void VyrClient::OnFrame() {
    // The flag is set before the call, so a nested call cannot run the first frame twice.
    if (!std::exchange(hadFirstFrame, true)) OnFirstFrame();
    CountTime();
}

void VyrClient::OnFirstFrame() {
    EnsureAppLaunched();
    sender.Start();
}

void VyrClient::EnsureAppLaunched() {
    // VyrLogin::Init calls this too and may come before the first frame; whichever is second
    // returns here.
    if (std::exchange(launched, true)) return;
    DurationTrackers::LoadAll();
    if (tracksLifecycle) VyrAnalytics::AppLaunchLog();
    // Asks about the previous run before this run marks its own state below.
    if (const auto killed = VyrSession::CheckPreviousSessionKilled())
        VyrAnalytics::AppKilledLog(killed->id, killed->lastState, killed->seconds, killed->lastActiveTicks);
    VyrSession::MarkSessionState("foreground");
}

void VyrClient::CountTime() {
    // This count stands still while the session is paused. VyrDuration measures with it, so its
    // stopwatches leave pauses out as well.
    if (!session.IsPaused()) countedSeconds += double(Clock::RealFrameSeconds());
    const double step = double(Clock::FrameSeconds());
    sinceScore += step;
    const int playReport = Constants::Instance().delaySendTimePlay;
    // Reports the whole sum, including what exceeds the limit: with a limit of 30 and a sum of
    // 30.2, it reports 30.2 and restarts at 0. With a limit of 0 or less, nothing is added up.
    if (playReport > 0 && (sincePlayReport += step) >= playReport)
        VyrAnalytics::TimePlayRealTimeLog(float(std::exchange(sincePlayReport, 0)));
    if ((sinceHeartbeat += step) < 5) return;
    sinceHeartbeat = 0;
    VyrSession::Heartbeat();
}

void VyrClient::OnPause(bool paused) {
    if (paused) GoToBackground();
    DurationTrackers::OnAppPause(paused);
    // Without an earlier pause there is no absence to measure, so such a call only reaches the
    // trackers.
    if (!paused && session.IsPaused()) ComeBack();
}

void VyrClient::GoToBackground() {
    // Stops the play time first. The queue is saved last and synchronously, after this method's
    // own events, because the system may end a background app without another call.
    session.Pause();
    VyrAnalytics::SessionTimeLog(login.IsNewUser());
    if (tracksLifecycle) VyrAnalytics::AppPauseLog();
    VyrSession::MarkSessionState("background");
    sender.SaveEventQueueToFileSync();
}

void VyrClient::ComeBack() {
    const VyrSession::Absence absence = session.Resume();
    VyrSessionTime::Restart();
    if (tracksLifecycle) VyrAnalytics::AppResumeLog(absence.seconds);
    VyrSession::MarkSessionState("foreground");
    // A login measures the difference between the server's clock and the device's, which has changed.
    if (absence.clockJumped) login.RequestLogin();
}

void VyrClient::OnQuit() {
    if (tracksLifecycle) VyrAnalytics::AppQuitLog();
    VyrSession::MarkSessionState("quit");
    DurationTrackers::OnAppQuit();
    VyrAnalytics::SessionTimeLog(login.IsNewUser());
    // Comes last, after the final events have been logged.
    sender.Stop();
}

int VyrClient::GetTotalTimePlay() { return VyrTotalTimePlay::GetTotalTimePlay(); }

void VyrClient::PauseTimeTrackers() {
    VyrTotalTimePlay::GetInstance().PauseTracking();
    VyrSessionTime::GetInstance().PauseTracking();
}

void VyrClient::ResumeTimeTrackers() {
    VyrTotalTimePlay::GetInstance().ResumeTracking();
    VyrSessionTime::GetInstance().ResumeTracking();
}

// Stays true once reached, until ResetTimeSendScore. The sum starts at 0, so the first score of a
// run has to wait as well.
bool VyrClient::IsAllowSendScore() const { return sinceScore >= Constants::Instance().delayTimeSendScore; }

void VyrClient::OnSceneLoaded(std::string_view scene) {
    // A scene "Menu/Shop" is counted as "Menu_Shop".
    VyrAnalytics::CounterLog({{ReplaceAll(std::string(scene), "/", "_"), 1}}, "scene_active");
}

void VyrClient::SendSdkInfo(std::string name, std::string version, Json otherData) {
    // Captures copies, because the routine may run the report long after this method has returned.
    // If the login does not come within 180 seconds, the report is dropped.
    const auto report = [name, version, otherData] { VyrApp::SendSdkInfo(name, version, otherData); };
    if (IsLoggedIn()) report();
    else StartRoutine(login.WaitForLogin(report, 180));
}

// --- Configuration ---

void VyrClient::SetEnvironment(Environment chosen) {
    environment = chosen;
    DomainHelper::SetDomain(chosen);
}

void VyrClient::GetConfig(ConfigAction then, std::string_view deviceId) {
    // Rebuilds the login data, so a device id given here also replaces the one in the data for the
    // login.
    const LoginInfo& info = login.Renew(deviceId);
    // Calls `then` before GetConfig returns, so callers must be ready for an immediate callback.
    if (!Http::IsReachable()) return DeliverDefaultConfig(then);
    const std::string url = DomainHelper::GetConfigUrl() + "?appId=" + Http::Encode(info.appId) +
                            "&deviceId=" + Http::Encode(info.deviceId) + "&platform=" + std::to_string(info.os);
    SendRequest<std::string>(
        {.uri = url}, [this, then](const std::string& body) { TakeConfig(body, then); },
        [this, then](std::int64_t, const std::string&) { DeliverDefaultConfig(then); }, false, 5);
}

void VyrClient::TakeConfig(std::string_view body, const ConfigAction& then) {
    try {
        if (body.empty()) throw WrongValueError("Response result is null or empty");
        const Json json = Json::Parse(body);
        // Valid JSON is not enough: "[]" parses, but ends in the default configuration like an
        // empty body.
        if (!json.IsObject()) throw WrongValueError("Failed to deserialize ConfigResponse");
        ConfigResponse config;
        ReadJson(json, config);
        // Goes before the domains, because SetEnvironment calls SetDomain as well.
        SetEnvironment(config.environment);
        DomainHelper::SetDomain(config.domains);
        SetBackgroundInterval(config.backgroundInterval);
        SetBackgroundIntervalMax(config.backgroundIntervalMax);
        Deliver(config, then);
    } catch (const std::exception& error) {
        LogError(std::string("GetConfig Error2: ") + error.what());
        DeliverDefaultConfig(then);
    }
}

void VyrClient::DeliverDefaultConfig(const ConfigAction& then) {
    // Replaces an environment chosen earlier. The background intervals keep their present values.
    SetEnvironment(Environment::Production);
    Deliver({}, then);
}

void VyrClient::Deliver(const ConfigResponse& config, const ConfigAction& then) {
    // Listeners run before `then`. While both run, GetCurrentConfig still returns the previous
    // configuration.
    onGetConfig->Invoke(config);
    if (then) then(config);
    currentConfig = config;
}
