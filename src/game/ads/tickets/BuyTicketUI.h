// Popup that offers more tickets for gems after the last one was spent.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Text.h"

class BuyTicketUI : public BasePopup<BuyTicketUI> {
public:
    // `whenLedToShop` is called before the player is taken to the build menu with all ticket offers.
    void Show(std::function<void()> whenLedToShop = {});
    // Shows the popup when the current reward popups are closed and its turn in the popup queue has come.
    static void QueueShow(std::function<void()> whenLedToShop);

    void OnClickBuy();
    void OnClickShop();
    void Initialize() override;

private:
    static Routine WaitForTurn(std::function<void()> whenLedToShop);

    Handle<Text> textPrice;
    Handle<Text> textCount;
    Handle<SceneObject> propSpawnPos;
    Handle<Button> btnBuyTicket;
    ConfigTicketAds offer;
    std::function<void()> onClickShop;
    DESCRIBE(BuyTicketUI, Popup, textPrice, textCount, propSpawnPos, btnBuyTicket, OnClickBuy, OnClickShop)
};
