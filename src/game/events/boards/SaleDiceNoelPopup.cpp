/*
 * Decides when the sale of throws is on offer and fills its popup with packs. IsOffered combines
 * the event's age with the cooldown of the last purchase, which the purchase handler records under
 * the pack's name. Show builds the packs from the store's config and closes the popup when the
 * event ends.
 */
#include "game/events/boards/SaleDiceNoelPopup.h"

#include "game/core/Utils.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/offers/OfferTools.h"
#include "game/offers/sales/SaleSlot.h"
#include "game/rewards/RewardElement.h"
#include "game/save/TimeManager.h"
#include "game/store/IAPPackController.h"
#include "game/store/PurchaseHandler.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

REGISTER(SaleDiceNoelPopup)

namespace {
constexpr std::string_view packPrefix = "sale_dice_noel_", shownKey = "auto_show_sale_dice_noel";
constexpr SaleSlot lastPurchase("SaleDiceNoel_buy", "SaleDiceNoelCooldown");
// Starts the cooldown on each purchase; IsOffered reads the pack's name and the start time back.
const PurchaseHandler noelPurchase(packPrefix, [](const std::string& packName) { lastPurchase.Begin(packName); });
}

bool SaleDiceNoelPopup::IsOffered() {
    constexpr std::int64_t firstDays = 2;
    const auto& board = LiveopsDiceNoelController::Instance();
    if (!board.IsOpen()) return false;
    // The start is not stored but derived: the duration in minutes times 60 is taken from the end
    // time in seconds.
    const std::int64_t now = TimeManager::UnixTimeNow(), begin = board.EndTime() - std::int64_t(board.Duration()) * 60;
    // The division drops part days. After 2 days and 23 hours it gives 2 and there is no sale;
    // after 3 full days it gives 3 and the sale begins.
    if ((now - begin) / Utils::secondsADay <= firstDays) return false;
    if (lastPurchase.IsEmpty()) return true;
    const Pack* bought = IAPPackController::GetPackByName(lastPurchase.pack.Get());
    // If the config no longer has the bought pack, its cooldown is unknown and the sale stays off.
    return bought && now - lastPurchase.start >= bought->showCoolDown;
}

bool SaleDiceNoelPopup::ShouldShowItself() { return TakeFirstShow(shownKey); }
void SaleDiceNoelPopup::ShowItselfLater() { Preferences::SetInt(shownKey, 0); }

void SaleDiceNoelPopup::Show() {
    const auto& board = LiveopsDiceNoelController::Instance();
    if (!board.IsOpen()) return;
    Open();
    InitData();
    countdownText->CountDownTo(board.EndTime(), std::int64_t(board.Duration()) * 60, [this] { OnClickClose(); });
}

void SaleDiceNoelPopup::InitData() {
    for (std::size_t i = 0; i < salePacks.size(); ++i) {
        // Pack names count from 1, so the first entry of salePacks shows "sale_dice_noel_1". The
        // order in the scene must match the config.
        const std::string name = std::string(packPrefix) + std::to_string(i + 1);
        const Pack* pack = IAPPackController::GetPackByName(name);
        if (!pack) {
            LogError("Config of " + name + " is null");
            // A missing pack leaves its entry unfilled, and the others are still set up.
            continue;
        }
        RewardElement::Fill(*salePacks[i].contents, cell, pack->Contents());
        salePacks[i].btnBuy->SetupPack(name);
        if (i + 1 == salePacks.size()) saleAllText->SetKey("buy_sale_all", {std::to_string(pack->sale)});
    }
}
