// The popup in which the player buys five throws for the winter board with gems.
#pragma once

#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"

class LiveopsDiceBuyRollUI : public BasePopup<LiveopsDiceBuyRollUI> {
public:
    void Show();
    void OnClickBuyGem();
    void OnClickHome();  // returns to the island, where the player can get throws by spending energy

private:
    Handle<Text> textRollCount;
    Handle<PriceButton> price;
    Handle<SceneObject> propSpawn;  // where the throws fly from
    DESCRIBE(LiveopsDiceBuyRollUI, Popup, textRollCount, price, propSpawn, OnClickBuyGem, OnClickHome)
};
