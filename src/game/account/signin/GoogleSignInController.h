// Signs in with a Google account: when the player taps the button, and silently at every later start.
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
    bool isRelogin = false;  // true after a sign-out, which has already configured the kit
    DESCRIBE(GoogleSignInController, Component, clientId)
};
