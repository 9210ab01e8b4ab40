/*
 * Sells one ticket offer from the remote settings for gems. QueueShow waits until the reward
 * popups are done and then puts the popup in the queue, while Show opens it directly. A player
 * without enough gems is sent to the shop, and the purchase is not carried out until the button is
 * clicked again.
 */
#include "game/ads/tickets/BuyTicketUI.h"

#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/rewards/Rewards.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/store/shop/ShopPanel.h"

REGISTER(BuyTicketUI)

void BuyTicketUI::Initialize() {
    const auto offers = RemoteSettings::GetConfigArray<ConfigTicketAds>("ConfigTicketAds");
    // Takes the last offer but one: of four offers, the one at index 2. With fewer than two, the
    // offer keeps its default values.
    if (offers.size() >= 2) offer = offers[offers.size() - 2];
    textPrice->SetText(std::to_string(offer.price));
    textCount->SetText("+" + std::to_string(offer.count));
    btnBuyTicket->Object().SetActive(offer.price > 0);  // price 0 means that the offer costs a video, and that is not sold here
}

void BuyTicketUI::Show(std::function<void()> whenLedToShop) {
    onClickShop = std::move(whenLedToShop);
    // OnClickBuy may have left the button disabled.
    btnBuyTicket->SetInteractable(true);
    Open();
}

void BuyTicketUI::QueueShow(std::function<void()> whenLedToShop) {
    Routines::SceneHolder().StartRoutine(WaitForTurn(std::move(whenLedToShop)));
}

// The callback is taken by value, because the routine pauses and must keep its own copy until the
// popup is shown.
Routine BuyTicketUI::WaitForTurn(std::function<void()> whenLedToShop) {
    co_await RealSeconds(0.25);
    while (!RewardPopupQueue::IsIdle()) co_await RealSeconds(0.1);
    QueueShowManager::Instance()->Show(
        "buy_ticket", [whenLedToShop] { Instance()->Show(whenLedToShop); }, [] { return !Instance()->IsActive(); });
}

void BuyTicketUI::OnClickBuy() {
    if (DataWrapperItem::Gem() < offer.price) {
        btnBuyTicket->SetInteractable(false);
        // Captures the button's handle and not the popup, and checks it when the shop calls back,
        // as the button may be gone by then.
        return ShopPanel::Instance()->Show([button = btnBuyTicket] {
            if (button) button->SetInteractable(true);
        });
    }
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, offer.price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_ticket_ui", offer.price);
    Rewards::Grant({{{Constants::ID::TICKET_ADS_ID, offer.count}}, "buy_ticket_ui"}, *propSpawnPos);
    RunTweenClosePopup();
}

void BuyTicketUI::OnClickShop() {
    RunTweenClosePopup();
    if (onClickShop) onClickShop();
    OpenBuildMenu(BuildMenu::Ticket);
}
