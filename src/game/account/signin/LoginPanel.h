// Popup with the buttons for signing in.
#pragma once

#include "game/shell/popups/Popup.h"

class LoginPanel : public BasePopup<LoginPanel> {
public:
    // Call this instead of Open, because it hides the button for Apple before the popup appears.
    void Show();
    void OnClickSignInFB();
    void OnClickSignInGG();
    void OnClickSignInApple();

private:
    void PrepareSignIn();

    Handle<SceneObject> btnSignInGG, btnSignInApple;
    DESCRIBE(LoginPanel, Popup, btnSignInGG, btnSignInApple, OnClickSignInFB, OnClickSignInGG, OnClickSignInApple)
};
