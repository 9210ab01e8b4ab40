#include "minigames/kit/ConfirmEndUI.h"

#include "minigames/kit/EditionLook.h"

REGISTER(ConfirmEndUI)

void ConfirmEndUI::Show(MinigameBoard& ofBoard) {
    board = &ofBoard;
    isFinishing = false;
    ApplyLook(Object(), board->GetEdition());
    const std::vector<CountObject> lost = board->GetEdition().LostAtEnd();
    textLost->SetText(lost.empty() ? "" : "x" + std::to_string(lost.front().count));
    Open();
}

void ConfirmEndUI::OnClickFinishEvent() {
    isFinishing = true;
    RunTweenClosePopup();
}

void ConfirmEndUI::OnTweenComplete() {
    BasePopup::OnTweenComplete();
    if (std::exchange(isFinishing, false) && board) board->OnEndConfirmed();
}
