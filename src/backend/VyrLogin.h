// Logs the player in at the backend, tries again while that fails, and logs in anew when the backend asks for it.
#pragma once

#include "backend/LoginInfo.h"
#include "runtime/base/Routine.h"

class VyrClient;

class VyrLogin {
public:
    explicit VyrLogin(VyrClient& client) : client(client) {}

    void Init();
    void Init(std::string_view deviceId);
    // One attempt, as long as the budget lasts.
    void Login();
    // Asks for a new login at the next occasion; the current token stays until then.
    void AskAgain() { shouldRelogin = true; }

    bool IsLoggedIn() const { return !token.empty(); }
    const std::string& AccessToken() const { return token; }
    // Forgets a token that the backend refused; false when another one has taken its place meanwhile. Where it was good for a while,
    // the budget is new.
    bool Drop(std::string_view refused);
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
    void LookUpCountry(std::function<void()> then);
    void Send(bool countryWasKnown);
    void Send(std::function<void(std::int64_t status, const std::string& message)> onError);
    void OnFailed(std::int64_t status, const std::string& message, bool countryWasKnown);
    void TryLater();
    void ProcessLoginInfo(const LoginResponse& answer);
    void Announce();
    Routine KeepLoggedIn();

    VyrClient& client;
    std::optional<LoginInfo> info;
    std::string token;
    double tokenSince = 0;  // real seconds
    std::string userClassify;
    std::string userId;
    bool isNewUser = false;
    bool allowTracking = false;
    std::optional<std::int64_t> createdAt;
    int attemptsLeft = 0;
    bool firstAttempt = true;
    bool shouldRelogin = false;
    int answers = 0;  // to login requests, good or bad
    RoutineHandle retry;
    RoutineHandle keeper;
};
