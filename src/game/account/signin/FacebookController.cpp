/*
 * A sign-in takes one of two paths. At registration the kit is initialized if needed and, if
 * Facebook still has a session, Firebase is signed in silently. After a tap, the player logs in to
 * Facebook, then to Firebase, and then the cloud save is checked. Both paths end in
 * OnSuccessLogin, where isByHand tells them apart until the picture has arrived. The kit may be
 * missing, so the entry points test the pointer, while the later callbacks are reached only with a
 * kit.
 */
#include "game/account/signin/FacebookController.h"

#include "game/account/avatar/SetAvatar.h"
#include "game/account/signin/AccountTransactionController.h"
#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/base/PrivateFiles.h"
#include "runtime/drawing/PictureFile.h"
#include "services/Service.h"
#include "services/account/FacebookKit.h"

REGISTER(FacebookController)

namespace {
constexpr const char* facebookFailure = "Failed to log in Facebook. Try again later";

FacebookKit* Facebook() { return Service<FacebookKit>::Find(); }
}

bool FacebookController::IsLoggedIn() const { return Facebook() && Facebook()->IsLoggedIn(); }

void FacebookController::OnRegistration() {
    if (!Facebook()) return;
    if (Facebook()->IsInitialized()) InitCallback();
    else Facebook()->Init(clientId, [self = Handle(this)] { self->InitCallback(); });
}

void FacebookController::InitCallback() {
    if (!Facebook()->IsInitialized()) return LogInfo("Failed to Initialize the Facebook SDK");
    Facebook()->ActivateApp();
    if (!IsLoggedIn()) return;
    // The failure callback is empty: if this sign-in fails, the player sees nothing, and the
    // stored user id and picture stay as they are.
    FirebaseServiceController::Instance()->SignInWithFBTokenSilently(
        Facebook()->AccessToken(), [self = Handle(this)](const std::string&) { self->OnSuccessLogin(false); }, {});
}

void FacebookController::LoginWithFaceBook() {
    AccountTransactionController::Instance()->OpenTransactionOverlay();
    // Without a kit, AuthCallback is called directly. IsLoggedIn is false then, so the overlay
    // that was just opened shows the failure message.
    if (Facebook()) Facebook()->LogIn({"public_profile"}, [self = Handle(this)] { self->AuthCallback(); });
    else AuthCallback();
}

void FacebookController::AuthCallback() {
    // The kit passes no result to the callback, so the outcome is read from its login state.
    if (!IsLoggedIn()) return AccountTransactionController::Instance()->ShowStatus(facebookFailure, "");
    const auto onSignedIn = [self = Handle(this)](const std::string&) {
        AccountTransactionController::CheckCloudSave(facebookFailure, [self] { self->OnSuccessLogin(true); });
    };
    FirebaseServiceController::Instance()->SignInWithFBToken(Facebook()->AccessToken(), onSignedIn,
                                                             AccountTransactionController::MakeFailureCallback(facebookFailure));
}

void FacebookController::OnSuccessLogin(bool isByHand) {
    Facebook()->GetPicture("me/picture?width=2048&height=2048&type=square",
                           [self = Handle(this), isByHand](const std::optional<std::string>& png) { self->GetPicture(png, isByHand); });
    PlayerPrefController::FBUserID = Facebook()->UserId();
}

// PictureFile takes a path, so the downloaded bytes pass through a file, which is removed as soon
// as the object is built. If the download fails or yields no sprite, the avatar and the user
// property stay unchanged.
void FacebookController::GetPicture(const std::optional<std::string>& png, bool isByHand) {
    if (!png) return;
    constexpr std::string_view passingFile = "picture.png";
    PrivateFiles::Write(passingFile, *png);
    const auto picture = std::make_shared<PictureFile>(PrivateFiles::PathOf(passingFile));
    PrivateFiles::Remove(passingFile);
    if (!picture->GetSprite()) return;
    pictures.push_back(picture);
    *SetAvatar::accountPicture = picture->GetSprite();
    // Index 0 selects the account picture. After a silent sign-in with index 3, the picture is
    // loaded but avatar 3 stays; with index 0, the message is sent so that the new picture
    // appears.
    if (isByHand || PlayerPrefController::AvatarIndex == 0) ChangeAvatar();
    VyrController::Instance()->SetUserProperties(PropertyPreset::facebookId, PlayerPrefController::FBUserID);
}

void FacebookController::ChangeAvatar() {
    PlayerPrefController::AvatarIndex = 0;
    MessageManager::SendMessage({QenMessageType::OnChangeAvatar});
}

void FacebookController::LogOut() {
    // Firebase is signed out below even if there is no kit.
    if (Facebook()) Facebook()->LogOut();
    FirebaseServiceController::Instance()->SignOutAuth();
}
