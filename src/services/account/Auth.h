// Who the player is in the cloud. A provider's token makes a user, who stays signed in across runs.
#pragma once

#include "runtime/base/Describe.h"

struct CloudUser {
    std::string id, displayName, email;
    FIELDS(CloudUser, id, displayName, email)
};

struct Credential {
    std::string provider;  // "google", "facebook" or "apple"
    std::string token;
    std::string rawNonce, authorizationCode;  // Apple's
    FIELDS(Credential, provider, token, rawNonce, authorizationCode)
};

enum class SignInOutcome { Cancelled, Faulted, Succeeded };

class Auth {
public:
    virtual ~Auth() = default;
    virtual std::optional<CloudUser> CurrentUser() const = 0;
    // What opens the current user's documents; empty without one. Never for a log.
    virtual std::string SessionToken() const = 0;
    // After a success the user is the current one. A later sign-in or a sign-out cancels it.
    virtual void SignIn(const Credential& credential, std::function<void(SignInOutcome, const std::string& error)> then) = 0;
    virtual void SignOut() = 0;
};
