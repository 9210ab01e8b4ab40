// The run is over, but the player has tools left that are lost when he leaves: does he want to end it now?
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/kit/MinigameBoard.h"

class ConfirmEndUI : public BasePopup<ConfirmEndUI> {
public:
    void Show(MinigameBoard& ofBoard);
    void OnClickFinishEvent();

private:
    void OnTweenComplete() override;

    Handle<MinigameBoard> board;
    bool isFinishing = false;
    DESCRIBE(ConfirmEndUI, Popup, OnClickFinishEvent)
};
