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

void LoginPanel::MakeWay() {
    RunTweenClosePopup();
    AccountTransactionController::Instance()->LeaveProviders();
}

void LoginPanel::OnClickSignInFB() {
    MakeWay();
    FacebookController::Instance()->LoginWithFaceBook();
}

void LoginPanel::OnClickSignInGG() {
    MakeWay();
    GoogleSignInController::Instance()->LoginWithGoogle();
}

void LoginPanel::OnClickSignInApple() {
    MakeWay();
    AppleSignInController::Instance()->LoginWithAppleIdAndFirebase();
}
