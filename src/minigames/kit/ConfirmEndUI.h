// Asks for confirmation when the player leaves the board after the end of the run, and shows the tools that will be lost.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/kit/MinigameBoard.h"

class ConfirmEndUI : public BasePopup<ConfirmEndUI> {
public:
    void Show(MinigameBoard& ofBoard);
    void OnClickFinishEvent();

private:
    void OnTweenComplete() override;

    Handle<Text> textLost;
    Handle<MinigameBoard> board;
    bool isFinishing = false;
    DESCRIBE(ConfirmEndUI, Popup, textLost, OnClickFinishEvent)
};
