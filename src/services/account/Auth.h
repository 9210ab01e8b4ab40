// Interface to the player's cloud account. A provider's token signs in a user, who stays signed in across restarts.
#pragma once

#include "runtime/base/Describe.h"

struct CloudUser {
    std::string id, displayName, email;
    FIELDS(CloudUser, id, displayName, email)
};

struct Credential {
    std::string provider;  // "google", "facebook" or "apple"
    std::string token;
    std::string rawNonce, authorizationCode;  // only for Apple
    FIELDS(Credential, provider, token, rawNonce, authorizationCode)
};

enum class SignInOutcome { Cancelled, Faulted, Succeeded };

class Auth {
public:
    virtual ~Auth() = default;
    virtual std::optional<CloudUser> CurrentUser() const = 0;
    // Gives access to the current user's documents; empty without a user. Never log it.
    virtual std::string SessionToken() const = 0;
    // On success, the user becomes the current one. A later SignIn or SignOut cancels the call.
    virtual void SignIn(const Credential& credential, std::function<void(SignInOutcome, const std::string& error)> then) = 0;
    virtual void SignOut() = 0;
};
