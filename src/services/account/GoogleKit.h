// Google's side of signing in: it hands out ID tokens.
#pragma once

#include "services/account/Auth.h"

class GoogleKit {
public:
    // The text is the ID token, or what went wrong.
    using Answer = std::function<void(SignInOutcome, const std::string& text)>;

    virtual ~GoogleKit() = default;
    virtual void Configure(const std::string& clientId) = 0;
    // Both throw before it is configured. The silent one shows nothing and takes the account of last time.
    virtual void SignIn(Answer then) = 0;
    virtual void SignInSilently(Answer then) = 0;
    virtual void SignOut() = 0;
};
