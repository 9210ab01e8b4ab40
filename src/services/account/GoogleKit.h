// Interface to Google's sign-in, which issues ID tokens.
#pragma once

#include "services/account/Auth.h"

class GoogleKit {
public:
    // `text` is the ID token or the error.
    using Answer = std::function<void(SignInOutcome, const std::string& text)>;

    virtual ~GoogleKit() = default;
    virtual void Configure(const std::string& clientId) = 0;
    // Both throw if Configure was not called. SignInSilently shows no window, and uses the last account.
    virtual void SignIn(Answer then) = 0;
    virtual void SignInSilently(Answer then) = 0;
    virtual void SignOut() = 0;
};
