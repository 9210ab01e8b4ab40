// Interface to Facebook's sign-in: access tokens and the player's picture. The player stays logged in across restarts.
#pragma once

#include "runtime/base/Standard.h"

class FacebookKit {
public:
    virtual ~FacebookKit() = default;
    virtual void Init(const std::string& clientId, std::function<void()> onComplete) = 0;
    virtual bool IsInitialized() const = 0;
    virtual void ActivateApp() = 0;

    // IsLoggedIn then returns whether it succeeded.
    virtual void LogIn(const std::vector<std::string>& readPermissions, std::function<void()> then) = 0;
    virtual bool IsLoggedIn() const = 0;
    virtual std::string AccessToken() const = 0;
    virtual std::string UserId() const = 0;
    virtual void LogOut() = 0;

    // Passes the bytes of a PNG file; nothing after an error.
    virtual void GetPicture(const std::string& path, std::function<void(const std::optional<std::string>&)> then) = 0;
};
