/*
 * Each button closes the popup and has the providers logged out before it starts its own login.
 * PrepareSignIn must therefore come first in every handler: called later, it could end the session
 * that was just started. The outcome is not reported here but by the provider's controller.
 */
#include "game/account/signin/LoginPanel.h"

#include "game/account/signin/AccountTransactionController.h"
#include "game/account/signin/AppleSignInController.h"
#include "game/account/signin/FacebookController.h"
#include "game/account/signin/GoogleSignInController.h"

REGISTER(LoginPanel)

void LoginPanel::Show() {
    btnSignInApple->SetActive(false);  // not supported on this platform
    Open();
}

void LoginPanel::PrepareSignIn() {
    RunTweenClosePopup();
    AccountTransactionController::Instance()->LogOutOfProviders();
}

void LoginPanel::OnClickSignInFB() {
    PrepareSignIn();
    FacebookController::Instance()->LoginWithFaceBook();
}

void LoginPanel::OnClickSignInGG() {
    PrepareSignIn();
    GoogleSignInController::Instance()->LoginWithGoogle();
}

void LoginPanel::OnClickSignInApple() {
    PrepareSignIn();
    AppleSignInController::Instance()->LoginWithAppleIdAndFirebase();
}
