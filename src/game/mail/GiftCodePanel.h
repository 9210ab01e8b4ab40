// The popup in which the player enters a gift code. A valid code gives a gift box.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"

struct Pack;

class GiftCodePanel : public BasePopup<GiftCodePanel> {
public:
    void Show();
    void OnClickRedeem();
    // Sends the code again. If the code was refused, only clears the input field for another one.
    void OnClickRetry();

private:
    // Gives the gift, even if the panel no longer exists, but only once for each code: the backend repeats its answer for a while.
    static void OnRedeemSuccess(Handle<GiftCodePanel> panel, const std::string& code, const Pack& pack);
    void OnRedeemFailed(const std::string& message, const std::string& refused = "");
    void ShowFailure(bool isShown);

    std::string refusedCode;
    Handle<InputField> inputField;
    Handle<CanvasGroup> textWarning;
    Handle<SceneObject> redeemBtn, retryBtn, failPanel, blockPanel;
    Handle<Text> failMessage;
    DESCRIBE(GiftCodePanel, Popup, inputField, textWarning, redeemBtn, retryBtn, failPanel, blockPanel, failMessage, Show, OnClickRedeem,
             OnClickRetry)
};
