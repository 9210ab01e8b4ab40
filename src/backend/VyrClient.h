// Client of the game's backend: configuration, login, requests, server time and analytics. All callbacks run on the main thread.
#pragma once

#include "backend/EventBackgroundService.h"
#include "backend/VyrLogin.h"
#include "backend/VyrSerializer.h"
#include "backend/VyrServerTime.h"
#include "backend/VyrSession.h"
#include "backend/VyrSettings.h"
#include "runtime/base/Event.h"
#include "runtime/base/Routine.h"
#include "runtime/base/Run.h"

class VyrClient : public RoutineOwner {
public:
    explicit VyrClient(const VyrSettings& settings);

    // Returns the client of this run; null if there is none.
    static VyrClient* GetInstance();

    // --- Configuration ---
    using ConfigAction = std::function<void(const ConfigResponse&)>;
    // Requests the configuration. `then` always gets one: the default if the request fails.
    void GetConfig(ConfigAction then, std::string_view deviceId = "");
    static inline PerRun<Event<ConfigResponse>> onGetConfig;
    const std::optional<ConfigResponse>& GetCurrentConfig() const { return currentConfig; }
    void SetEnvironment(Environment environment);
    Environment GetEnvironment() const { return environment; }

    // --- Login ---
    // Logs in, with retries. Until it succeeds, requests that need a login fail.
    void Init() { login.Init(); }
    void Init(std::string_view deviceId) { login.Init(deviceId); }
    bool IsLoggedIn() const { return login.IsLoggedIn(); }
    const std::string& UserId() const { return login.UserId(); }
    static inline PerRun<Event<>> onLoginSuccess;
    LoginInfo& GetLoginInfo() { return login.GetLoginInfo(); }
    VyrLogin& Login() { return login; }
    // Reports the version of an SDK in the game. Waits up to three minutes for the login.
    void SendSdkInfo(std::string name, std::string version, Json otherData = Json::Object{});

    // --- Requests ---
    // `status` is the server's status or one of: 504 no network, 403 not logged in, 502 no connection, 512 an
    // exception while the answer was handled.
    using ErrorAction = std::function<void(std::int64_t status, const std::string& message)>;
    // Passes the answer to `then` as a text or a record.
    template<class T> void SendRequest(RequestInfo request, std::function<void(T)> then, ErrorAction onError = {}, bool forceAuthen = false,
                                       double timeoutSeconds = 0) {
        Send(
            std::move(request),
            [this, then](std::string_view bytes) {
                if (then) then(VyrSerializer::Deserialize<T>(bytes, contentType));
            },
            std::move(onError), forceAuthen, timeoutSeconds);
    }
    // Sends a form. If the token is refused, logs in again and calls neither callback. `status` is as described for ErrorAction, except for
    // 0 in place of 502, and 500 in place of 512.
    template<class T> void SendMultiPartFormData(const std::vector<FormPart>& form, RequestInfo request, bool forceAuthen,
                                                 std::function<void(T)> then, ErrorAction onError = {}) {
        SendForm(
            form, std::move(request), forceAuthen,
            [this, then](std::string_view bytes) {
                if (then) then(VyrSerializer::Deserialize<T>(bytes, contentType));
            },
            std::move(onError));
    }
    // Sent for each failed request, before its `onError`: URL, status, message.
    static inline PerRun<Event<std::string, std::int64_t, std::string>> onApiError;
    // Sent while the backend is closed for maintenance, with a message for the player.
    static inline PerRun<Event<std::string>> onMaintain;

    // Awaitable request for EventBackgroundService. Reports failures only in its result.
    struct SendResult {
        bool ok = false;
        int status = 0;
        bool answered = false;
    };
    Routine SendRequestAsync(RequestInfo request, bool forceLogin, SendResult& result);

    void SetRequestContentType(RequestContentType type) { contentType = type; }
    RequestContentType GetRequestContentType() const { return contentType; }
    bool AllowLogRuntime() const { return settings.logRuntime; }
    const VyrSettings& Settings() const { return settings; }
    // Change the settings of a running client. A new app id applies from the next `VyrLogin::Renew` on.
    void SetAppId(std::string appId) { settings.appId = std::move(appId); }
    void SetLogRuntime(bool logs) { settings.logRuntime = logs; }
    void SetRequestTimeOut(int seconds) { settings.requestTimeOut = seconds; }
    void SetBackgroundInterval(int milliseconds) { sender.SetInterval(milliseconds); }
    void SetBackgroundIntervalMax(int milliseconds) { sender.SetIntervalMax(milliseconds); }

    // --- Time and play ---
    VyrServerTime& ServerTime() { return serverTime; }
    UtcTime GetServerUtcTime() const { return serverTime.GetServerUtcTime(); }
    double GetActiveSessionTimeSeconds() const { return session.GetActiveSessionTimeSeconds(); }
    // Whole seconds played in this run, without pauses.
    int TimeCount() const { return int(countedSeconds); }
    static int GetTotalTimePlay();
    // Called around a full-screen advertisement, which pauses the game but counts as play time.
    static void PauseTimeTrackers();
    static void ResumeTimeTrackers();
    bool IsAllowSendScore() const;
    void ResetTimeSendScore() { sinceScore = 0; }
    // Runs the first steps of a launch once per run: in the first frame or at the first login.
    void EnsureAppLaunched();
    void SetAutoTrackAppLifecycle(bool track) { tracksLifecycle = track; }
    bool IsAutoTrackAppLifecycle() const { return tracksLifecycle; }
    static void OnSceneLoaded(std::string_view scene);

private:
    void OnFrame();
    void OnFirstFrame();
    void CountTime();
    void OnPause(bool paused);
    void GoToBackground();
    void ComeBack();
    void OnQuit();

    void TakeConfig(std::string_view body, const ConfigAction& then);
    void DeliverDefaultConfig(const ConfigAction& then);
    void Deliver(const ConfigResponse& config, const ConfigAction& then);

    using BytesAction = std::function<void(std::string_view)>;
    void Send(RequestInfo request, BytesAction then, ErrorAction onError, bool forceAuthen, double timeoutSeconds);
    void SendForm(const std::vector<FormPart>& form, RequestInfo request, bool forceAuthen, BytesAction then, ErrorAction onError);
    void TakeAnswer(const RequestInfo& request, const HttpAnswer& answer, const BytesAction& then, const ErrorAction& onError);
    void HandleRefusal(const RequestInfo& request, const HttpAnswer& answer, const ErrorAction& onError);
    void FailWithServerMessage(const RequestInfo& request, const HttpAnswer& answer, const ErrorAction& onError) const;
    void Fail(const RequestInfo& request, std::int64_t status, const std::string& message, const ErrorAction& onError) const;
    void LogRequestInfo(const RequestInfo& request, int status) const;

    VyrSettings settings;
    Environment environment = Environment::Production;
    RequestContentType contentType = RequestContentType::MessagePack;
    std::optional<ConfigResponse> currentConfig;
    VyrServerTime serverTime;
    VyrSession session;
    VyrLogin login{*this};
    EventBackgroundService sender{*this};

    bool hadFirstFrame = false;
    bool launched = false;
    bool tracksLifecycle = true;
    double countedSeconds = 0;
    double sinceScore = 0;
    double sincePlayReport = 0;
    double sinceHeartbeat = 0;
};
