// Signs in with a Facebook account: at the player's tap, and silently at every start after that. At the tap, the account's picture
// becomes the avatar; later it is there for whoever has kept it.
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
    std::vector<std::shared_ptr<PictureFile>> pictures;  // an earlier one may still be shown somewhere
    DESCRIBE(FacebookController, Component, clientId)
};
