// The trade boat is at sea: when it will be back. Gems bring it back at once, a video a little sooner.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"

class TradeBoatWaitUI : public BasePopup<TradeBoatWaitUI> {
public:
    // `whenPaidOff` runs when the player ends the wait.
    void Show(std::function<void()> whenPaidOff);
    void OnClickEnd();
    void OnWatchedAds();

private:
    Routine IECountDown();

    Handle<PriceButton> btnGem;
    Handle<Text> textCooldown, textAds;
    Handle<ButtonWatchAds> btnAds;
    std::function<void()> onEndTime;
    int price = 0;  // as shown
    DESCRIBE(TradeBoatWaitUI, Popup, btnGem, textCooldown, textAds, btnAds, OnClickEnd, OnWatchedAds)
};
