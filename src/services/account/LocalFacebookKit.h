// Facebook's sign-in, simulated by the test provider at the given address.
#pragma once

#include "services/account/FacebookKit.h"
#include "services/account/TestProvider.h"

class LocalFacebookKit : public FacebookKit, public Referable {
public:
    explicit LocalFacebookKit(const std::string& address) : provider(address, "facebook") {}

    void Init(const std::string& clientId, std::function<void()> onComplete) override;
    bool IsInitialized() const override { return isInitialized; }
    void ActivateApp() override;

    void LogIn(const std::vector<std::string>& readPermissions, std::function<void()> then) override;
    bool IsLoggedIn() const override { return !AccessToken().empty(); }
    std::string AccessToken() const override { return provider.Current().token; }
    std::string UserId() const override { return provider.Current().userId; }
    void LogOut() override { provider.Forget(); }

    void GetPicture(const std::string& path, std::function<void(const std::optional<std::string>&)> then) override;

private:
    TestProvider provider;
    bool isInitialized = false;
};
