// The last ticket is spent: here are some more, for gems.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/Text.h"

class BuyTicketUI : public BasePopup<BuyTicketUI> {
public:
    // `whenLedToShop` runs before the player is led to all offers of tickets.
    void Show(std::function<void()> whenLedToShop = {});
    // After the rewards that are being shown, and whatever else waits to be seen.
    static void ShowInItsTurn(std::function<void()> whenLedToShop);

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
