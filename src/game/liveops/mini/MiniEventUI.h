// What a mini event brings: an old price or time struck out beside the new one. Once it has run out, it is on offer again
// for gems, less for each video watched; the last video brings it back for nothing.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"

// How the popup looks for one of them, and what the discount is shown on.
struct MiniEventExample {
    std::string id;
    std::string itemId;
    int price = 0;  // 0: the time that the item takes to make
    Color ground;
    FIELDS(MiniEventExample, id, itemId, price, ground)
};

class MiniEventUI : public BasePopup<MiniEventUI> {
public:
    Handle<Popup> Show(const std::string& event);
    void OnClickBuy();
    void OnCompleteWatchAds();

    static std::string Discount(std::string_view event);  // "-30%", or "x2" where more is better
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
    Handle<Button> btnCloseBackground;  // a tap beside the panel; not while there is something to decide
    Handle<Text> textRestartDes, textAdsWatched;
    Handle<PriceButton> buttonBuy;
    Handle<ButtonWatchAds> buttonWatchAds;
    std::string event;
    DESCRIBE(MiniEventUI, Popup, examples, ground, picture, exampleIcon, textTitle, textDes, textSale, textBefore, textAfterSale, clock,
             panelRestart, btnConfirm, btnCloseBackground, textRestartDes, textAdsWatched, buttonBuy, buttonWatchAds, OnClickBuy,
             OnCompleteWatchAds)
};
