// The popup that announces the start of the card album, with its remaining time, or its end.
#pragma once

#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class CardEventStartEndUI : public BasePopup<CardEventStartEndUI> {
public:
    void Show(bool isStart);
    void OnClickClose() override;

private:
    Handle<TimeLeft> countdown;
    Handle<SceneObject> startText, endText;
    bool closesAlbum = false;
    DESCRIBE(CardEventStartEndUI, Popup, countdown, startText, endText)
};
