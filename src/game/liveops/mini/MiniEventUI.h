// The popup of a mini event: shows an example price or time before and after the discount. After the event's end, the
// player can restart it for gems. Each ad watched lowers the price, and the last one restarts the event for free.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Button.h"

// The example that the popup shows for one event, and its background colour.
struct MiniEventExample {
    std::string id;
    std::string itemId;
    int price = 0;  // 0: shows the item's crafting time instead
    Color ground;
    FIELDS(MiniEventExample, id, itemId, price, ground)
};

class MiniEventUI : public BasePopup<MiniEventUI> {
public:
    Handle<Popup> Show(const std::string& event);
    void OnClickBuy();
    void OnCompleteWatchAds();

    static std::string Discount(std::string_view event);  // "-30%", or "x2" for events that multiply an amount
    static int RestartPrice(std::string_view event);

private:
    void ShowExample(const MiniEventExample& example);
    void CountDown();
    void UpdateRestartPanel();
    void RestartEvent();

    std::vector<MiniEventExample> examples;
    Handle<Image> ground, picture, exampleIcon;
    Handle<Text> textTitle, textDes, textSale, textBefore, textAfterSale;
    Handle<TimeLeft> clock;
    Handle<SceneObject> panelRestart, btnConfirm;
    Handle<Button> btnCloseBackground;  // closes the popup; disabled while the player can restart the event
    Handle<Text> textRestartDes, textAdsWatched;
    Handle<PriceButton> buttonBuy;
    Handle<ButtonWatchAds> buttonWatchAds;
    Sound appearClip;
    std::string event;
    DESCRIBE(MiniEventUI, Popup, examples, ground, picture, exampleIcon, textTitle, textDes, textSale, textBefore, textAfterSale, clock,
             panelRestart, btnConfirm, btnCloseBackground, textRestartDes, textAdsWatched, buttonBuy, buttonWatchAds, appearClip,
             OnClickBuy, OnCompleteWatchAds)
};
