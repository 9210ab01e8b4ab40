/*
 * The panel accepts input only from Show until OnClickClose, while the object stays active until
 * the closing animation ends, so a second tap cannot start that animation again.
 */
#include "game/account/signin/LogOutPanel.h"

#include "game/shell/popups/PopupAnimation.h"

REGISTER(LogOutPanel)

void LogOutPanel::Show() {
    Object().SetActive(true);
    Get<CanvasGroup>()->SetInteractable(true);
    PlayPopupAppearAnimation(popup, Get<CanvasGroup>());
}

void LogOutPanel::OnClickClose() {
    Get<CanvasGroup>()->SetInteractable(false);
    PlayPopupDisappearAnimation(popup, Get<CanvasGroup>(), [this] { Object().SetActive(false); });
}
