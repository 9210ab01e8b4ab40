// The run is over, and the player leaves: does he know what he loses, or does he want to stay?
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
