// Who has no throw left on the winter board may buy five for gems.
#pragma once

#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"

class LiveopsDiceBuyRollUI : public BasePopup<LiveopsDiceBuyRollUI> {
public:
    void Show();
    void OnClickBuyGem();
    void OnClickHome();  // back to the island, whose work brings throws, too

private:
    Handle<Text> textRollCount;
    Handle<PriceButton> price;
    Handle<SceneObject> propSpawn;  // where the throws fly from
    DESCRIBE(LiveopsDiceBuyRollUI, Popup, textRollCount, price, propSpawn, OnClickBuyGem, OnClickHome)
};
