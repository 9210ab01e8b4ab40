// Announces the album: that it begins, and how long it stays; or that it is over.
#pragma once

#include "game/offers/OfferCountdown.h"
#include "game/shell/popups/Popup.h"

class CardEventStartEndUI : public BasePopup<CardEventStartEndUI> {
public:
    void Show(bool isStart);
    void OnClickClose() override;

private:
    Handle<OfferCountdown> countdown;
    Handle<SceneObject> startText, endText;
    bool closesAlbum = false;
    DESCRIBE(CardEventStartEndUI, Popup, countdown, startText, endText)
};
