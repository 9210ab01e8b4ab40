// One sign-in provider of the local service at the given address, with a few test accounts. Choosing an account
// stores a grant in a private file. The provider issues short-lived tokens for the grant until it is revoked.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/base/Run.h"
#include "services/account/Auth.h"
#include "services/account/JsonCall.h"

class TestProvider : public Referable {
public:
    // Shows the window in which the player picks an account; set by the game. An empty id means none.
    using Chooser = std::function<void(const std::string& provider, const std::vector<CloudUser>& accounts,
                                       std::function<void(const std::string& id)> then)>;
    static inline PerRun<Chooser> chooser;

    struct Login {
        std::string grant, token, userId;
        FIELDS(Login, grant, token, userId)
    };
    using Answer = std::function<void(SignInOutcome, const std::string& tokenOrError)>;

    TestProvider(const std::string& address, std::string name);

    void Choose(Answer then);
    // Fetches a new token for the account that was chosen last.
    void Renew(Answer then);
    void Forget();

    const Login& Current() const { return login; }
    const std::string& Address() const { return address; }
    std::string clientId;

private:
    void AskForToken(Json request, Answer then);

    std::string address, name;
    Login login;
    int attempt = 0;
};
