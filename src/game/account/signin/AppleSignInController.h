// Signs in with an Apple ID on devices that support it; elsewhere it does nothing. Apple gets the hash of a nonce and
// the cloud service the nonce itself, so that nobody else can use an intercepted token.
#pragma once

#include "game/account/signin/ILoginController.h"
#include "runtime/scene/Singleton.h"

class AppleSignInController : public Component, public Singleton<AppleSignInController>, public ILoginController {
public:
    void LoginWithAppleIdAndFirebase();
    // Signs in without the overlay. If that fails, the full login follows.
    void QuickLoginWithFirebase();
    static void CheckCredentialStatusForUserId(const std::string& appleUserId);
    bool IsLoggedIn() const override;
    void LogOut() override;

    void OnRegistration();
    void OnCreated() override { Register(this); }
    void OnFrame() override;

private:
    DESCRIBE(AppleSignInController, Component, QuickLoginWithFirebase)
};
