#include "game/offers/sales/PanelSaleBomb.h"

#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/offers/SaleElement.h"
#include "game/offers/sales/SaleSettings.h"
#include "game/rewards/ItemProp.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/store/IAPPackController.h"
#include "game/store/PurchaseHandler.h"

REGISTER(PanelSaleBomb)

namespace {
constexpr std::string_view bombBundle = "sale_bomb_4";
constexpr std::int64_t secondsOfAWeek = 7 * Utils::secondsADay;
constexpr SaleSlot bombSlot{"SaleBomb", "SaleBomb_timeStamp"};
constexpr IntPreference nextBombSale{"SaleBombCooldown", 0};
constexpr IntPreference nextBombShow{"SaleBombShowCooldown", 0};

void OnBombPackBought(const std::string& packName) {
    if (const Pack* pack = IAPPackController::GetPackByName(packName)) nextBombSale = TimeManager::UnixTimeNow() + pack->showCoolDown;
    bombSlot.End();
}
const PurchaseHandler bombPurchase("sale_bomb_", OnBombPackBought);

bool HasAnyBomb() {
    return std::ranges::any_of(std::array{"bomb_1", "bomb_2", "bomb_3"}, [](const char* id) { return DataWrapperItem::GetItem(id) > 0; });
}
}

PanelSaleBomb::PanelSaleBomb() : BaseSalePopup(bombSlot) {}

const Pack* PanelSaleBomb::ActivePack() const { return slot.start > 0 ? IAPPackController::GetPackByName(bombBundle) : nullptr; }

bool PanelSaleBomb::CanSpawn() const { return eventConfig.IsActive() && DataWrapperInfo::Level() >= eventConfig.levelActive; }

void PanelSaleBomb::Restore() {
    eventConfig = GetSaleSettings("sale_bomb");
    nextBombSale = std::min<std::int64_t>(nextBombSale, TimeManager::UnixTimeNow() + secondsOfAWeek);
    if (!eventConfig.IsActive()) return slot.Clear();
    MessageManager::AddSubscriber(QenMessageType::OnActivateBomb, this);
    MessageManager::AddSubscriber(QenMessageType::OnDemandIAPBomb, this);
    if (IsRunning()) return MessageManager::SendMessage({QenMessageType::OnSaleActivate});
    if (ActivePack()) nextBombSale = TimeManager::UnixTimeNow() + secondsOfAWeek;
    slot.Clear();
}

void PanelSaleBomb::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnActivateBomb) {
        if (!message.Get<bool>(0) || HasAnyBomb()) return;
        // Waits until the rewards of the last bomb have reached their counters.
        QueueShowManager::Instance()->Show("see_explosion", {}, [] { return ItemProp::ActiveItemProps().empty(); });
    }
    AutoShowSale();
}

void PanelSaleBomb::AutoShowSale() {
    if (!CanSpawn()) return;
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (IsRunning()) {
        if (now < nextBombShow) return;
        nextBombShow = now + ActivePack()->showCoolDown;
        RequestShow();
    } else if (now >= nextBombSale) {
        slot.Begin(bombBundle);
        Announce();
    }
}

void PanelSaleBomb::FillPage(const Pack& bundle) {
    for (std::size_t i = 0; i < salePacks.size(); ++i) {
        const std::string name = "sale_bomb_" + std::to_string(i + 1);
        const Pack* pack = IAPPackController::GetPackByName(name);
        salePacks[i]->SetActive(pack);
        if (pack) SaleElement::ShowAll(salePacks[i]->GetAllInChildren<SaleElement>(true), pack->Contents());
        else LogError("Config of " + name + " is null");
    }
    saleAllText->SetKey("buy_sale_all", {std::to_string(bundle.sale)});
}
