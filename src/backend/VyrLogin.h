// Logs the player in at the backend and keeps him logged in: whatever ends a login, or refuses one, it is tried again.
#pragma once

#include "backend/LoginInfo.h"
#include "runtime/base/Routine.h"

class VyrClient;

class VyrLogin {
public:
    explicit VyrLogin(VyrClient& client) : client(client) {}

    void Init();
    void Init(std::string_view deviceId);
    // Asks for a new login at the next occasion; the current token stays until then.
    void AskAgain() { shouldRelogin = true; }

    bool IsLoggedIn() const { return !token.empty(); }
    const std::string& AccessToken() const { return token; }
    // Forgets a token that the backend refused, unless another one has taken its place meanwhile.
    void Drop(std::string_view refused);
    const std::string& UserId() const { return userId; }
    bool IsNewUser() const { return isNewUser; }
    bool IsAllowTracking() const { return allowTracking; }
    // When the account was made; nothing before the first login.
    std::optional<std::int64_t> GetInstallDate() const { return createdAt; }
    // Waits in game time for the login, at most `limit` seconds.
    Routine WaitForLogin(std::function<void()> then, double limit, std::function<void()> onTimeOut = {});

    // What the player logs in with; made anew by `Renew`, else kept.
    LoginInfo& GetLoginInfo();
    const LoginInfo& Renew(std::string_view deviceId);
    // The player's class, for comparisons between groups. Only the first one counts.
    void SetUserClassify(std::string_view group);

    // Where this installation came from. Before the login it waits for that.
    void SetInstallChannel(const std::string& channel);
    void SetUATracking(const std::string& channel, const std::string& campaign);
    static std::string GetInstallChannel();
    static std::string GetUACampaign();

    // An address that answers {"country": ".."}; empty = the country is not looked up.
    static std::string& CountryAddress();

private:
    // Tries whenever there is no token, or a new one is wanted. After a failure it waits for ten seconds; once there have been ten
    // in a row, for a minute.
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
