#include "minigames/kit/ConfirmEndUI.h"

#include "minigames/kit/EditionLook.h"

REGISTER(ConfirmEndUI)

void ConfirmEndUI::Show(MinigameBoard& ofBoard) {
    board = &ofBoard;
    isFinishing = false;
    Dress(Object(), board->GetEdition());
    Open();
}

void ConfirmEndUI::OnClickFinishEvent() {
    isFinishing = true;
    RunTweenClosePopup();
}

void ConfirmEndUI::OnTweenComplete() {
    BasePopup::OnTweenComplete();
    if (std::exchange(isFinishing, false) && board) board->FinishEvent(false);
}
