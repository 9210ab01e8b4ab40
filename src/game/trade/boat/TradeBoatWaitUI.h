// Popup while the trade boat is away. Shows when it returns. Gems bring it back at once, a video shortens the wait.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"

class TradeBoatWaitUI : public BasePopup<TradeBoatWaitUI> {
public:
    // `whenPaidOff` is called when the player has paid to end the wait.
    void Show(std::function<void()> whenPaidOff);
    void OnClickEnd();
    void OnWatchedAds();

private:
    Routine IECountDown();

    Handle<PriceButton> btnGem;
    Handle<Text> textCooldown, textAds;
    Handle<ButtonWatchAds> btnAds;
    std::function<void()> onEndTime;
    int price = 0;  // as shown on the button
    DESCRIBE(TradeBoatWaitUI, Popup, btnGem, textCooldown, textAds, btnAds, OnClickEnd, OnWatchedAds)
};
