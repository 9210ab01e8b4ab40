// Logs the player in to the backend, and does so again whenever a login fails or ends.
#pragma once

#include "backend/LoginInfo.h"
#include "runtime/base/Routine.h"

class VyrClient;

class VyrLogin {
public:
    explicit VyrLogin(VyrClient& client) : client(client) {}

    void Init();
    void Init(std::string_view deviceId);
    // Requests a new login. The current token is used until then.
    void RequestLogin() { shouldRelogin = true; }

    bool IsLoggedIn() const { return !token.empty(); }
    const std::string& AccessToken() const { return token; }
    // Discards a token that the backend refused, unless it has been replaced already.
    void DiscardToken(std::string_view refused);
    const std::string& UserId() const { return userId; }
    bool IsNewUser() const { return isNewUser; }
    bool IsAllowTracking() const { return allowTracking; }
    // Returns when the account was created, in ticks; nothing before the first login.
    std::optional<std::int64_t> GetInstallDate() const { return createdAt; }
    // Waits for the login, at most `limit` seconds of game time, then calls `then` or `onTimeOut`.
    Routine WaitForLogin(std::function<void()> then, double limit, std::function<void()> onTimeOut = {});

    // Returns the data sent with a login. Renew creates it anew.
    LoginInfo& GetLoginInfo();
    const LoginInfo& Renew(std::string_view deviceId);
    // Sets the player's A/B test group. Only the first call has an effect.
    void SetUserClassify(std::string_view group);

    // Store where this installation came from, and report it if the player is logged in.
    void SetInstallChannel(const std::string& channel);
    void SetUATracking(const std::string& channel, const std::string& campaign);
    static std::string GetInstallChannel();
    static std::string GetUACampaign();

    // URL of a service that answers {"country": ".."}. If it is empty, the country is not looked up.
    static std::string& CountryAddress();

private:
    // Logs in whenever there is no token or a new login was requested. Waits ten seconds after a failure, and a
    // minute after ten failures in a row.
    Routine KeepLoggedIn();
    Routine TryOnce();
    Routine LookUpCountry();
    void ProcessLoginInfo(const LoginResponse& answer);
    void Announce();

    VyrClient& client;
    std::optional<LoginInfo> info;
    std::string token;
    std::string userClassify;
    std::string userId;
    bool isNewUser = false;
    bool allowTracking = false;
    std::optional<std::int64_t> createdAt;
    bool shouldRelogin = false;
    RoutineHandle keeper;
};
