// Signs in with a Google account: at the player's tap, and silently at every start after that.
#pragma once

#include "game/account/signin/ILoginController.h"
#include "runtime/scene/Singleton.h"

class GoogleSignInController : public Component, public Singleton<GoogleSignInController>, public ILoginController {
public:
    void LoginWithGoogle();
    void LoginWithGoogleSilently();
    bool IsLoggedIn() const override;
    void LogOut() override;

    void OnRegistration();
    void OnCreated() override { Register(this); }

private:
    std::string clientId;
    bool isRelogin = false;  // the kit is configured since the sign-out
    DESCRIBE(GoogleSignInController, Component, clientId)
};
