// Google's sign-in, simulated by the test provider at the given address.
#pragma once

#include "services/account/GoogleKit.h"
#include "services/account/TestProvider.h"

class LocalGoogleKit : public GoogleKit {
public:
    explicit LocalGoogleKit(const std::string& address) : provider(address, "google") {}

    void Configure(const std::string& clientId) override { provider.clientId = clientId; }
    void SignIn(Answer then) override { Configured().Choose(std::move(then)); }
    void SignInSilently(Answer then) override { Configured().Renew(std::move(then)); }
    void SignOut() override { provider.Forget(); }

private:
    TestProvider& Configured() { return provider.clientId.empty() ? throw GameError("The sign-in is not configured.") : provider; }

    TestProvider provider;
};
