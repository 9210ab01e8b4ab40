// Accounts of the local service at the given address. The session is stored in a private file.
#pragma once

#include "runtime/base/Handle.h"
#include "services/account/Auth.h"

class LocalAuth : public Auth, public Referable {
public:
    explicit LocalAuth(std::string address);

    std::optional<CloudUser> CurrentUser() const override;
    std::string SessionToken() const override { return session.token; }
    void SignIn(const Credential& credential, std::function<void(SignInOutcome, const std::string& error)> then) override;
    void SignOut() override;

private:
    struct Session {
        CloudUser user;
        std::string token;
        FIELDS(Session, user, token)
    };

    std::string address;
    Session session;
    int attempt = 0;
};
