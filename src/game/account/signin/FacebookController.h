// Signs in with a Facebook account: when the player taps the button, and silently at every later start. After a manual
// sign-in, the account's picture becomes the avatar. After a silent one, this happens only if it was the avatar before.
#pragma once

#include "game/account/signin/ILoginController.h"
#include "runtime/scene/Singleton.h"

class PictureFile;

class FacebookController : public Component, public Singleton<FacebookController>, public ILoginController {
public:
    void LoginWithFaceBook();
    bool IsLoggedIn() const override;
    void LogOut() override;
    static void ChangeAvatar();

    void OnRegistration();
    void OnCreated() override { Register(this); }

private:
    void InitCallback();
    void AuthCallback();
    void OnSuccessLogin(bool isByHand);
    void GetPicture(const std::optional<std::string>& png, bool isByHand);

    std::string clientId;
    std::vector<std::shared_ptr<PictureFile>> pictures;  // earlier ones are kept, because they may still be on screen
    DESCRIBE(FacebookController, Component, clientId)
};
