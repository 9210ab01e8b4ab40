// Explains the minigame in three pictures.
#pragma once

#include "game/shell/popups/Popup.h"
#include "minigames/kit/EditionLook.h"

class MinigameHelpUI : public BasePopup<MinigameHelpUI> {
public:
    void Show(const Edition& edition) {
        ApplyLook(Object(), edition);
        Open();
    }

private:
    DESCRIBE(MinigameHelpUI, Popup)
};
